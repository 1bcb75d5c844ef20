import { once } from 'node:events'
import { createServer, type Server } from 'node:net'
import { UserError } from './user-error'

const isTaken = (error: unknown): error is { port: number } =>
  error instanceof Error && 'code' in error && error.code === 'EADDRINUSE' && 'port' in error

/** Waits for a server to listen. That another program holds the port is for a person to mend. */
export async function started<T>(listening: Promise<T>): Promise<T> {
  try {
    return await listening
  } catch (error) {
    if (!isTaken(error)) throw error
    const { port } = error
    throw new UserError(
      `Port ${port} is in use by another program. End that program, then start again.`,
      `端口 ${port} 已被其他程序占用，请关闭该程序后重新启动。`,
    )
  }
}

/** Listens on a port, at every address of this machine. */
export async function listen(server: Server, port: number) {
  // some systems let another program have the port at a single address: the page could then be that program's
  await tryAddress(port, '127.0.0.1')
  await tryAddress(port, '::1')
  await once(server.listen(port), 'listening')
}

async function tryAddress(port: number, address: string) {
  const server = createServer()
  try {
    await once(server.listen(port, address), 'listening')
    await once(server.close(), 'close')
  } catch (error) {
    // the machine may also have no such address
    if (isTaken(error)) throw error
  }
}
