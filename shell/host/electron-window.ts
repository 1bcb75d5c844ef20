import { fileURLToPath } from 'node:url'
import { BrowserWindow, screen } from 'electron'
import type { ShellMessages } from '../bridge'
import type { HostWindow, WindowOptions } from '../host'
import { fitted } from './fit'

/** A frameless window: the page draws the title bar. */
export class ElectronWindow implements HostWindow {
  private readonly window: BrowserWindow
  private readonly shown: Promise<void>

  constructor({ origin, redirect, onCall, ...wanted }: WindowOptions) {
    const { zoomFactor, ...sizes } = fitted(wanted, screen.getPrimaryDisplay().workAreaSize)
    this.window = new BrowserWindow({
      ...sizes,
      frame: false,
      vibrancy: 'under-window',
      show: false,
      webPreferences: {
        zoomFactor,
        preload: fileURLToPath(new URL('preload.cjs', import.meta.url)),
        sandbox: true,
        contextIsolation: true,
        // the service, and others that widgets ask, answer only pages of their own sites
        webSecurity: false,
      },
    })
    this.shown = this.showWhenReady()
    this.window.webContents.ipc.handle('call', ({ senderFrame }, name: string, argument: unknown) =>
      senderFrame?.origin === origin ? onCall(name, argument) : undefined)
    this.keepOnOrigin(redirect)
    // without its page the window is empty, and has no buttons
    this.window.webContents.on('render-process-gone', (_, { reason }) => {
      if (['crashed', 'oom', 'killed'].includes(reason) && this.isOpen()) this.window.reload()
    })
  }

  /** Waits only until the window shows: a slow picture holds the end of loading back, and a reload or the window's end before it would count as a failure. */
  async load(address: string) {
    this.window.loadURL(address).catch(error => console.warn(String(error)))
    await this.shown
  }

  minimize() {
    if (this.isOpen()) this.window.minimize()
  }

  toggleMaximized() {
    if (!this.isOpen()) return
    if (this.window.isMaximized()) this.window.unmaximize()
    else this.window.maximize()
  }

  show() {
    if (!this.isOpen()) return
    if (this.window.isMinimized()) this.window.restore()
    this.window.show()
    this.window.focus()
  }

  close() {
    if (this.isOpen()) this.window.close()
  }

  toggleDeveloperTools() {
    BrowserWindow.getFocusedWindow()?.webContents.toggleDevTools()
  }

  send<Name extends keyof ShellMessages>(name: Name, payload: ShellMessages[Name]) {
    if (this.isOpen()) this.window.webContents.send(name, payload)
  }

  private isOpen() {
    return !this.window.isDestroyed()
  }

  /** Some Linux desktops never send `ready-to-show` to a hidden window: the end of loading counts, too. */
  private async showWhenReady() {
    await new Promise<void>((resolve) => {
      this.window.once('ready-to-show', () => resolve())
      this.window.webContents.once('did-finish-load', () => resolve()).once('did-fail-load', () => resolve())
    })
    if (this.isOpen()) this.window.show()
  }

  private keepOnOrigin(redirect: WindowOptions['redirect']) {
    const { webContents } = this.window
    webContents.on('will-navigate', (event) => {
      // a reload stays one, and adds nothing to the history
      if (event.url === webContents.getURL()) return
      const target = redirect(event.url)
      if (target === event.url) return
      event.preventDefault()
      if (target) void this.load(target)
    })
    webContents.setWindowOpenHandler(({ url }) => {
      const target = redirect(url)
      if (target) void this.load(target)
      return { action: 'deny' }
    })
  }
}
