// `serve` with hot reload of the page.
import { createServer } from 'vite'
import { fillSettings } from '../shell/page-server'
import { readPageSettings } from '../shell/page-settings'
import { readPorts, startStandIn } from '../shell/servers'
import { runProgram, UserError } from '../shell/user-error'

// Dying by the signal itself would skip the handlers of the process's exit event; process.exit()
// runs them.
process.once('SIGTERM', () => process.exit())

await runProgram(async () => {
  const ports = readPorts()
  const settings = readPageSettings(ports.service)
  // With strictPort a taken port makes listen fail, where Vite would otherwise move to the next
  // one, away from the address logged below.
  const server = await createServer({
    server: { port: ports.page, strictPort: true },
    plugins: [{ name: 'settings', transformIndexHtml: { order: 'pre', handler: html => fillSettings(html, settings) } }],
  })
  // Awaited before the page server listens, so the page can't be opened ahead of its service.
  await startStandIn(ports.service)
  await server.listen().catch(({ message }) => { throw new UserError(message) })
  console.log(`ready http://localhost:${ports.page}/`)
})
