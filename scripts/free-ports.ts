import { once } from 'node:events'
import { createServer } from 'node:net'

/** The stand-in service takes its port and the five after it. */
const SERVICE_PORTS = 6

/** A port for the page server and one for the stand-in service that nobody uses. */
export async function findFreePorts() {
  for (;;) {
    // below the range from which systems give ports to outgoing connections
    const page = 10_000 + Math.floor(Math.random() * 20_000)
    if (await areFree(page, 1 + SERVICE_PORTS)) return { page, service: page + 1 }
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
