/*
 * Starts the servers and a browser, then prints one comparison after another. Many steps share the
 * page called home and take it over where the step before left it, on a certain route and at a
 * certain push rate, so their order matters. In compare the measure under pushes runs last, which
 * leaves the pushes on until a step sets the rate to 0. timeToList and longestTask are the
 * yardsticks here, and other benchmarks are handed them too.
 */
import { gzipSync } from 'node:zlib'
import { sumBy } from 'es-toolkit'
import { chromium, type Browser, type Page } from '@playwright/test'
import { ensureChromium } from '../../shell/host/find-chromium'
import { startServers } from '../../shell/servers'
import { findFreePorts } from '../../shell/free-ports'
import { benchCandles } from './candles'
import { benchCoin } from './coin'
import { compare, report } from './compare'
import { benchFutures } from './futures'
import { benchMarketLines } from './market-lines'
import { benchRankings } from './rankings'
import { traceOf, type TraceEvent } from './trace'
import { benchWatchList } from './watch-list'

/** A list that the home page links to. */
const LIST = '/futures/'
const PUSHES = 500
const TRACED = 3000

/** What a user of the running client waits for. */
export async function benchPage() {
  const ports = await findFreePorts()
  const origin = await startServers(ports)
  const browser = await chromium.launch({ executablePath: ensureChromium() })
  // A page made by the browser itself gets its own context, with empty storage and cache, so each
  // call is a first visit but for the item set here. Waiting for 'commit' alone returns before the
  // page has loaded, which lets timeToList watch it fill.
  const open = async (route: string) => {
    const page = await browser.newPage({ viewport: { width: 1366, height: 780 } })
    // on the first visits prices are drawn less often
    await page.addInitScript(() => localStorage.setItem('hadFeedback', '1'))
    await page.goto(`${origin}/#${route}`, { waitUntil: 'commit' })
    return page
  }

  await measureScript(browser, `${origin}/#/`)

  const home = await open('/')
  const click = await compare(async () => {
    await home.evaluate(() => { location.hash = '/' })
    // The home page's own loading must be over, or it would count against the click.
    await home.waitForLoadState('networkidle')
    return timeToList(home, `a[href="#${LIST}"]`)
  }, async () => {
    const page = await open(LIST)
    const time = await timeToList(page)
    await page.close()
    return time
  })
  report('click on a link to the rows of its list', click, 'ms', 'opening that page in a new window')

  const push = (value: number) => fetch(`http://localhost:${ports.service}/stand-in/control`, {
    method: 'POST',
    body: JSON.stringify({ mode: 'rate', value }),
  })
  await home.evaluate(() => { location.hash = '/' })
  // Measures home on whatever route it stands, so the route is set before the call. The rate is
  // set in each run because the two sides take turns.
  const reportLongestTask = async (name: string) => {
    const task = await compare(async () => {
      await push(PUSHES)
      return longestTask(home)
    }, async () => {
      await push(0)
      return longestTask(home)
    })
    report(`longest task of the ${name} at ${PUSHES} pushes a second`, task, 'ms', 'the same without pushes')
  }
  await reportLongestTask('home page')
  // Called for the move and the wait for rows; the figure is dropped.
  await timeToList(home, `a[href="#${LIST}"]`)
  await reportLongestTask('list of contracts')
  await timeToList(home, 'a[href="#/"]')
  await benchRankings(home, push, PUSHES)
  await benchWatchList(home, `http://localhost:${ports.service}`, PUSHES)
  await benchCoin(home, () => timeToList(home, `a[href="#${LIST}"]`))
  await reportLongestTask('coin page')
  // The coin page's last run was under full pushes, which would burden the charts that follow.
  await push(0)
  await benchFutures(home, action => longestTask(home, action))
  await benchMarketLines(home)
  await home.close()
  await benchCandles(browser, origin, longestTask)
  await browser.close()
}

const sizes = {
  'as built': (script: string) => Buffer.byteLength(script),
  'compressed': (script: string) => gzipSync(script).length,
}

/** Size of the script that the first screen loads, and how much of it the screen needs. */
async function measureScript(browser: Browser, address: string) {
  const page = await browser.newPage({ viewport: { width: 1366, height: 780 } })
  // Must come before the navigation, or scripts that run while the page loads would be missed.
  await page.coverage.startJSCoverage()
  await page.goto(address, { waitUntil: 'commit' })
  await timeToList(page)
  const scripts = (await page.coverage.stopJSCoverage()).map(({ source = '', functions }) => {
    // One mark for each character, 0 until a range sets it. If a function at 0 to 100 ran and a
    // branch at 20 to 40 didn't, the second fill clears 20 marks and 80 characters count as used.
    const ran = new Uint8Array(source.length)
    // an inner range comes after the one around it
    for (const { startOffset, endOffset, count } of functions.flatMap(({ ranges }) => ranges)) ran.fill(count ? 1 : 0, startOffset, endOffset)
    // The pieces that ran are joined into plain text, which needn't be valid script: it is only
    // measured and compressed.
    return { whole: source, used: source.split('').filter((_, place) => ran[place]).join('') }
  })
  for (const [form, sizeOf] of Object.entries(sizes)) {
    const total = (part: 'whole' | 'used') => sumBy(scripts, script => sizeOf(script[part])) / 1000
    report(`script of the first screen, ${form}`, { value: total('whole'), reference: total('used') }, 'kB', 'what of it runs')
  }
  await page.close()
}

/** Milliseconds until a list has its rows on screen: since a click on a link, or since the page was opened. */
const timeToList = (page: Page, link?: string) => page.evaluate(link => new Promise<number>((resolve) => {
  // Zero is when the navigation began, so loading that came before this callback counts as well.
  const started = link ? performance.now() : 0
  // The body of the list being left. Its rows are still there just after the click and must not
  // pass for the new ones.
  const before = link && document.querySelector('.data-table tbody')
  const look = () => {
    const body = document.querySelector<HTMLTableSectionElement>('.data-table tbody')
    const isShown = body && body !== before && body.rows.length > 1
    // A timer set within a frame fires once that frame is done, so the time includes drawing the
    // rows.
    requestAnimationFrame(() => isShown ? setTimeout(() => resolve(performance.now() - started)) : look())
  }
  if (link) document.querySelector<HTMLElement>(link)?.click()
  look()
}), link)

/** Of the page's main thread, in milliseconds on the processor: during an action, or else for a while. */
async function longestTask(page: Page, action?: () => Promise<unknown>) {
  await page.waitForTimeout(500)
  // An action waits a second inside the trace, so that its tasks come after the cut-off below.
  const traceEvents = await traceOf(page, 'disabled-by-default-devtools.timeline',
    () => action ? page.waitForTimeout(1000).then(action) : page.waitForTimeout(TRACED))
  const threads = traceEvents.filter(({ name, args }) => name === 'thread_name' && args?.name === 'CrRendererMain')
  // Other threads record tasks too, and a thread is identified by its process and its own number
  // together.
  const isOfPage = ({ pid, tid }: TraceEvent) => threads.some(thread => thread.pid === pid && thread.tid === tid)
  const tasks = traceEvents.filter(event => event.name === 'RunTask' && isOfPage(event))
  // the start of tracing itself repaints the page
  const settled = (tasks[0]?.ts ?? 0) + 500_000
  // Trace times are in microseconds. With the first task at 2,000,000, those up to 2,500,000 count
  // as 0, and a later one with a tdur of 48,000 gives 48 ms.
  return Math.max(...tasks.map(({ ts, tdur = 0 }) => ts > settled ? tdur / 1000 : 0))
}
