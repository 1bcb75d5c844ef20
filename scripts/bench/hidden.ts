import { report, reportPages } from './compare'
import { startTraveller, stayingPaths as paths, type Traveller } from './traveller'

const MINUTE = 60_000
/** Pushes come by the real clock: they are heard for so long, and the rest of the minute is reckoned. */
const HEARD = 3000
/** A page takes a second to believe that it is hidden. */
const SETTLING = 2000

/** What a minute costs while the window is hidden, on every page. A faked clock makes the minute short. */
export async function benchHidden() {
  const traveller = await startTraveller(page => page.clock.install())
  const { page, go } = traveller
  const setHidden = (hides: boolean) => page.evaluate(hides => window.meter.setHidden(hides), hides)
  await page.waitForTimeout(SETTLING)
  const shown = await workOfMinute(traveller)

  const work: number[] = []
  for (const path of paths) {
    await go(path)
    await setHidden(true)
    await comeToRest(traveller)
    work.push(await workOfMinute(traveller))
    await setHidden(false)
    await page.clock.fastForward(SETTLING)
  }
  await traveller.close()
  reportPages('scripts of a minute in a hidden window', paths, work)
  report('the same on the home page', { value: work[paths.indexOf('/')] ?? NaN, reference: shown }, 'ms', 'while it is shown')
}

/** What the page had begun before it was hidden is no part of the minute. */
async function comeToRest({ page, workOf }: Traveller) {
  await page.clock.runFor(SETTLING)
  for (let look = 0; look < 10; look++) if (await workOf(() => page.waitForTimeout(50)) < 3) return
}

/** Of the scripts: a browser that is driven goes on painting, which a hidden window doesn't. */
async function workOfMinute({ page, workOf }: Traveller) {
  const { sockets } = await page.evaluate(() => window.meter.held())
  return sockets
    ? await workOf(() => page.waitForTimeout(HEARD), 'ScriptDuration') * MINUTE / HEARD
    : workOf(() => page.clock.runFor(MINUTE), 'ScriptDuration')
}
