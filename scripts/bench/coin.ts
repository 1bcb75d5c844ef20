import type { Page } from '@playwright/test'
import { compare, report } from './compare'

const ROW = '.market-list .data-table tbody a[href^="#/currencies/"]'
const PRICE = '.mainPrice b'
const TREND = 'figure.themed-chart[aria-label="价格趋势图"] canvas'
const PATIENCE = 20_000

/** How long the way from the home page to a coin takes, against that to a list. It ends on the coin's page. */
export async function benchCoin(page: Page, timeToList: () => Promise<number>) {
  const fromHome = (measure: () => Promise<number>) => async () => {
    await page.evaluate(() => { location.hash = '/' })
    await page.locator('.notice-strip').waitFor()
    await page.locator(ROW).first().waitFor()
    // a reader looks before the click, and the code of the pages in view loads meanwhile
    await page.waitForTimeout(1000)
    return measure()
  }
  for (const [what, selector] of [['the coin\'s price', PRICE], ['its drawn trend', TREND]] as const) {
    const time = await compare(fromHome(() => timeUntilShown(page, selector)), fromHome(timeToList))
    report(`click on a home row to ${what}`, time, 'ms', 'a click to the rows of a list')
  }
}

/** Milliseconds from a click on the first row until the frame that shows a figure, or a canvas, in that place. */
const timeUntilShown = (page: Page, selector: string) => page.evaluate(([row, selector, patience]) => new Promise<number>((resolve, reject) => {
  const started = performance.now()
  const look = () => {
    const element = document.querySelector(selector)
    const isShown = element instanceof HTMLCanvasElement ? element.width > 0 && !element.closest('[aria-busy="true"]') : /\d/.test(element?.textContent ?? '')
    if (performance.now() - started > patience) return reject(new Error(`Nothing shows at ${selector}`))
    requestAnimationFrame(() => isShown ? setTimeout(() => resolve(performance.now() - started)) : look())
  }
  document.querySelector<HTMLElement>(row)?.click()
  look()
}), [ROW, selector, PATIENCE] as const)
