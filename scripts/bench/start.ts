import { spawn, type ChildProcess, type StdioOptions } from 'node:child_process'
import { once } from 'node:events'
import { mkdtemp, rm } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { setTimeout } from 'node:timers/promises'
import { chromium, type Page } from '@playwright/test'
import { flagsFor } from '../../shell/host/chromium-window'
import { ensureChromium } from '../../shell/host/find-chromium'
import { isListening } from '../../shell/is-listening'
import { findFreePorts } from '../../shell/free-ports'
import { compare, report } from './compare'

/** From the start of the command to the first page in its window, against the same browser opening an empty page. */
export async function benchStart() {
  const folder = await mkdtemp(join(tmpdir(), 'bench-'))
  const ports = await findFreePorts()
  Object.assign(process.env, { HEADLESS: 1, PROFILE: folder, PORT: ports.page, SERVICE_PORT: ports.service, DEBUG_PORT: ports.debug })

  const program = ensureChromium()
  const options = { program, profile: join(folder, 'empty'), isHeadless: true, requestOrigin: '', proxy: undefined, onDeveloperShortcut() {} }
  const flags = [...flagsFor(options, { width: 1366, height: 780 }), '--app=data:text/html,<p>.']
  // on Windows, npm is a script, which only a shell can start
  const openClient = (moment: Moment) => () => timeUntil(moment, () => spawn('npm start', { stdio, shell: true }), ports.debug)
  const openEmpty = () => timeUntil(firstPainted, () => spawn(program, flags, { stdio }), ports.debug)

  await openClient(rowsShown)() // fills the browser's caches
  await openEmpty()
  report('npm start to the frame', await compare(openClient(firstPainted), openEmpty), 'ms', 'the browser with an empty page')
  report('npm start to the rows of the home page', await compare(openClient(rowsShown), openEmpty), 'ms', 'the browser with an empty page')
  await rm(folder, { recursive: true, force: true, maxRetries: 5 })
}

/** Tells when a page showed something, by the clock. */
type Moment = (page: Page) => Promise<number>

const stdio: StdioOptions = ['ignore', 'ignore', 'ignore', 'pipe', 'pipe']

async function timeUntil(moment: Moment, start: () => ChildProcess, debugPort: number) {
  const started = Date.now()
  const ended = once(start(), 'exit')
  while (!await isListening({ port: debugPort })) await setTimeout(50)
  // the browser remembers its first paint, and looking on would slow it down
  if (moment === firstPainted) await setTimeout(1500)
  const browser = await chromium.connectOverCDP(`http://localhost:${debugPort}`)
  const [context] = browser.contexts()
  const page = context?.pages()[0] ?? await context?.waitForEvent('page')
  const shown = page ? await moment(page) : NaN
  // a command ends with its window: a signal would reach no more than its shell
  await browser.newBrowserCDPSession().then(session => session.send('Browser.close'))
  await ended
  return shown - started
}

const firstPainted: Moment = page => page.evaluate(() => new Promise<number>((resolve) => {
  new PerformanceObserver((list) => {
    const [entry] = list.getEntriesByName('first-contentful-paint')
    if (entry) resolve(Date.now() - performance.now() + entry.startTime)
  }).observe({ type: 'paint', buffered: true })
}))

async function rowsShown(page: Page) {
  await page.waitForFunction(() => document.querySelector('.data-table tbody tr'))
  return Date.now()
}
