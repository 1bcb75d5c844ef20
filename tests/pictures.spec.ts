/*
 * Saves boxes, charts and comparisons as pictures and checks the files, the page they were taken
 * from and the time it takes. savedFrom() presses the button of a box, reads the download and
 * works out its height in pixels of the page, which can then be compared with the box itself.
 * Logos that hang and answers that come late hold the making of a picture open long enough to
 * scroll, leave or press again. Listeners and scripts are set up before the step that they watch.
 */
import { readFile } from 'node:fs/promises'
import type { Locator, Page } from '@playwright/test'
import { expect, open, test } from './fixtures'

async function openOverview(page: Page, title: string) {
  await open(page, '/data/stable.html')
  await page.getByRole('tab', { name: '稳定币概况' }).click()
  return page.locator('.data-box', { has: page.getByRole('heading', { name: title, exact: true }) })
}

async function savedFrom(page: Page, box: Locator) {
  const [file] = await Promise.all([page.waitForEvent('download'), box.getByLabel('下载图片').click()])
  const picture = await readFile(await file.path())
  // A PNG has its height as a big-endian number at byte 20. Pictures are made at twice the size,
  // so half of it is the height on the page.
  return { picture, height: picture.readUInt32BE(20) / 2 }
}

test('a saved picture holds charts and candles as sharp as its texts, and those of the page stay as they were', async ({ page }) => {
  // Each canvas notes its pixels per pixel of the page at the moment it is pictured. The script
  // must be added before the page opens, as it runs only in documents loaded later.
  await page.addInitScript(() => {
    const { toDataURL } = HTMLCanvasElement.prototype
    HTMLCanvasElement.prototype.toDataURL = function (...form) {
      this.dataset.taken = String(this.width / this.clientWidth)
      return toDataURL.apply(this, form)
    }
  })
  /** Of all canvases that were pictured: then, and now. */
  const scales = () => page.locator('canvas[data-taken]').evaluateAll((all: HTMLCanvasElement[]) =>
    [...new Set(all.map(({ dataset, width, clientWidth }) => `${dataset.taken} ${width / clientWidth}`))])
  const save = (name: string) => Promise.all([page.waitForEvent('download'), page.getByRole('button', { name }).first().click()])

  await open(page, '/data/eth.html')
  await expect(page.locator('.data-box', { has: page.getByLabel('下载图片') }).locator('canvas').first()).toBeVisible()
  await save('下载图片')
  // "2 1" says that the canvases were at double scale when taken and are back at single scale now.
  // It is polled, as the way back may come after the download.
  await expect.poll(scales).toEqual(['2 1'])

  await open(page, '/currencies/bitcoin/')
  await page.getByRole('tab', { name: 'K线' }).click()
  await expect(page.locator('.k-line-chart canvas').first()).toBeVisible()
  await save('保存')
  await expect.poll(scales).toEqual(['2 1'])
})

test('a box that still loads is saved once its chart has grown, with all that it scrolls, and the page stays as it is', async ({ page }) => {
  // Twenty coins make the legend longer than its box, so that part of it is hidden.
  const list = Array.from({ length: 20 }, (_, n) => ({ symbol: `COIN${n}`, data: [0, 7, 0, 100] }))
  // The delay makes the first press come while the box is still loading.
  await page.route(/stable\/preminum(\?|$)/, async (route) => {
    await page.waitForTimeout(1500)
    await route.fulfill({ json: { code: 200, msg: '', data: { list } } })
  })
  const box = await openOverview(page, '稳定币流通量占比')
  const atOnce = await savedFrom(page, box)

  const legend = box.locator('.legend')
  const places = () => legend.evaluate(({ scrollTop, scrollHeight, clientHeight }) => ({ scrollTop, hidden: scrollHeight - clientHeight }))
  // Scrolled before the second picture, so that a changed position would show in either the file
  // or the page.
  await legend.evaluate((area) => { area.scrollTop = 50 })
  const { hidden } = await places()
  const { height } = await box.evaluate(element => element.getBoundingClientRect())
  expect(hidden).toBeGreaterThan(100)
  // The picture is as tall as the box and the hidden part of its legend together.
  expect(atOnce.height).toBe(height + hidden)
  const later = await savedFrom(page, box)
  // The same bytes mean that the early picture waited for the full chart, and that scrolling makes
  // no difference.
  expect(later.picture.equals(atOnce.picture)).toBe(true)
  expect(await places()).toEqual({ scrollTop: 50, hidden })
})

test('logos that never come hold a picture up for a few seconds at most', async ({ page, misbehave }) => {
  // Waiting for the silent logos takes its time, so this test gets a longer limit.
  test.setTimeout(40_000)
  await misbehave({ match: 'static/', mode: 'silent' })
  const box = await openOverview(page, '稳定币流通数据')
  await expect(box.getByText('USDT')).toBeVisible()
  expect((await savedFrom(page, box)).height).toBeGreaterThan(300)
})

test('whoever leaves while a picture waits for its logos gets no file', async ({ page, misbehave }) => {
  await misbehave({ match: 'static/', mode: 'silent' })
  const box = await openOverview(page, '稳定币流通数据')
  await expect(box.getByText('USDT')).toBeVisible()
  const files: string[] = []
  page.on('download', file => files.push(file.suggestedFilename()))
  // The message tells that the making was given up. Without waiting for it, an empty list of files
  // could just mean that it is too early.
  const refusal = page.waitForEvent('console', message => message.text().includes('the page was left'))
  await box.getByLabel('下载图片').click()
  // Half a second lets the making begin before the page is left.
  await page.waitForTimeout(500)
  await open(page, '/joinus/')
  await refusal
  expect(files).toEqual([])
})

test('a comparison can be used while its picture is made, and a second press saves no second one', async ({ page }) => {
  // A handler that does nothing leaves the request open for good, so the picture has to wait for
  // this logo.
  await page.route(/logo-that-hangs/, () => {})
  await page.addInitScript(() => {
    localStorage.setItem('coin-trend:guideStatus', 'true')
    localStorage.setItem('coin-trend:compareList', JSON.stringify([{ code: 'btc', symbol: 'BTC', logo: 'https://example.com/logo-that-hangs', startTime: 1, endTime: 2 }]))
  })
  await open(page, '/data/coin-trend.html')
  const files: string[] = []
  page.on('download', file => files.push(file.suggestedFilename()))
  const save = page.getByRole('button', { name: '导出图片' })
  await save.click()
  await save.click()
  // No file yet shows that the second press came while the first picture was still being made.
  expect(files).toEqual([])
  await expect.poll(() => files.length).toBe(1)
  // A second file would come after the first, so it gets a second to turn up.
  await page.waitForTimeout(1000)
  expect(files.length).toBe(1)
})
