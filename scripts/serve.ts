// The client without a window: for any browser, and for other tools.
import { startServers } from '../shell/servers'
import { runProgram } from '../shell/user-error'

process.once('SIGTERM', () => process.exit())

await runProgram(async () => {
  const origin = await startServers()
  console.log(`ready ${origin}/`)
})
