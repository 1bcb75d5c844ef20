import { expect, open, test } from './fixtures'

test('a saved picture holds charts and candles as sharp as its texts, and those of the page stay as they were', async ({ page }) => {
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
  await expect.poll(scales).toEqual(['2 1'])

  await open(page, '/currencies/bitcoin/')
  await page.getByRole('tab', { name: 'K线' }).click()
  await expect(page.locator('.k-line-chart canvas').first()).toBeVisible()
  await save('保存')
  await expect.poll(scales).toEqual(['2 1'])
})
