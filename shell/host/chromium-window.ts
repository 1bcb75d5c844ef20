import { spawn } from 'node:child_process'
import { once } from 'node:events'
import { readFileSync } from 'node:fs'
import { Socket } from 'node:net'
import type { Protocol } from 'devtools-protocol'
import type { ProxySettings, ShellMessages } from '../bridge'
import type { HostWindow, WindowOptions } from '../host'
import { proxyRule } from '../proxy'
import { runProgram, UserError } from '../user-error'
import { controlRequests } from './chromium-requests'
import { Devtools } from './devtools'

export interface BrowserOptions {
  program: string
  /** Folder in which the browser keeps what pages store. */
  profile: string
  isHeadless: boolean
  requestOrigin: string
  proxy: ProxySettings | undefined
  onDeveloperShortcut(): void
}

const preload = readFileSync(new URL('preload-chromium.cjs', import.meta.url), 'utf8')

export const flagsFor = ({ profile, isHeadless, proxy }: BrowserOptions, { width, height }: Pick<WindowOptions, 'width' | 'height'>) => [
  `--user-data-dir=${profile}`,
  `--window-size=${width},${height}`,
  '--remote-debugging-pipe',
  '--disable-web-security',
  '--test-type', // without it the window warns of the flags that stand here
  '--no-first-run',
  '--no-default-browser-check',
  '--hide-crash-restore-bubble',
  '--disable-background-networking',
  '--disable-component-update',
  '--disable-sync',
  ...isHeadless ? ['--headless'] : [],
  ...process.getuid?.() === 0 ? ['--no-sandbox'] : [], // Chromium doesn't start as root otherwise
  ...proxy ? [`--proxy-server=${proxyRule(proxy)}`] : [],
  // tests look into the window there
  ...process.env.DEBUG_PORT ? [`--remote-debugging-port=${process.env.DEBUG_PORT}`] : [],
]

/** The window of a Chromium in application mode. The program ends with it. */
export class ChromiumWindow implements HostWindow {
  /** Resolves once `window.shell` will stand in the next document. */
  isConnected = Promise.resolve()
  private devtools: Devtools | undefined
  /** Where the shell itself sent the window last. */
  private address = ''
  private isReopening = false

  constructor(private readonly browser: BrowserOptions, private readonly options: WindowOptions) {}

  async load(address: string) {
    this.address = address
    if (this.devtools) {
      await this.devtools.send('Page.navigate', { url: address })
      return
    }
    const browser = spawn(this.browser.program, [...flagsFor(this.browser, this.options), `--app=${address}`], {
      stdio: ['ignore', 'ignore', 'ignore', 'pipe', 'pipe'],
    })
    const ended = once(browser, 'exit').catch(({ message }) => { throw new UserError(`Chromium can't be started: ${message}`) })
    const [, , , commands, messages] = browser.stdio
    if (!(commands instanceof Socket && messages instanceof Socket)) throw new Error('The browser has no pipes')
    this.devtools = new Devtools(commands, messages)
    this.isConnected = this.connect(this.devtools)
    if (await Promise.race([ended, this.isConnected])) throw new UserError('Chromium ended before it showed the window.')
    void ended.then(() => this.end())
  }

  /** Ends the browser and starts it anew, with its options as they are now; at the same place unless a route is given. */
  async reopen(route?: string) {
    const page = await this.devtools?.send('Target.getTargetInfo', { targetId: this.devtools.pageId })
    this.address = route ? `${this.options.origin}/#${route}` : page?.targetInfo.url ?? this.address
    this.isReopening = true
    this.close()
  }

  minimize() {
    void this.changeState(() => 'minimized')
  }

  toggleMaximized() {
    void this.changeState(state => state === 'maximized' ? 'normal' : 'maximized')
  }

  async show() {
    await this.changeState(state => state === 'minimized' ? 'normal' : state)
    this.devtools?.tell('Page.bringToFront')
  }

  close() {
    this.devtools?.tell('Browser.close')
  }

  async toggleDeveloperTools() {
    const targets = await this.devtools?.send('Target.getTargets')
    const tools = targets?.targetInfos.find(({ url }) => url.startsWith('devtools://'))
    if (tools) this.devtools?.tell('Target.closeTarget', tools)
    else this.devtools?.tell('Target.openDevTools', { targetId: this.devtools.pageId })
  }

  send<Name extends keyof ShellMessages>(name: Name, payload: ShellMessages[Name]) {
    const expression = `dispatchEvent(new CustomEvent('shell:${name}', { detail: ${JSON.stringify(payload)} }))`
    this.devtools?.tell('Runtime.evaluate', { expression })
  }

  private async connect(devtools: Devtools) {
    await devtools.attachTo(await findPage(devtools))
    devtools.on('Page.windowOpen', ({ url }) => {
      const target = this.options.redirect(url)
      if (target) void this.load(target)
    })
    await Promise.all([
      devtools.send('Page.enable'),
      devtools.send('Page.addScriptToEvaluateOnNewDocument', { source: preload }),
      controlRequests(devtools, {
        ...this.browser,
        origin: this.options.origin,
        redirect: address => address === this.address ? address : this.options.redirect(address),
        onCall: (name, argument) => name === 'developerShortcut' ? this.browser.onDeveloperShortcut() : this.options.onCall(name, argument),
      }),
    ])
  }

  private async changeState(next: (state?: Protocol.Browser.WindowState) => Protocol.Browser.WindowState | undefined) {
    const window = await this.devtools?.send('Browser.getWindowForTarget', { targetId: this.devtools.pageId })
    if (!window) return
    const windowState = next(window.bounds.windowState)
    this.devtools?.tell('Browser.setWindowBounds', { windowId: window.windowId, bounds: { windowState } })
  }

  private end() {
    if (!this.isReopening) process.exit()
    this.isReopening = false
    this.devtools = undefined
    void runProgram(() => this.load(this.address))
  }
}

/** Waits for the window's page. Windows that a page opens are closed at once; the page's wish is handled as an address. */
function findPage(devtools: Devtools) {
  return new Promise<string>((resolve) => {
    devtools.on('Target.targetCreated', ({ targetInfo: { type, targetId, openerId } }) => {
      if (openerId) devtools.tell('Target.closeTarget', { targetId })
      else if (type === 'page') resolve(targetId)
    })
    // some systems keep a browser running without a window
    devtools.on('Target.targetDestroyed', ({ targetId }) => {
      if (targetId === devtools.pageId) devtools.tell('Browser.close')
    })
    devtools.tell('Target.setDiscoverTargets', { discover: true })
  })
}
