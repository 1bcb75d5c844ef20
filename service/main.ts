import { once } from 'node:events'
import { Orders } from './control'
import { quotesAt } from './market/coin-quotes'
import { secondNow } from './market/time'
import { lineServer } from './server'
import { Stream } from './stream'
import type { Line } from './server'

/** The six network lines, on as many ports in a row. */
const lines: Line[] = ['serves', 'serves', 'serves', 'silent', 'fails', 'serves']

/** Starts the stand-in of the market-data service: its first line on `port`, the others on the five after it. */
export async function startService({ port }: { port: number }): Promise<{ close(): Promise<void> }> {
  const orders = new Orders()
  const stream = new Stream(orders)
  const service = { origin: `http://localhost:${port}`, orders, dropStream: () => stream.drop() }
  const servers = lines.map(line => lineServer(line, service))
  servers[0]?.on('upgrade', (request, socket, head) => stream.accept(request, socket, head))

  const close = async () => {
    stream.drop()
    await Promise.all(servers.map(async (server) => {
      if (!server.listening) return
      server.close()
      server.closeAllConnections()
      await once(server, 'close')
    }))
  }
  try {
    await Promise.all(servers.map((server, line) => once(server.listen(port + line, '127.0.0.1'), 'listening')))
  } catch (error) {
    await close()
    throw error
  }
  // makes the market: better now, while the browser still starts, than when the page waits for it
  setImmediate(() => quotesAt(secondNow()))
  return { close }
}
