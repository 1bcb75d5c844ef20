import type { Page } from '@playwright/test'
import { compare, report } from './compare'

const PATIENCE = 20_000
const CHART = '.themed-chart[aria-busy="false"] canvas'
const REFERENCE = 'the long/short tab, which has no chart'

/** A tab of the futures data, and what it shows when it is complete. */
interface Tab { name: string, shows: string, count: number }

const bars: Tab = { name: '多空分析', shows: '.positions[aria-busy="false"] ul', count: 2 }
const liquidations: Tab = { name: '爆仓数据', shows: CHART, count: 3 }
const volume: Tab = { name: '合约成交', shows: CHART, count: 1 }

/** What the tab with the most charts costs, from the click until all three are drawn. */
export async function benchFutures(page: Page, longestTask: (action: () => Promise<unknown>) => Promise<number>) {
  await page.evaluate(() => { location.hash = '/data/futures.html' })
  await page.locator('.big-data-page').waitFor()
  const afresh = (measure: () => Promise<number>) => async () => {
    await timeUntilDrawn(page, volume)
    return measure()
  }
  const time = (tab: Tab) => afresh(() => timeUntilDrawn(page, tab))
  const task = (tab: Tab) => afresh(() => longestTask(() => timeUntilDrawn(page, tab)))
  report('click on the futures\' liquidations to their three drawn charts', await compare(time(liquidations), time(bars)), 'ms', REFERENCE)
  report('longest task on that way', await compare(task(liquidations), task(bars)), 'ms', REFERENCE)
}

/** Milliseconds from a click on a tab until the frame that shows it whole. A chart waits for the reader, so this one scrolls down at once. */
const timeUntilDrawn = (page: Page, tab: Tab) => page.evaluate(([{ name, shows, count }, patience]) => new Promise<number>((resolve, reject) => {
  const started = performance.now()
  const look = () => {
    if (performance.now() - started > patience) return reject(new Error(`${name} was not drawn`))
    const waiting = document.querySelector('.big-data-page .plot:not(:has(.themed-chart))')
    waiting?.scrollIntoView({ block: 'start' })
    const isDrawn = !waiting && document.querySelectorAll(`.big-data-page ${shows}`).length === count
    requestAnimationFrame(() => isDrawn ? setTimeout(() => resolve(performance.now() - started)) : look())
  }
  const tabs = [...document.querySelectorAll<HTMLElement>('.big-data-page [role="tab"]')]
  tabs.find(({ textContent }) => textContent === name)?.click()
  requestAnimationFrame(look)
}), [tab, PATIENCE] as const)
