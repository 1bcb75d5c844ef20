import { test as base } from '@playwright/test'
import { findFreePorts } from '../shell/free-ports'
import { startClient, type Client } from './client'
import { start, stop } from './programs'

export { expect } from '@playwright/test'

/** How the stand-in service shall misbehave; `service/server.ts` tells the modes. */
interface Order {
  match?: string
  mode: string
  value?: unknown
  times?: number
}

interface TestFixtures {
  /** Tells the stand-in service how to misbehave until the end of the test. */
  misbehave(order: Order): Promise<void>
  /** The client with its shell and a window of its own, in place of a plain browser. */
  client: Client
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

  page: async ({ page }, use) => {
    await page.goto('/')
    // the router hears of changed addresses only once its first page stands
    await page.locator('.pageMain').first().waitFor({ state: 'attached' })
    await use(page)
  },

  misbehave: async ({ servers, request }, use) => {
    const control = (order: Order) => request.post(`${servers.service}/stand-in/control`, { data: order })
    await use(async (order) => {
      const reply = await (await control(order)).json()
      if (reply.code !== 200) throw new Error(reply.msg)
    })
    await control({ mode: 'normal' })
  },

  client: async ({}, use) => {
    const client = await startClient()
    await use(client)
    await client.stop()
  },
})
