import { expect, type Page } from '@playwright/test'

/** From the page's next start each canvas tells what is written on it, and the body counts the paints of candle charts. */
export const recordWriting = (page: Page) => page.addInitScript(() => {
  const { fillText, clearRect } = CanvasRenderingContext2D.prototype
  CanvasRenderingContext2D.prototype.clearRect = function (...area) {
    this.canvas.dataset.written = ''
    if (this.canvas.closest('.k-line-chart')) document.body.dataset.paints = String(Number(document.body.dataset.paints ?? 0) + 1)
    clearRect.apply(this, area)
  }
  CanvasRenderingContext2D.prototype.fillText = function (text, ...place) {
    this.canvas.dataset.written += `${text.trim()} `
    fillText.call(this, text, ...place)
  }
})

/** All that stands written on the chart's canvases. */
export const written = (page: Page) => page.locator('.k-line-chart canvas').evaluateAll(all => all.map(canvas => canvas.dataset.written ?? '').join(''))
export const expectWritten = (page: Page, text: string | RegExp) => expect.poll(() => written(page)).toMatch(text)
