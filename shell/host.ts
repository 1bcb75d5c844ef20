import type { ProxySettings, ShellMessages } from './bridge'

export interface WindowOptions {
  width: number
  height: number
  minWidth: number
  minHeight: number
  /** Only documents of this origin are shown, and only they reach the shell. */
  origin: string
  /** The page is about to go to an address, or asks for a new window with it: returns what to show in its place, if anything. */
  redirect(address: string): string | undefined
  /** Answers the calls of the page. */
  onCall(name: string, argument: unknown): unknown
}

/** Calls after its end do nothing. */
export interface HostWindow {
  load(address: string): Promise<void>
  minimize(): void
  /** Maximises the window, or restores it when it is maximised. */
  toggleMaximized(): void
  /** Brings the window before the user's eyes, also when it is minimised. */
  show(): void
  close(): void
  toggleDeveloperTools(): void
  send<Name extends keyof ShellMessages>(name: Name, payload: ShellMessages[Name]): void
}

/** An entry of the application's menu; a role is one of the system's standard actions. */
export interface MenuItem {
  label?: string
  role?: 'about' | 'undo' | 'redo' | 'cut' | 'copy' | 'paste' | 'selectAll' | 'minimize' | 'windowMenu'
  type?: 'separator'
  accelerator?: string
  click?(): void
  submenu?: MenuItem[]
}

export interface UpdateFeed {
  address: string
  /** The stand-in's update is made up: it is downloaded as any other, but never installed. */
  isStandIn: boolean
}

/** Hears of each step of an update. */
export interface UpdateListener {
  failed(error: Error): void
  found(update: { version: string }): void
  foundNone(): void
  progressed(progress: { percent: number }): void
  downloaded(): void
}

/** Looks for a newer version in the update feed, and downloads it at once. */
export interface Updater {
  checkForUpdates(): Promise<unknown>
  /** Downloads what the last check found. */
  downloadUpdate(): Promise<unknown>
  /** Ends the program, installs what was downloaded and starts again. */
  quitAndInstall(): void
}

/** What a shell runs on. The program ends with its last window. */
export interface Host {
  /** The program's name, as users know it. */
  readonly name: string
  readonly version: string
  /** Folder of the program's own files. */
  readonly folder: string
  /** False when the program runs already; the listener of that one is called. */
  takeInstanceLock(onSecondLaunch: () => void): Promise<boolean>
  openWindow(options: WindowOptions): Promise<HostWindow>
  /** The page's document, as soon as `window.shell` will stand in it: the page server holds it back until then. */
  prepareDocument(html: string): Promise<string>
  /** Every request goes out with this `Origin`. */
  setRequestOrigin(origin: string): void
  /** Without a proxy, connections are direct. Addresses of this machine never go through one. */
  setProxy(proxy?: ProxySettings): Promise<void>
  setMenu(menu: MenuItem[]): void
  /** Command or Control, Shift and L; also while another program has the keyboard, where the system allows that. */
  onDeveloperShortcut(listener: () => void): void
  /** Opens an address in the system's browser. */
  openAddress(address: string): void
  /** Encrypts for the system's user; nothing where the system has no protected storage. */
  protect(text: string): string | undefined
  reveal(secret: string): string | undefined
  /** Its requests take the proxy, as those of the page do. */
  createUpdater(feed: UpdateFeed, listener: UpdateListener): Promise<Updater>
  quit(): void
}
