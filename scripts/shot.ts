// A picture of a route, for looking at one's own work. Takes ports of its own, so several may run at once.
import { resolve } from 'node:path'
import { parseArgs } from 'node:util'
import { chromium, type Page } from '@playwright/test'
import { ensureChromium } from '../shell/host/find-chromium'
import { startServers } from '../shell/servers'
import { runProgram, UserError } from '../shell/user-error'
import { findFreePorts } from '../shell/free-ports'
import { logIn, misbehave, remember } from './staging'

const usage = `npm run shot -- ROUTE FILE.png [options]
  --night            the night theme
  --logged-in        as a new account of the stand-in
  --service MODE     the service is dead, empty, nulls, hostile, silent …; MODE:PATH only for paths that begin so
  --size 1366x780    size of the window
  --click SELECTOR   clicks there first; may be given several times
  --wait MS          waits that long before the picture
  --full             the whole page, not only what the window shows`

/**
 * parseArgs throws on an unknown option or a missing value; that becomes a UserError with the
 * usage below it.
 */
function readArguments() {
  try {
    return parseArgs({
      allowPositionals: true,
      options: {
        night: { type: 'boolean' },
        'logged-in': { type: 'boolean' },
        service: { type: 'string', default: 'normal' },
        size: { type: 'string', default: '1366x780' },
        click: { type: 'string', multiple: true, default: [] },
        wait: { type: 'string', default: '0' },
        full: { type: 'boolean' },
      },
    })
  } catch (error) {
    throw new UserError(`${error instanceof Error ? error.message : error}\n\n${usage}`)
  }
}

/** Milliseconds; a service that never answers must not hold the picture. */
const PATIENCE = 10_000

/** Waits until the page shows nothing as loading for a second, in which charts grow. */
async function settle(page: Page) {
  // Runs inside the page, so it can use nothing from this module. Signs that are present but
  // hidden don't count.
  const isBusy = () => [...document.querySelectorAll('[aria-busy=true], .spinner, .page-progress')].some(sign => sign.checkVisibility())
  let quiet = 0
  // Ten quiet looks in a row, 100 ms apart, make up the second. A busy look after nine quiet ones
  // sets the count back to 0. PATIENCE bounds the whole loop, and running out of it only warns.
  for (const end = Date.now() + PATIENCE; quiet < 10 && Date.now() < end; await page.waitForTimeout(100)) {
    quiet = await page.evaluate(isBusy) ? 0 : quiet + 1
  }
  if (quiet < 10) console.warn('The page is still loading')
}

/** The page scrolls inside its container: the window grows by what that hides. */
async function showWhole(page: Page, width: number, height: number) {
  // With 2000 pixels of content in a box 700 high, 1300 are hidden, so a window of 780 grows to
  // 2080.
  const hidden = await page.locator('.app_container').evaluate(box => box.scrollHeight - box.clientHeight)
  await page.setViewportSize({ width, height: height + hidden })
  await settle(page)
}

await runProgram(async () => {
  const { positionals: [route, file], values: options } = readArguments()
  // '1366x780' gives 1366 and 780. A missing, zero or non-numeric side is falsy and ends in the
  // usage.
  const [width, height] = options.size.split('x').map(Number)
  if (!route || !file || !width || !height) throw new UserError(usage)
  const ports = await findFreePorts()
  const origin = await startServers(ports)
  const browser = await chromium.launch({ executablePath: ensureChromium() })
  const page = await browser.newPage({ viewport: { width, height } })
  page.on('pageerror', error => console.error(error.message))
  const service = `http://localhost:${ports.service}`
  // the page of an error reloads itself once otherwise
  await remember(page, { hasflesh: '1', ...options.night ? { dayMode: 'false' } : {} })
  // Comes before misbehave, since registering needs a service that still answers properly, and
  // before goto, since remembered values take effect at the page's next start.
  if (options['logged-in']) await logIn(page, service)
  // 'dead:/api/coin' gives the mode 'dead' and the match '/api/coin'. Without a colon match is
  // undefined, and JSON leaves it out of the order.
  const [mode = '', match] = options.service.split(':')
  await misbehave(service, { mode, match }).catch((error: Error) => { throw new UserError(`--service: ${error.message}`) })
  await page.goto(`${origin}/#${route}`, { waitUntil: 'networkidle' })
  await settle(page)
  // Clicks go in the order given, each after the page has settled, so a later selector may name
  // what an earlier click has opened.
  for (const selector of options.click) {
    await page.click(selector, { timeout: 5000 }).catch(() => { throw new UserError(`There is nothing to click at ${selector}`) })
    await settle(page)
  }
  if (options.full) await showWhole(page, width, height)
  await page.waitForTimeout(Number(options.wait))
  // npm sets INIT_CWD to the folder it was called from, while run.mjs has moved to the project's
  // root. A relative FILE thus lands where the user stands.
  await page.screenshot({ path: resolve(process.env.INIT_CWD ?? '.', file) })
  await browser.close()
  process.exit()
})
