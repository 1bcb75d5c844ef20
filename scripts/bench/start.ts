import { spawn } from 'node:child_process'
import { mkdtemp, rm } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { setTimeout } from 'node:timers/promises'
import { chromium } from '@playwright/test'
import { flagsFor } from '../../shell/host/chromium-window'
import { ensureChromium } from '../../shell/host/find-chromium'
import { isListening } from '../../shell/is-listening'
import { findFreePorts } from '../../shell/free-ports'
import { compare, report } from './compare'

/** From the start of the command to the first content in its window, against the same browser opening an empty page. */
export async function benchStart() {
  const folder = await mkdtemp(join(tmpdir(), 'bench-'))
  const ports = await findFreePorts()
  Object.assign(process.env, { HEADLESS: 1, PROFILE: folder, PORT: ports.page, SERVICE_PORT: ports.service, DEBUG_PORT: ports.debug })

  const program = ensureChromium()
  const options = { program, profile: join(folder, 'empty'), isHeadless: true, requestOrigin: '', proxy: undefined, onDeveloperShortcut() {} }
  const flags = [...flagsFor(options, { width: 1366, height: 780 }), '--app=data:text/html,<p>.']
  const openClient = () => timeToContent('npm', ['start'], ports.debug)
  const openEmpty = () => timeToContent(program, flags, ports.debug)

  await openClient() // fills the browser's caches
  await openEmpty()
  report('npm start to the first content', await compare(openClient, openEmpty), 'ms', 'the browser with an empty page')
  await rm(folder, { recursive: true, force: true, maxRetries: 5 })
}

async function timeToContent(command: string, args: string[], debugPort: number) {
  const started = Date.now()
  const child = spawn(command, args, { stdio: ['ignore', 'ignore', 'ignore', 'pipe', 'pipe'] })
  while (!await isListening({ port: debugPort })) await setTimeout(50)
  await setTimeout(1500) // looking on would slow it down
  const shown = await firstContent(debugPort)
  child.kill()
  while (await isListening({ port: debugPort })) await setTimeout(50)
  return shown - started
}

/** When a browser showed the first content of its page. */
async function firstContent(debugPort: number) {
  const browser = await chromium.connectOverCDP(`http://localhost:${debugPort}`)
  const [page] = browser.contexts()[0]?.pages() ?? []
  const time = await page?.evaluate(() => new Promise<number>((resolve) => {
    new PerformanceObserver((list) => {
      const [entry] = list.getEntriesByName('first-contentful-paint')
      if (entry) resolve(Date.now() - performance.now() + entry.startTime)
    }).observe({ type: 'paint', buffered: true })
  }))
  await browser.close()
  return time ?? NaN
}
