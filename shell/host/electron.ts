import { join, normalize, resolve } from 'node:path'
import { fileURLToPath, pathToFileURL } from 'node:url'
import { app, globalShortcut, Menu, net, protocol, safeStorage, session, shell } from 'electron'
import type { ProxySettings } from '../bridge'
import type { Host, MenuItem, UpdateFeed, UpdateListener, Updater, WindowOptions } from '../host'
import { ElectronProxy } from './electron-proxy'
import { ElectronWindow } from './electron-window'
import { handOver, takeOver } from './handover'

const bundle = fileURLToPath(new URL('../renderer', import.meta.url))

/** All that the client uses: it copies texts, and shows itself in full screen. */
const permissions = ['clipboard-sanitized-write', 'fullscreen']

/** Without a word on it, Electron grants whatever the page asks for, and what outside frames in it do. */
function limitPermissions() {
  session.defaultSession.setPermissionRequestHandler((_contents, permission, answer) => answer(permissions.includes(permission)))
  session.defaultSession.setPermissionCheckHandler((_contents, permission) => permissions.includes(permission))
}

/** What is started from the sources keeps apart from the installed client, and from other work trees. */
function ownFolder() {
  if (!app.isPackaged) app.setPath('userData', resolve(process.env.PROFILE || '.profile', 'electron'))
  return app.getPath('userData')
}

/** Runs the client on Electron, as users have it. To be made before Electron is ready. */
export class ElectronHost implements Host {
  readonly name = app.name
  readonly version = app.getVersion()
  readonly folder = ownFolder()

  private readonly proxy = new ElectronProxy()

  constructor() {
    protocol.registerSchemesAsPrivileged([{ scheme: 'app', privileges: { secure: true, standard: true } }])
    if (app.isPackaged) app.setAsDefaultProtocolClient('marlitovex')
  }

  async takeInstanceLock(onSecondLaunch: () => void) {
    app.on('second-instance', onSecondLaunch)
    // macOS starts no second program for an address of ours
    app.on('open-url', onSecondLaunch)
    await takeOver()
    return app.requestSingleInstanceLock()
  }

  async openWindow(options: WindowOptions) {
    await app.whenReady()
    limitPermissions()
    protocol.handle('app', ({ url }) => {
      const path = normalize(decodeURIComponent(new URL(url).pathname))
      return net.fetch(pathToFileURL(join(bundle, path)).href)
    })
    return new ElectronWindow(options)
  }

  /** The preload script stands in every document of the window. */
  async prepareDocument(html: string) {
    return html
  }

  onDeveloperShortcut(listener: () => void) {
    globalShortcut.register('CommandOrControl+Shift+L', listener)
  }

  setRequestOrigin(origin: string) {
    session.defaultSession.webRequest.onBeforeSendHeaders(({ requestHeaders }, sendOn) => {
      sendOn({ requestHeaders: { ...requestHeaders, Origin: origin } })
    })
  }

  setProxy(proxy?: ProxySettings) {
    return this.proxy.set(proxy)
  }

  setMenu(menu: MenuItem[]) {
    Menu.setApplicationMenu(Menu.buildFromTemplate(menu))
  }

  openAddress(address: string) {
    void shell.openExternal(address)
  }

  protect(text: string) {
    return safeStorage.isEncryptionAvailable() ? safeStorage.encryptString(text).toString('base64') : undefined
  }

  reveal(secret: string) {
    try {
      return safeStorage.decryptString(Buffer.from(secret, 'base64'))
    } catch {
      // written by another user, or before the system's keys changed
      return undefined
    }
  }

  async createUpdater(feed: UpdateFeed, listener: UpdateListener): Promise<Updater> {
    if (feed.isStandIn || !app.isPackaged) {
      const { FeedUpdater } = await import('./feed-updater')
      const fetch = (address: string) => net.fetch(address, { cache: 'no-store' })
      return new FeedUpdater(feed.address, this.version, listener, fetch, () => this.restart())
    }
    const { default: { autoUpdater } } = await import('electron-updater')
    autoUpdater.on('error', listener.failed)
    autoUpdater.on('update-available', listener.found)
    autoUpdater.on('update-not-available', listener.foundNone)
    autoUpdater.on('download-progress', listener.progressed)
    autoUpdater.on('update-downloaded', listener.downloaded)
    // an update that the user has put off waits for the next question
    autoUpdater.autoInstallOnAppQuit = false
    autoUpdater.setFeedURL({ provider: 'generic', url: feed.address })
    await this.proxy.cover(autoUpdater)
    return {
      checkForUpdates: () => autoUpdater.checkForUpdates(),
      downloadUpdate: () => autoUpdater.downloadUpdate(),
      quitAndInstall() {
        handOver()
        autoUpdater.quitAndInstall()
      },
    }
  }

  quit() {
    app.quit()
  }

  private restart() {
    // the files of a running AppImage go with it
    app.relaunch(process.env.APPIMAGE ? { execPath: process.env.APPIMAGE } : {})
    app.quit()
  }
}
