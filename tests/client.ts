import { chmod, mkdir, mkdtemp, readFile, rm, writeFile } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { delimiter, join } from 'node:path'
import { setTimeout } from 'node:timers/promises'
import { chromium, type Page } from '@playwright/test'
import { findFreePorts } from '../shell/free-ports'
import { runToEnd, start, stop } from './programs'

/** The client as a user starts it, with its own window, profile and service. */
export async function startClient() {
  const folder = await mkdtemp(join(tmpdir(), 'client-'))
  const ports = await findFreePorts()
  const variables = {
    HEADLESS: 1,
    PROFILE: join(folder, 'profile'),
    PORT: ports.page,
    SERVICE_PORT: ports.service,
    DEBUG_PORT: ports.debug,
    PATH: `${await fakeOpener(folder)}${delimiter}${process.env.PATH}`,
  }
  const program = await start('start', variables)
  const exit = new Promise<number | null>(resolve => program.once('exit', resolve))

  return {
    folder,
    origin: `http://localhost:${ports.page}`,
    service: `http://localhost:${ports.service}`,
    /** The page that the window shows. */
    page: () => connect(ports.debug),
    /** Does what makes the client close its window and open a new one, and resolves with the page there. */
    async pageAfter(page: Page, action: () => Promise<unknown>) {
      const closed = page.waitForEvent('close')
      // the page may be gone before it can answer that the action has arrived
      await action().catch(error => closed.catch(() => { throw error }))
      await closed
      return connect(ports.debug)
    },
    /** Starts the program once more, beside this one. */
    startAgain: (others: Record<string, string | number> = {}) => runToEnd('start', { ...variables, ...others }),
    /** The addresses that went to the system's browser. */
    openedAddresses: async () => (await readFile(join(folder, 'opened'), 'utf8').catch(() => '')).split('\n').slice(0, -1),
    /** Resolves with the code that the program ends with. */
    exit,
    async stop() {
      await stop(program)
      await rm(folder, { recursive: true, force: true, maxRetries: 5 })
    },
  }
}

export type Client = Awaited<ReturnType<typeof startClient>>

async function connect(port: number): Promise<Page> {
  const browser = await chromium.connectOverCDP(`http://localhost:${port}`).catch(() => undefined)
  const page = browser?.contexts()[0]?.pages()[0]
  if (page) {
    await page.waitForLoadState('domcontentloaded')
    return page
  }
  await setTimeout(100)
  return connect(port)
}

/** Takes the place of the system's program for addresses, and writes down what it is given. */
async function fakeOpener(folder: string) {
  const programs = join(folder, 'programs')
  await mkdir(programs)
  for (const name of ['xdg-open', 'open']) {
    await writeFile(join(programs, name), `#!/bin/sh\necho "$1" >> "${folder}/opened"\n`)
    await chmod(join(programs, name), 0o755)
  }
  return programs
}
