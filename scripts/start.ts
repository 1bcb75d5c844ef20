// Opens the client's window: on Electron, or on an installed Chromium where Electron can't be had or doesn't work.
import { ChromiumHost, isHeadless } from '../shell/host/chromium'
import { findElectron } from '../shell/host/find-electron'
import { runElectron } from '../shell/host/launch-electron'
import { startShell } from '../shell/shell'
import { runProgram } from '../shell/user-error'

/** Returns only when the client could not run there. */
async function tryElectron() {
  const program = await findElectron()
  if (!program) return console.error('Electron could not be fetched, so the client opens in Chromium.')
  const code = await runElectron(program)
  if (code !== undefined) process.exit(code)
  console.error('Electron ended before it had a window, so the client opens in Chromium.')
}

await runProgram(async () => {
  if (!isHeadless) await tryElectron()
  const host = new ChromiumHost()
  // a browser that is closed in order keeps what the page has stored
  process.once('SIGTERM', () => host.quit())
  await startShell(host)
  if (isHeadless) console.log('There is no display here. Open that address in a browser.')
})
