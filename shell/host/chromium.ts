import { spawn } from 'node:child_process'
import { mkdirSync } from 'node:fs'
import { join, resolve } from 'node:path'
import { productName, version } from '../../package.json'
import type { ProxySettings } from '../bridge'
import type { Host, UpdateFeed, UpdateListener, WindowOptions } from '../host'
import { PRELOAD_PATH } from '../page-server'
import { UserError } from '../user-error'
import { fetchInBrowser } from './chromium-fetch'
import { ChromiumWindow, type BrowserOptions } from './chromium-window'
import { ensureChromium } from './find-chromium'
import { takeInstanceLock } from './instance-lock'

/** How systems open an address in the user's browser; those without an entry have `xdg-open`. */
const openers: Partial<Record<NodeJS.Platform, string[]>> = {
  darwin: ['open'],
  win32: ['rundll32', 'url.dll,FileProtocolHandler'],
}

/** Without a display there is no window to see; the client runs all the same. */
export const isHeadless = Boolean(process.env.HEADLESS)
  || process.platform === 'linux' && !process.env.DISPLAY && !process.env.WAYLAND_DISPLAY

/** Runs the client in an installed Chromium: where Electron can't be had, and in tests. */
export class ChromiumHost implements Host {
  readonly name = productName
  readonly version = version
  readonly folder = resolve(process.env.PROFILE || '.profile')

  private window: ChromiumWindow | undefined
  private readonly browser: BrowserOptions = {
    program: ensureChromium(),
    profile: join(this.folder, 'browser'),
    isHeadless,
    requestOrigin: '',
    proxy: undefined,
    onDeveloperShortcut: () => {},
  }

  async takeInstanceLock(onSecondLaunch: () => void) {
    try {
      mkdirSync(this.folder, { recursive: true })
      return await takeInstanceLock(this.folder, onSecondLaunch)
    } catch (error) {
      throw new UserError(`The client can't keep its data in ${this.folder} (PROFILE names another folder): ${error}`)
    }
  }

  async openWindow(options: WindowOptions) {
    return this.window = new ChromiumWindow(this.browser, options)
  }

  /** The document itself asks for the preload script: one that the browser is told of while it already loads a page is lost at times. */
  async prepareDocument(html: string) {
    await this.window?.remote
    return html.replace('</title>', `</title><script src="${PRELOAD_PATH}"></script>`)
  }

  onDeveloperShortcut(listener: () => void) {
    this.browser.onDeveloperShortcut = listener
  }

  setRequestOrigin(origin: string) {
    this.browser.requestOrigin = origin
  }

  /** Chromium takes a proxy only when it starts. */
  async setProxy(proxy?: ProxySettings) {
    if (!proxy && !this.browser.proxy) return
    this.browser.proxy = proxy
    this.window?.reopen()
  }

  /** A browser has its own editing keys, and no menu in an application window. */
  setMenu() {}

  openAddress(address: string) {
    const [program = 'xdg-open', ...options] = openers[process.platform] ?? []
    spawn(program, [...options, address], { stdio: 'ignore', detached: true })
      .on('error', () => console.log(`Open ${address}`))
      .unref()
  }

  /** Not every system has a protected storage that a program can reach from here. */
  protect() {
    return undefined
  }

  reveal() {
    return undefined
  }

  async createUpdater(feed: UpdateFeed, listener: UpdateListener) {
    const { FeedUpdater } = await import('./feed-updater')
    const fetch = async (address: string) => {
      const remote = await this.window?.remote
      if (!remote) throw new Error('There is no browser to fetch with')
      return fetchInBrowser(remote, address)
    }
    return new FeedUpdater(feed.address, this.version, listener, fetch, () => this.window?.reopen('/'))
  }

  quit() {
    if (this.window) this.window.close()
    else process.exit()
  }
}
