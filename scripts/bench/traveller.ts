import { chromium, type Page } from '@playwright/test'
import { table } from '../../app/router/table'
import { findFreePorts } from '../../shell/free-ports'
import { ensureChromium } from '../../shell/host/find-chromium'
import { startServers } from '../../shell/servers'
import { logIn, remember } from '../staging'
import { examplePath, isErrorPage } from '../tour/examples'
import { installMeter } from './meter'
import { metric } from './metric'

/** An address for each route. */
export const paths = table.map(examplePath)
/** The error page leaves for the home page by itself. */
export const stayingPaths = table.filter(route => !isErrorPage(route)).map(examplePath)

/** A window on the home page, logged in, with the meter in it. `prepare` comes before all that. */
export async function startTraveller(prepare?: (page: Page) => Promise<unknown>) {
  const ports = await findFreePorts()
  const origin = await startServers(ports)
  const browser = await chromium.launch({ executablePath: ensureChromium() })
  const page = await browser.newPage({ viewport: { width: 1366, height: 780 } })
  await prepare?.(page)
  await logIn(page, `http://localhost:${ports.service}`)
  // else the error page reloads the window at its first showing
  await remember(page, { hasflesh: '1' })
  await page.addInitScript(installMeter)
  const inspector = await page.context().newCDPSession(page)
  await inspector.send('Performance.enable', { timeDomain: 'threadTicks' })
  await page.goto(`${origin}/#/`)
  // a locator would leave listeners of its own in the page
  while (!await page.evaluate(() => Boolean(document.querySelector('.data-table tbody a')))) await page.waitForTimeout(100)

  return {
    page,
    inspector,
    /** Milliseconds until the page shows its content. */
    go: (path: string) => page.evaluate(path => window.meter.go(path), path),
    /** Milliseconds of the page's main thread on the processor during an action, or of its scripts alone; other programs don't lengthen them. */
    async workOf(action: () => Promise<unknown>, part: 'TaskDuration' | 'ScriptDuration' = 'TaskDuration') {
      const before = await metric(inspector, part)
      await action()
      return (await metric(inspector, part) - before) * 1000
    },
    close: () => browser.close(),
  }
}

export type Traveller = Awaited<ReturnType<typeof startTraveller>>
