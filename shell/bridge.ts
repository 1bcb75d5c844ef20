// The contract between the shell and the page: what `window.shell` offers. Types only; both sides import them.

/** The proxy as the user fills it in. */
export interface ProxySettings {
  protocol: string
  host: string
  port: string
  username: string
  password: string
}

/** What the shell tells the page, by message name. */
export interface ShellMessages {
  /** A text for the console. */
  message: string
  updateAvailable: { currentVersion: string, newVersion: string }
  downloadProgress: { percent: number }
  downloaded: undefined
  updateError: undefined
  isUpdateNow: undefined
}

/** `window.shell`. It is missing in a plain browser. */
export interface ShellBridge {
  minimize(): void
  /** Restores the window when it is maximised. */
  maximize(): void
  /** There is no tray: the window is minimised. */
  tray(): void
  closeWindow(): void
  /** Resolves with nothing when the proxy is in use, else with a sentence that says why it can't be. */
  setProxy(proxy: ProxySettings): Promise<string | undefined>
  removeProxy(): Promise<void>
  /** The type of the proxy that is in use, or "disabled"; and the password that is kept, in the system's protected storage. */
  readProxy(): Promise<{ protocol: string, password: string }>
  saveProxyPassword(password: string): Promise<void>
  /** An update that is found is downloaded at once. */
  checkForUpdate(): void
  /** Downloads the update that was found, should that have failed. */
  download(): void
  /** Quits and installs the downloaded update a second later. */
  confirmUpdate(): void
  /** Keeps the service's domain configuration in the shell's settings file. */
  setConfig(config: unknown): void
  /** The shell asks the service for nothing: it only notes that the path came. */
  setApiPath(path: string): void
  version(): Promise<string>
  /** Opens an http or https address in the system's browser. */
  openAddress(address: string): void
  /** Calls the listener with each message of that name, until the returned function is called. */
  on<Name extends keyof ShellMessages>(name: Name, listener: (payload: ShellMessages[Name]) => void): () => void
}
