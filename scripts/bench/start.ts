import { spawn } from 'node:child_process'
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
  const openClient = (moment: Moment) => () => timeUntil(moment, 'npm', ['start'], ports.debug)
  const openEmpty = () => timeUntil(firstPainted, program, flags, ports.debug)

  await openClient(rowsShown)() // fills the browser's caches
  await openEmpty()
  report('npm start to the frame', await compare(openClient(firstPainted), openEmpty), 'ms', 'the browser with an empty page')
  report('npm start to the rows of the home page', await compare(openClient(rowsShown), openEmpty), 'ms', 'the browser with an empty page')
  await rm(folder, { recursive: true, force: true, maxRetries: 5 })
}

/** Tells when a page showed something, by the clock. */
type Moment = (page: Page) => Promise<number>

async function timeUntil(moment: Moment, command: string, args: string[], debugPort: number) {
  const started = Date.now()
  const child = spawn(command, args, { stdio: ['ignore', 'ignore', 'ignore', 'pipe', 'pipe'] })
  while (!await isListening({ port: debugPort })) await setTimeout(50)
  // the browser remembers its first paint, and looking on would slow it down
  if (moment === firstPainted) await setTimeout(1500)
  const browser = await chromium.connectOverCDP(`http://localhost:${debugPort}`)
  const [context] = browser.contexts()
  const page = context?.pages()[0] ?? await context?.waitForEvent('page')
  const shown = page ? await moment(page) : NaN
  await browser.close()
  child.kill()
  while (await isListening({ port: debugPort })) await setTimeout(50)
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
