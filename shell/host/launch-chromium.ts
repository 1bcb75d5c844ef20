import { spawn } from 'node:child_process'
import { once } from 'node:events'
import { Socket } from 'node:net'
import { createInterface } from 'node:readline'
import { setTimeout } from 'node:timers/promises'
// Only Puppeteer's connection: its `launch` would load three megabytes of script before the browser may start.
import { Connection } from 'puppeteer-core/internal/cdp/Connection.js'
import { PipeTransport } from 'puppeteer-core/internal/node/PipeTransport.js'
import type { CDPSession, Protocol } from 'puppeteer-core/internal/index.js'
import { UserError } from '../user-error'

/** Remote control of a Chromium and of its one page. */
export interface Remote {
  browser: Connection
  page: CDPSession
  /** Id of the page, which is also that of its outermost frame. */
  targetId: string
}

/** For commands whose failure doesn't matter: what they are about may be gone by now. */
export const ignore = () => {}

/** Milliseconds in which what a browser said at its end is read. */
const LAST_WORDS = 100

/** Starts a Chromium whose flags ask for control through pipes. `ended` resolves when it has gone. */
export function launchChromium(program: string, flags: string[]) {
  const child = spawn(program, flags, { stdio: ['ignore', 'ignore', 'pipe', 'pipe', 'pipe'] })
  const ended = once(child, 'exit').catch(({ message }) => { throw new UserError(`Chromium can't be started: ${message}`) })
  const [, , errors, commands, messages] = child.stdio
  if (!(errors instanceof Socket && commands instanceof Socket && messages instanceof Socket)) throw new Error('The browser has no pipes')
  let said: string[] = []
  createInterface(errors).on('line', (line) => { said = [...said.slice(-1), line.replace(/^\[.*?\] /, '')] })
  const failed = ended.then(async () => {
    await setTimeout(LAST_WORDS)
    throw new UserError(['Chromium ended before it showed the window.', ...said].join('\n'))
  })
  return { ended, remote: Promise.race([attach(new Connection('', new PipeTransport(commands, messages))), failed]) }
}

async function attach(browser: Connection): Promise<Remote> {
  const target = await findPage(browser)
  // some systems keep a browser running without a window
  browser.on('Target.targetDestroyed', ({ targetId }) => {
    if (targetId === target.targetId) browser.send('Browser.close').catch(ignore)
  })
  return { browser, page: await browser.createSession(target), targetId: target.targetId }
}

/** Waits for the window's page. Windows that a page opens are closed at once; the page's wish is handled as an address. */
const findPage = (browser: Connection) => new Promise<Protocol.Target.TargetInfo>((resolve) => {
  browser.on('Target.targetCreated', ({ targetInfo }) => {
    if (targetInfo.openerId) browser.send('Target.closeTarget', targetInfo).catch(ignore)
    else if (targetInfo.type === 'page') resolve(targetInfo)
  })
  browser.send('Target.setDiscoverTargets', { discover: true }).catch(ignore)
})
