import { once } from 'node:events'
import { createServer } from 'node:net'

/** The stand-in service takes its port and the five after it. */
const SERVICE_PORTS = 6

/** Ports that nobody uses: for the page server, for the stand-in service, and for remote control of a browser. */
export async function findFreePorts() {
  for (;;) {
    // below the range from which systems give ports to outgoing connections
    const page = 10_000 + Math.floor(Math.random() * 20_000)
    const service = page + 1
    const debug = service + SERVICE_PORTS
    if (await areFree(page, debug - page + 1)) return { page, service, debug }
  }
}

async function areFree(first: number, count: number) {
  const servers = Array.from({ length: count }, () => createServer())
  try {
    await Promise.all(servers.map((server, place) => once(server.listen(first + place), 'listening')))
    return true
  } catch {
    return false
  } finally {
    await Promise.all(servers.map(server => server.listening && once(server.close(), 'close')))
  }
}
