/*
 * Puts one page through redraws, repaints, scrolling and repeated visits to the rankings; it must
 * show the home page's list at the start. The push rate is state outside the page: underLoad sets
 * it anew in every run, and it goes back to 0 before memory is read. One inspector session serves
 * the script and memory counters.
 */
import type { CDPSession, Page } from '@playwright/test'
import { compare, report } from './compare'
import { metric } from './metric'
import { benchRedraw } from './redraw'

const REPAINT = 300
const WATCHED = 3000
/**
 * The home page comes last, so a round ends where the next one begins.
 */
const rankings = [
  '/futures/', '/hotsearch/', '/ath/', '/defi/', '/2020halving/', '/newcoins/', '/activetransaction/',
  '/currencies/', '/assets/', '/recorded/', '/norecorded/', '/mining/', '/list_2.html', '/',
]

/** What the coin rankings cost: a redraw, a repaint at many pushes a second, scrolling under them, and memory. */
export async function benchRankings(home: Page, push: (rate: number) => Promise<unknown>, rate: number) {
  const session = await home.context().newCDPSession(home)
  await session.send('Performance.enable')

  await benchRedraw(home)

  const underLoad = (measure: () => Promise<number>) => compare(async () => {
    await push(rate)
    return measure()
  }, async () => {
    await push(0)
    return measure()
  })
  report(`script of one repaint at ${rate} pushes a second`, await underLoad(() => scriptOfRepaint(home, session)), 'ms', 'the same without pushes')
  report(`frames of 100 lost while scrolling at ${rate} pushes a second`, await underLoad(() => lostFrames(home)), 'frames', 'the same without pushes')
  await push(0)

  // The first round is the baseline, as it also loads what later visits use again. Growth from
  // there to the third is what repeated visits leave behind.
  const once = await memoryAfterRound(home, session)
  await memoryAfterRound(home, session)
  const thrice = await memoryAfterRound(home, session)
  report('memory after opening and leaving all rankings three times', { value: thrice, reference: once }, 'MB', 'after the first time')
}

/**
 * Takes one repaint per 300 ms as given: three seconds hold ten, so 0.2 s of script makes 20 ms
 * each. The first wait lets a changed rate take hold.
 */
export async function scriptOfRepaint(page: Page, session: CDPSession) {
  await page.waitForTimeout(500)
  const before = await metric(session, 'ScriptDuration')
  await page.waitForTimeout(WATCHED)
  return (await metric(session, 'ScriptDuration') - before) * 1000 * REPAINT / WATCHED
}

/** A frame that took the time of three has lost two. */
const lostFrames = (page: Page) => page.evaluate(() => new Promise<number>((resolve) => {
  const area = document.querySelector('.app_container')
  const times: number[] = []
  const step = (time: number) => {
    times.push(time)
    area?.scrollTo({ top: times.length * 30 })
    // Stops at 101 times, which make 100 gaps.
    if (times.length <= 100) return requestAnimationFrame(step)
    area?.scrollTo({ top: 0 })
    // A gap of 33 ms is two frames at 60 a second, so one was lost. The first time has no
    // predecessor and comes to -1, which the maximum lifts to 0.
    resolve(times.reduce((lost, at, place) => lost + Math.max(0, Math.round((at - (times[place - 1] ?? at)) / (1000 / 60)) - 1), 0))
  }
  requestAnimationFrame(step)
}))

async function memoryAfterRound(page: Page, session: CDPSession) {
  for (const route of rankings) {
    await page.evaluate((path) => { location.hash = path }, route)
    await page.locator('.data-table tbody tr').first().waitFor()
    await page.waitForTimeout(500)
  }
  // Without this the figure would depend on when the engine last cleared up by itself.
  await session.send('HeapProfiler.collectGarbage')
  return await metric(session, 'JSHeapUsedSize') / 1e6
}
