import type Conf from 'conf'
import type { Host } from './host'

interface Contents {
  /** The service's domain configuration, as the page sent it last. */
  config?: unknown
  /** Encrypted by the host. */
  proxyPassword?: string
}

/** The shell's small file of what outlives a run. */
export class SettingsFile {
  private store: Promise<Conf<Contents>> | undefined
  /** Where the system can't protect it, the password lives as long as the program. */
  private password: string | undefined

  constructor(private readonly host: Host) {}

  async setConfig(config: unknown) {
    (await this.open()).set({ config })
  }

  async saveProxyPassword(password: string) {
    this.password = password
    const store = await this.open()
    const proxyPassword = password && this.host.protect(password)
    if (proxyPassword) store.set({ proxyPassword })
    else store.delete('proxyPassword')
  }

  async readProxyPassword() {
    if (this.password !== undefined) return this.password
    const secret = await this.open().then(store => store.get('proxyPassword'), () => undefined)
    return (secret && this.host.reveal(secret)) ?? ''
  }

  private open() {
    return this.store ??= import('conf').then(({ default: Conf }) =>
      new Conf<Contents>({ cwd: this.host.folder, configName: 'settings', clearInvalidConfig: true }))
  }
}
