import { median, report, reportPages } from './compare'
import { readHeap } from './heap'
import { metric } from './metric'
import { paths, startTraveller, type Traveller } from './traveller'

/** Milliseconds after which the home page has done all that it does only once. */
const CALM = 5000

/** Three tours of all routes in one window: how soon each page shows, and what stays behind. */
export async function benchRoutes() {
  const traveller = await startTraveller()
  const atStart = await restAtHome(traveller)
  const [first, second, third] = [await tour(traveller), await tour(traveller), await tour(traveller)]
  await traveller.close()

  const usual = (figure: 'time' | 'work') => paths.map((_, place) => median([first, second, third].map(one => one[figure][place] ?? NaN)))
  reportPages('click to a page\'s content', paths, usual('time'))
  reportPages('of that on the processor', paths, usual('work'))
  reportPages('the same click on the first tour, which loads the code', paths, first.time)
  report('memory after the third tour', { value: third.memory, reference: first.memory }, 'MB', 'after the first')
  report('of that data, without the code that the engine compiles as it warms up', { value: third.data, reference: first.data }, 'MB', 'after the first')
  for (const [what, value] of third.held) {
    console.log(`${what} on the home page: ${atStart.held.get(what)} after the start, ${first.held.get(what)} after one tour, ${value} after three`)
  }
}

async function tour(traveller: Traveller) {
  const time: number[] = []
  const work: number[] = []
  for (const path of paths) work.push(await traveller.workOf(async () => time.push(await traveller.go(path))))
  return { time, work, ...await restAtHome(traveller) }
}

/** What the window holds on the home page, once the garbage is gone. */
async function restAtHome({ page, inspector, go }: Traveller) {
  await go('/')
  await page.waitForTimeout(CALM)
  // the console keeps what was logged for as long as somebody may look
  await inspector.send('Runtime.discardConsoleEntries')
  // what a first round frees in the browser's own heap lets more go in the next
  for (let round = 0; round < 3; round++) await inspector.send('HeapProfiler.collectGarbage')
  const memory = await metric(inspector, 'JSHeapUsedSize') / 1e6
  const listeners = await metric(inspector, 'JSEventListeners')
  const running = await page.evaluate(() => window.meter.held())
  const { data, charts, detached } = await readHeap(inspector)
  return { memory, data, held: new Map(Object.entries({ ...running, listeners, charts, 'elements outside the document': detached })) }
}
