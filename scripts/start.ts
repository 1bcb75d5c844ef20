// Opens the client's window.
import { ChromiumHost } from '../shell/host/chromium'
import { startShell } from '../shell/shell'
import { runProgram } from '../shell/user-error'

await runProgram(async () => {
  const host = new ChromiumHost()
  const origin = await startShell(host)
  if (host.isHeadless) console.log(`There is no display. Open ${origin}/ in a browser.`)
})
