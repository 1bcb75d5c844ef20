// The little of Electron's own module that a start needs. Its window fetches what it is told to load.
import { EventEmitter } from 'node:events'
import { tmpdir } from 'node:os'

const nothing = () => {}

class WebContents extends EventEmitter {
  ipc = { handle: nothing }
  send = nothing
  setWindowOpenHandler = nothing
}

export class BrowserWindow extends EventEmitter {
  webContents = new WebContents()
  isDestroyed = () => false
  show = nothing

  /**
   * Fetch rejects on a broken connection but not on an error status, so a 404 or 500 is turned
   * into a throw here. The event goes out after a good answer, and its listeners run before the
   * returned promise resolves.
   */
  async loadURL(/** @type {string} */ address) {
    const { ok, status } = await fetch(address)
    if (!ok) throw new Error(`${address} answers ${status}`)
    this.emit('ready-to-show')
  }
}

/**
 * The members are laid onto a real emitter, so the caller can both listen for events and read
 * these answers from one object.
 */
export const app = Object.assign(new EventEmitter(), {
  name: 'Marlitovex',
  isPackaged: true,
  getVersion: () => '1.0.1',
  // The name that a caller passes is ignored: each kind of path leads to the one directory.
  getPath: () => process.env.USER_DATA ?? tmpdir(),
  setAsDefaultProtocolClient: nothing,
  // True tells the caller that it is the first instance and may go on starting.
  requestSingleInstanceLock: () => true,
  whenReady: async () => {},
  quit: () => process.exit(),
  exit: (/** @type {number} */ code) => process.exit(code),
})

export const dialog = { showErrorBox: nothing }
export const globalShortcut = { register: nothing }
export const Menu = { setApplicationMenu: nothing, buildFromTemplate: nothing }
export const net = { fetch }
export const protocol = { registerSchemesAsPrivileged: nothing, handle: nothing }
export const safeStorage = { isEncryptionAvailable: () => false }
export const screen = { getPrimaryDisplay: () => ({ workAreaSize: { width: 1920, height: 1040 } }) }
export const session = {
  defaultSession: {
    webRequest: { onBeforeSendHeaders: nothing },
    setPermissionRequestHandler: nothing,
    setPermissionCheckHandler: nothing,
    setProxy: nothing,
    clearAuthCache: nothing,
    closeAllConnections: nothing,
  },
}
export const shell = { openExternal: nothing }
