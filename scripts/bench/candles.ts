/*
 * Measures what a candle chart costs the processor on the client's K-line route and on a page that
 * holds klinecharts alone, and prints each pair side by side. One browser context serves both, so
 * what the first visit chooses is still there for later ones. A stage holds back the bars until
 * the page has come to rest, then answers with made-up ones and later pushes prices itself. The
 * chart's size is read before anything is timed, because the bare page is built to it.
 */
import type { Browser, BrowserContext, Page, WebSocketRoute } from '@playwright/test'
import type { KLineData } from 'klinecharts'
import { compare, report } from './compare'
import { metric } from './metric'

/**
 * Types only: the global itself comes from the UMD script, which must be in the page before the
 * callback that names it runs there.
 */
declare const klinecharts: typeof import('klinecharts')

const PAIR = 'binance_btc_usdt'
const LIBRARY = 'node_modules/klinecharts/dist/umd/klinecharts.min.js'
const BARE = 'the bare library'
/** When the newest bar begins. */
const NOW = 19_000 * 86_400
const PUSHES = 10
const PUSH_EVERY = 100
const NEWEST_BARS = { x: 700, y: 100, width: 300, height: 500 }

/**
 * Depends on n alone, so both sides get equal bars in every run. It stays within 970 of 60,000 and
 * gives exactly 60,000 at n = 0.
 */
const priceAt = (n: number) => Math.round(60_000 + 900 * Math.sin(n / 40) + 70 * Math.sin(n * 1.7))
/**
 * Each bar opens where the one before it closed, and the last begins at NOW and closes at
 * priceAt(0), whatever the count. So historyOf(1) is the newest bar of a longer history too, but
 * for its volume: open 59,908, close 60,000, high 60,020, low 59,888.
 */
const historyOf = (count: number) => Array.from({ length: count }, (_, n) => {
  const [open, close] = [priceAt(n - count), priceAt(n - count + 1)]
  return [NOW - (count - 1 - n) * 60, Math.max(open, close) + 20, open, Math.min(open, close) - 20, close, 1, 50 + n % 37]
})

/** Brings a page as far as an empty chart that has asked for its bars. */
type Opener = (page: Page) => Promise<unknown>

/** What candles with MA, VOL and MACD cost on the K-line page, and in the library alone with the same bars. */
export async function benchCandles(browser: Browser, origin: string, longestTask: (page: Page) => Promise<number>) {
  const context = await browser.newContext({ viewport: { width: 1366, height: 780 } })
  const ours: Opener = page => page.goto(`${origin}/#/kline/${PAIR}`)
  const size = await prepare(await context.newPage(), ours)
  const bare: Opener = page => openBare(page, origin, size)

  // Every run needs a new page, since a chart draws its first bars once; stage has already timed
  // that when it returns.
  const firstDraw = (open: Opener) => async () => {
    const { page, drawTime } = await stage(context, open, 1000)
    await page.close()
    return drawTime
  }
  report('first draw of 1,000 bars', await compare(firstDraw(ours), firstDraw(bare)), 'ms', BARE)

  for (const count of [1000, 10_000]) {
    // These two pages serve all runs at this count. What stage returns closes over its page, so
    // costOfPush can be passed on without its object.
    const [one, other] = [await stage(context, ours, count), await stage(context, bare, count)]
    const bars = `${count.toLocaleString('en')} bars`
    report(`script and drawing of a push at ${bars}`, await compare(one.costOfPush, other.costOfPush), 'ms', BARE)
    if (count > 1000) {
      const task = await compare(() => one.whilePushing(longestTask), () => other.whilePushing(longestTask))
      report(`longest task under pushes at ${bars}`, task, 'ms', BARE)
    }
    await Promise.all([one.page.close(), other.page.close()])
  }
  await context.close()
}

/** Chooses what the page remembers, minutes and MACD, and tells how large its chart is. */
async function prepare(page: Page, open: Opener) {
  await open(page)
  const chart = page.locator('.k-line-chart')
  await chart.waitFor()
  await page.getByRole('button', { name: '1分', exact: true }).click()
  await page.getByRole('button', { name: '指标', exact: true }).click()
  await page.getByRole('checkbox', { name: 'MACD' }).click()
  const size = await chart.evaluate(({ clientWidth, clientHeight }) => `width: ${clientWidth}px; height: ${clientHeight}px`)
  await page.close()
  return size
}

