import { settings } from '../settings'
import { started } from './listen'
import { startPageServer } from './page-server'
import { readPageSettings } from './page-settings'
import { UserError } from './user-error'

function readPort(name: string, usual: number, highest: number) {
  const port = Number(process.env[name] || usual)
  if (Number.isInteger(port) && port > 0 && port <= highest) return port
  throw new UserError(`${name} is "${process.env[name]}", but must be a port number from 1 to ${highest}.`)
}

/** The ports of the page server and of the stand-in service, which takes the five after its own as well. */
export const readPorts = () => ({ page: readPort('PORT', 3000, 65535), service: readPort('SERVICE_PORT', 4100, 65530) })

export const isStandIn = settings.service === 'stand-in'

/** Starts the stand-in service, unless a real one is set. */
export async function startStandIn(port: number) {
  if (!isStandIn) return
  const { startService } = await import('../service/main')
  await started(startService({ port }))
}

/** Starts all that the page talks to, and returns the page's origin. */
export async function startServers(ports = readPorts()) {
  await Promise.all([startPageServer(ports.page, readPageSettings(ports.service)), startStandIn(ports.service)])
  return `http://localhost:${ports.page}`
}
