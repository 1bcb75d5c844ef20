import { test as base, type Page } from '@playwright/test'
import { logIn, misbehave, type Login, type Order } from '../scripts/staging'
import { findFreePorts } from '../shell/free-ports'
import { startClient, type Client } from './client'
import { start, stop } from './programs'

export { expect } from '@playwright/test'

/** The router hears of changed addresses only once its first page stands. */
const firstPage = (page: Page) => page.locator('main > *').first().waitFor({ state: 'attached' })

/** Goes to a path of the client: the first time by starting it there, later as a link does. */
export async function open(page: Page, path: string) {
  if (page.url() !== 'about:blank') return page.evaluate((address) => { location.hash = address }, path)
  await page.goto(`/#${path}`)
  await firstPage(page)
}

/** Goes on to another page, and back from there. */
export async function leaveAndReturn(page: Page) {
  await open(page, '/joinus/')
  await page.locator('main').getByText('招聘职位').waitFor()
  await page.goBack()
}

interface TestFixtures {
  /** `test.use({ startsAt: '/' })`: the path that is open when a journey begins. Without it the page is blank until `open`. */
  startsAt: string | undefined
  /** Whether the code of pages is fetched once a link to them is in sight. That costs as much as a page, and most journeys follow one link. */
  fetchesAhead: boolean
  /** Logs in as a new account, which no other journey knows. Best before the first `open`, and before the service misbehaves. */
  logIn(): Promise<Login>
  /** Tells the stand-in service how to misbehave until the end of the test. */
  misbehave(order: Order): Promise<void>
  /** The client with its shell and a window of its own, in place of a plain browser. */
  client: Client
  /** The addresses that the client has handed to the system's browser. */
  openedAddresses: Client['openedAddresses']
}

interface WorkerFixtures {
  /** Where page server and stand-in service answer, without a closing "/". */
  servers: { origin: string, service: string }
}

export const test = base.extend<TestFixtures, WorkerFixtures>({
  servers: [async ({}, use) => {
    const ports = await findFreePorts()
    const program = await start('serve', { PORT: ports.page, SERVICE_PORT: ports.service })
    await use({ origin: `http://localhost:${ports.page}`, service: `http://localhost:${ports.service}` })
    await stop(program)
  }, { scope: 'worker' }],

  baseURL: ({ servers }, use) => use(servers.origin),

  startsAt: [undefined, { option: true }],

  fetchesAhead: [false, { option: true }],

  page: async ({ page, startsAt, fetchesAhead }, use) => {
    if (!fetchesAhead) await page.addInitScript(() => Object.defineProperty(navigator, 'connection', { value: { saveData: true } }))
    if (startsAt) await open(page, startsAt)
    await use(page)
  },

  logIn: ({ page, servers }, use) => use(async () => {
    const account = await logIn(page, servers.service)
    if (page.url() !== 'about:blank') await page.reload().then(() => firstPage(page))
    return account
  }),

  misbehave: async ({ servers }, use) => {
    await use(order => misbehave(servers.service, order))
    await misbehave(servers.service, { mode: 'normal' })
  },

  client: async ({}, use) => {
    const client = await startClient()
    await use(client)
    await client.stop()
  },

  openedAddresses: async ({ client }, use) => {
    test.skip(process.platform === 'win32', 'a shell script takes the place of the browser')
    await use(client.openedAddresses)
  },
})
