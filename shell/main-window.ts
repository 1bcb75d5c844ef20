import type { ShellMessages } from './bridge'
import type { Host, HostWindow, WindowOptions } from './host'

/** Holds the program's one window. What is sent while there is none is dropped. */
export class MainWindow {
  currentWindow: HostWindow | undefined

  constructor(private readonly host: Host, readonly options: WindowOptions) {}

  async create() {
    this.currentWindow = await this.host.openWindow(this.options)
  }

  /** Shows a route of the page application. */
  async loadPage(path: string) {
    if (!this.currentWindow) throw new Error("The page could not be loaded before win 'created' event")
    await this.currentWindow.load(`${this.options.origin}/#${path}`)
  }

  send<Name extends keyof ShellMessages>(name: Name, payload: ShellMessages[Name]) {
    this.currentWindow?.send(name, payload)
  }

  /** Writes a text to the page's console. */
  log(text: string) {
    this.send('message', text)
  }
}
