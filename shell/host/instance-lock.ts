import { once } from 'node:events'
import { rm } from 'node:fs/promises'
import { createServer } from 'node:net'
import { join, relative } from 'node:path'
import { isListening } from '../is-listening'

/**
 * Lets one program run for each folder: it listens on a socket there. A later one that reaches the socket gets `false`,
 * and the first one's listener is called. The dead socket of a program that was killed is replaced.
 */
export async function takeInstanceLock(folder: string, onSecondLaunch: () => void): Promise<boolean> {
  // systems cut the path of a socket after some hundred characters: the one from here is the shorter one
  const path = process.platform === 'win32' ? `\\\\.\\pipe\\${folder.replaceAll('\\', '/')}` : relative('', join(folder, 'instance'))
  if (await isListening({ path })) return false
  await rm(path, { force: true })
  const server = createServer((socket) => {
    socket.destroy()
    onSecondLaunch()
  })
  await once(server.listen(path), 'listening')
  server.unref()
  return true
}