/** Opens a chart on so many bars, with a stream that pushes only when told. Times are those on the processor. */
async function stage(context: BrowserContext, open: Opener, count: number) {
  const page = await context.newPage()
  const session = await context.newCDPSession(page)
  let socket: WebSocketRoute | undefined
  let pushed = 0
  // Both routes must stand before the page opens, or its socket and its request for bars would
  // slip past. The socket is connected to no server: the page hears only what push sends.
  await page.routeWebSocket(/./, (opened) => { socket = opened })
  // Resolves, once the page asks for bars, to a function that answers that request. Until it is
  // called the chart stays empty.
  const answer = new Promise<() => Promise<void>>(resolve => void page.route(/[?&]reach=/, route => resolve(() =>
    route.fulfill({ json: { code: 200, data: { kline: historyOf(count) } }, headers: { 'Access-Control-Allow-Origin': '*' } }))))
  await open(page)
  const sendBars = await answer
  await page.waitForTimeout(1000)
  // With threadTicks the counters hold processor time, so the waits inside spent add nothing by
  // themselves.
  await session.send('Performance.enable', { timeDomain: 'threadTicks' })

  /** Whole tasks: the browser's own count of script leaves out where the library works out its indicators. */
  async function spent(action: () => Promise<unknown>) {
    const read = () => metric(session, 'TaskDuration')
    const before = await read()
    await action()
    // Drawing follows in later frames, so half a second more belongs to the action. The counter is
    // in seconds, the result in milliseconds.
    await page.waitForTimeout(500)
    return (await read() - before) * 1000
  }

  /** Another price of the newest bar, within its range: that of a minute never shrinks. */
  function push() {
    const [[time, high, open, low] = []] = historyOf(1)
    // The increment comes first, then the remainder: prices run from 60,001 to 60,014, then
    // 60,000, and stay under the high of 60,020.
    const close = priceAt(0) + ++pushed % 15
    socket?.send(Buffer.from(JSON.stringify({ ch: `kline_1min:${PAIR}`, data: [[time, 100 + pushed, open, close, high, low, 1]] })))
  }

  // drawTime is awaited while this object is built, so nobody can push before the bars have been
  // sent.
  return {
    page,
    drawTime: await spent(sendBars),
    async costOfPush() {
      const before = await page.screenshot({ clip: NEWEST_BARS })
      const time = await spent(async () => {
        for (let n = 0; n < PUSHES; n++) await page.waitForTimeout(PUSH_EVERY).then(push)
      })
      // Ten pushes shift the remainder of 15 by ten, so the last price differs from that in the
      // first picture. Both pictures are taken outside the timed part.
      if (before.equals(await page.screenshot({ clip: NEWEST_BARS }))) throw new Error('The pushes were not drawn')
      return time / PUSHES
    },
    whilePushing(measure: (page: Page) => Promise<number>) {
      const pushing = setInterval(push, PUSH_EVERY)
      // The timer runs in Node, not in the page, and would go on pushing if a failed measure left
      // it set.
      return measure(page).finally(() => clearInterval(pushing))
    },
  }
}

async function openBare(page: Page, origin: string, size: string) {
  // The page needs a real address: the relative history request and location.host below resolve
  // against it, and the routes of stage then catch both.
  await page.route(`${origin}/bare`, route => route.fulfill({ contentType: 'text/html', body: `<div id="chart" style="${size}"></div>` }))
  await page.goto(`${origin}/bare`)
  await page.addScriptTag({ path: LIBRARY })
  await page.evaluate(() => {
    // Rows of the history have the high before the open, and seconds where the library takes
    // milliseconds. Pushed rows come in another order, which subscribeBar unpacks.
    const barOf = ([time = 0, high = 0, open = 0, low = 0, close = 0, , volume]: number[]): KLineData =>
      ({ timestamp: time * 1000, open, high, low, close, volume })
    const chart = klinecharts.init('chart')
    chart?.setSymbol({ ticker: 'pair' })
    chart?.setPeriod({ type: 'minute', span: 1 })
    chart?.createIndicator({ name: 'MA', paneId: 'candle_pane' }, true)
    chart?.createIndicator({ name: 'VOL', calcParams: [5, 10] })
    chart?.createIndicator('MACD')
    // Set after the indicators, so that working them out for the bars falls within the timed draw.
    chart?.setDataLoader({
      getBars: async ({ callback }) => callback((await (await fetch('/history?reach=0')).json()).data.kline.map(barOf)),
      subscribeBar({ callback }) {
        const socket = Object.assign(new WebSocket(`ws://${location.host}`), { binaryType: 'arraybuffer' })
        socket.onmessage = ({ data }) => {
          const [time, volume, open, close, high, low] = JSON.parse(new TextDecoder().decode(data)).data[0]
          callback({ timestamp: time * 1000, open, high, low, close, volume })
        }
      },
    })
  })
}
