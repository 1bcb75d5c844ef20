import { once } from 'node:events'
import { createServer, type RequestListener } from 'node:http'
import { UserError } from './user-error'

const isPortError = (error: unknown): error is { code: string, port: number } =>
  error instanceof Error && 'code' in error && (error.code === 'EADDRINUSE' || error.code === 'EACCES') && 'port' in error

/** Waits for a server to listen. That the port can't be had is for a person to mend. */
export async function started<T>(listening: Promise<T>): Promise<T> {
  try {
    return await listening
  } catch (error) {
    if (!isPortError(error)) throw error
    const { code, port } = error
    throw code === 'EACCES'
      ? new UserError(`The system keeps port ${port} for itself.`, `端口 ${port} 被系统保留，请重新启动电脑后再试。`)
      : new UserError(
        `Port ${port} is in use by another program. End that program, then start again.`,
        `端口 ${port} 已被其他程序占用，请关闭该程序后重新启动。`,
      )
  }
}

/** This machine, as requests to it name it. A site whose name was made to point here could else read what is answered. */
const thisMachine = /^(localhost|127\.0\.0\.1|\[::1\])(:\d+)?$/i

/** Answers requests on a port, for this machine alone: at any other address, a system may ask its user about the firewall. */
export async function listen(answer: RequestListener, port: number) {
  const createGuarded = () => createServer((request, response) => {
    if (thisMachine.test(request.headers.host ?? '')) answer(request, response)
    else response.writeHead(403).end()
  })
  await once(createGuarded().listen(port, '127.0.0.1'), 'listening')
  await once(createGuarded().listen(port, '::1'), 'listening').catch((error) => {
    // the machine may have no such address
    if (isPortError(error)) throw error
  })
}
