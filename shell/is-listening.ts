import { once } from 'node:events'
import { connect, type NetConnectOpts } from 'node:net'

/** Whether a program takes connections there. */
export async function isListening(at: NetConnectOpts) {
  const socket = connect(at)
  try {
    await once(socket, 'connect')
    return true
  } catch {
    return false
  } finally {
    socket.destroy()
  }
}
