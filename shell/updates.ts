import type { Host, UpdateFeed, UpdateListener, Updater } from './host'
import type { MainWindow } from './main-window'

/** The page shows that the program ends before it does. */
const INSTALL_DELAY = 1000

/** Looks for updates and installs them when the page asks, and tells the page of each step. */
export class Updates {
  private updater: Promise<Updater> | undefined
  private isDownloaded = false
  private isConfirmed = false

  constructor(private readonly host: Host, private readonly window: MainWindow, private readonly feed: UpdateFeed) {}

  async check() {
    this.window.log('执行自动更新检查')
    const updater = await (this.updater ??= this.host.createUpdater(this.feed, this.listener()))
    // the listener hears of a failure, too
    await updater.checkForUpdates().catch(() => {})
  }

  async download() {
    this.window.log('开始更新')
    await (await this.updater)?.downloadUpdate().catch(() => {})
  }

  /** The page asks for this as soon as all bytes are here; the package may still have to be checked. */
  confirm() {
    this.window.send('isUpdateNow', undefined)
    setTimeout(() => {
      this.isConfirmed = true
      void this.install()
    }, INSTALL_DELAY)
  }

  private async install() {
    if (this.isDownloaded && this.isConfirmed) (await this.updater)?.quitAndInstall()
  }

  private listener(): UpdateListener {
    const { window, host } = this
    return {
      failed: (error) => {
        window.log(JSON.stringify({ name: error.name, message: error.message }))
        window.send('updateError', undefined)
      },
      found: (update) => {
        this.isDownloaded = false
        this.isConfirmed = false
        window.log(JSON.stringify(update))
        window.log('更新可用')
        window.send('updateAvailable', { currentVersion: host.version, newVersion: update.version })
      },
      foundNone: () => window.log('现在使用的就是最新版本，不用更新'),
      progressed: (progress) => {
        window.log(JSON.stringify(progress))
        window.send('downloadProgress', progress)
      },
      downloaded: () => {
        this.isDownloaded = true
        window.send('downloaded', undefined)
        window.log('开始安装更新')
        void this.install()
      },
    }
  }
}
