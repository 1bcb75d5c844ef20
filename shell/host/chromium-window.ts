import type { Protocol } from 'puppeteer-core'
import type { ProxySettings, ShellMessages } from '../bridge'
import type { HostWindow, WindowOptions } from '../host'
import { proxyRule } from '../proxy'
import { runProgram } from '../user-error'
import { controlRequests } from './chromium-requests'
import { ignore, launchChromium, type Remote } from './launch-chromium'

export interface BrowserOptions {
  program: string
  /** Folder in which the browser keeps what pages store. */
  profile: string
  isHeadless: boolean
  requestOrigin: string
  proxy: ProxySettings | undefined
  onDeveloperShortcut(): void
}

export const flagsFor = ({ profile, isHeadless, proxy }: BrowserOptions, { width, height }: Pick<WindowOptions, 'width' | 'height'>) => [
  `--user-data-dir=${profile}`,
  `--window-size=${width},${height}`,
  '--remote-debugging-pipe',
  '--disable-web-security', // the service, and others that widgets ask, answer only pages of their own sites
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
  /** Resolves once the shell sees the page's requests. */
  remote: Promise<Remote> | undefined
  /** Where the shell itself sent the window last. */
  private address = ''
  private isReopening = false

  constructor(private readonly browser: BrowserOptions, private readonly options: WindowOptions) {}

  async load(address: string) {
    this.address = address
    if (this.remote) return this.use(({ page }) => page.send('Page.navigate', { url: address }))
    const { remote, ended } = launchChromium(this.browser.program, [...flagsFor(this.browser, this.options), `--app=${address}`])
    this.remote = remote.then(remote => this.prepare(remote))
    await this.remote
    void ended.then(() => this.end())
  }

  /** Ends the browser and starts it anew, with its options as they are now; at the same place unless a route is given. */
  reopen(route?: string) {
    this.use(async ({ browser, targetId }) => {
      const { targetInfo } = await browser.send('Target.getTargetInfo', { targetId })
      this.address = route ? `${this.options.origin}/#${route}` : targetInfo.url
      this.isReopening = true
      this.close()
    })
  }

  minimize() {
    this.use(remote => changeState(remote, () => 'minimized'))
  }

  toggleMaximized() {
    this.use(remote => changeState(remote, state => state === 'maximized' ? 'normal' : 'maximized'))
  }

  show() {
    this.use(async (remote) => {
      await changeState(remote, state => state === 'minimized' ? 'normal' : state)
      await remote.page.send('Page.bringToFront')
    })
  }

  close() {
    this.use(({ browser }) => browser.send('Browser.close'))
  }

  toggleDeveloperTools() {
    this.use(async ({ browser, targetId }) => {
      const { targetInfos } = await browser.send('Target.getTargets')
      const tools = targetInfos.find(({ url }) => url.startsWith('devtools://'))
      await (tools ? browser.send('Target.closeTarget', tools) : browser.send('Target.openDevTools', { targetId }))
    })
  }

  send<Name extends keyof ShellMessages>(name: Name, payload: ShellMessages[Name]) {
    const expression = `dispatchEvent(new CustomEvent('shell:${name}', { detail: ${JSON.stringify(payload)} }))`
    this.use(({ page }) => page.send('Runtime.evaluate', { expression }))
  }

  private use(action: (remote: Remote) => Promise<unknown>) {
    this.remote?.then(action).catch(ignore)
  }

  private async prepare(remote: Remote) {
    const follow = ({ url }: { url: string }) => {
      const target = this.options.redirect(url)
      if (target) void this.load(target)
    }
    remote.page.on('Page.windowOpen', follow)
    closeOtherWindows(remote, follow)
    await Promise.all([
      remote.page.send('Page.enable'),
      controlRequests(remote, {
        ...this.browser,
        origin: this.options.origin,
        redirect: address => address === this.address ? address : this.options.redirect(address),
        onCall: (name, argument) => name === 'developerShortcut' ? this.browser.onDeveloperShortcut() : this.options.onCall(name, argument),
      }),
    ])
    return remote
  }

  private end() {
    if (!this.isReopening) process.exit()
    this.isReopening = false
    this.remote = undefined
    void runProgram(() => this.load(this.address))
  }
}

/** The browser opens windows of its own, from a link's menu or for a file that is dropped on the page. They would have neither web security nor the shell's rules. */
function closeOtherWindows({ browser, targetId }: Remote, onClosed: (window: Protocol.Target.TargetInfo) => void) {
  const known = new Set([targetId])
  const close = ({ targetInfo }: Protocol.Target.TargetCreatedEvent) => {
    if (targetInfo.type !== 'page' || targetInfo.openerId || known.has(targetInfo.targetId) || !/^(https?|file):/.test(targetInfo.url)) return
    known.add(targetInfo.targetId)
    browser.send('Target.closeTarget', targetInfo).catch(ignore)
    onClosed(targetInfo)
  }
  browser.on('Target.targetCreated', close).on('Target.targetInfoChanged', close)
}

type WindowState = Protocol.Browser.WindowState | undefined

async function changeState({ browser, targetId }: Remote, next: (state: WindowState) => WindowState) {
  const { windowId, bounds } = await browser.send('Browser.getWindowForTarget', { targetId })
  await browser.send('Browser.setWindowBounds', { windowId, bounds: { windowState: next(bounds.windowState) } })
}
