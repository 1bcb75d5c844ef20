// The download page of the phone app and its guide, the digital-currency page, the trial chart.
import type { Page } from '@playwright/test'
import { expect, open, test } from './fixtures'

const entered = (page: Page) => page.locator('.app-download .active')

// The wheel step replaces the entered section rather than scrolling within it, so the same locator
// first finds the buttons of the offer and afterwards the text of the next section.
test('the wheel leads from the offer to the next section', async ({ page }) => {
  await open(page, '/app/')
  await expect(entered(page).getByRole('button')).toHaveText(['iOS下载', 'Android下载', 'iOS企业版'])
  await page.mouse.wheel(0, 120)
  await expect(entered(page)).toContainText('精准全球指数')
  await page.setViewportSize({ width: 1366, height: 900 })
  // The ratio is measured on the section itself: after the window has grown, at least 99 % of its
  // area must lie in view, with the rest left for rounding.
  await expect(entered(page)).toBeInViewport({ ratio: 0.99 })
})

test('the Android package opens after its click is logged, though the log fails', async ({ page }) => {
  // Log entry and opened address go into the same list, so their order can be read from it.
  const happened: unknown[] = []
  // The exposed function takes the place of `window.open`, and has to be there before the page
  // loads.
  await page.exposeFunction('open', (address: string) => happened.push(address))
  await page.route('**/v2/log/userlog*', (route) => {
    happened.push(route.request().postDataJSON().data.adid)
    return route.abort()
  })
  await open(page, '/app/')
  await page.getByRole('button', { name: 'Android下载' }).click()
  await expect.poll(() => happened.at(-1)).toMatch(/\.apk$/)
  // The poll has waited until the address is the last entry; the 2 in first place shows that the
  // log request went out before it.
  expect(happened[0]).toBe(2)
})

test('without the service the offer still shows its code', async ({ page, misbehave }) => {
  await misbehave({ mode: 'dead' })
  await open(page, '/app/')
  await expect(entered(page).getByAltText('客户端下载二维码')).toBeVisible()
  await expect(entered(page).getByRole('button')).toHaveCount(0)
})

test('the guide has a picture for each step, and ends with the accounts of the settings', async ({ page }) => {
  await open(page, '/app/downloadtips')
  // A picture that is still loading or broken has a `naturalWidth` of 0 and is not counted.
  const loaded = () => page.locator('.install-guide img').evaluateAll((pictures: HTMLImageElement[]) => pictures.filter(picture => picture.naturalWidth).length)
  await expect.poll(loaded).toBe(10)
  // The first region has two addresses that share one password, the second has a password behind
  // each address.
  await expect(page.locator('.install-guide .region')).toHaveText([/^香港账号：(\S+@example\.com){2}密码均为：\S+$/, /^美国账号：(\S+@example\.com密码：\S+){2}$/])
})

test('without accounts the guide offers none', async ({ page }) => {
  // The settings are part of the document, so the list is emptied there. The lazy match ends
  // before `,"presentation"`, which keeps the rest of the JSON intact.
  await page.route('/', async (route) => {
    const response = await route.fetch()
    await route.fulfill({ response, body: (await response.text()).replace(/"storeAccounts":.*?(?=,"presentation")/, '"storeAccounts":[]') })
  })
  await open(page, '/app/downloadtips')
  await expect(page.locator('.install-guide li')).toHaveCount(10)
  await expect(page.getByText('以下是香港和美国ID')).toHaveCount(0)
})

test('the digital-currency page has its flags, its diagrams and a hint until the time line moves', async ({ page }) => {
  // A set counts a flag once even if it is fetched again. The listener must come before `open`, or
  // the first responses would be missed.
  const flags = new Set<string>()
  page.on('response', response => response.ok() && response.url().includes('/nationalflag/') && flags.add(response.url()))
  await open(page, '/dcep.html')
  await expect.poll(() => flags.size).toBe(30)
  await expect(page.getByText('下滑查看更多')).toBeVisible()
  await page.getByRole('button', { name: '查看图解' }).click()
  await expect(page.getByRole('dialog').getByRole('img')).toHaveCount(3)
  await page.keyboard.press('Escape')
  await page.getByText('苏州发放总额').scrollIntoViewIfNeeded()
  await expect(page.getByText('下滑查看更多')).toBeHidden()
})

test('the trial chart draws its axis on whole pixels', async ({ page }) => {
  await open(page, '/chartstest')
  // One pixel gives four bytes: red, green, blue and opacity. A line between two pixel rows would
  // be smoothed into paler ones, so pure 255, 0, 0, 255 proves the position.
  const tick = await page.locator('.zvk_chart canvas').evaluate((canvas: HTMLCanvasElement) => [...canvas.getContext('2d')?.getImageData(330, 543, 1, 1).data ?? []])
  expect(tick).toEqual([255, 0, 0, 255])
})
