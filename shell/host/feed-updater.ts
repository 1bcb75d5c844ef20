import { createHash } from 'node:crypto'
import { parse } from 'yaml'
import type { UpdateListener, Updater } from '../host'

interface Update {
  version: string
  files: [{ url: string, sha512: string, size: number }]
}

function isUpdate(value: unknown): value is Update {
  if (typeof value !== 'object' || !value || !('version' in value && 'files' in value)) return false
  const [file] = Array.isArray(value.files) ? value.files : []
  return typeof value.version === 'string' && typeof file?.url === 'string' && typeof file.sha512 === 'string' && typeof file.size === 'number'
}

const isNewer = (version: string, than: string) => version.localeCompare(than, 'en', { numeric: true }) > 0

/** The updater that installs nothing: it downloads and checks the package as any other, but then only starts anew. */
export class FeedUpdater implements Updater {
  private found?: Update
  private downloading?: Promise<void>

  constructor(
    private readonly feed: string,
    private readonly version: string,
    private readonly listener: UpdateListener,
    /** The host's way to fetch, which takes the user's proxy. */
    private readonly fetch: (address: string) => Promise<Response>,
    readonly quitAndInstall: () => void,
  ) {}

  checkForUpdates() {
    return this.report(async () => {
      const file = `latest${process.platform === 'darwin' ? '-mac' : ''}.yml`
      const update: unknown = parse(await (await this.request(`${this.feed}/${file}`)).text())
      if (!isUpdate(update)) throw new Error(`${file} names no version and package`)
      if (!isNewer(update.version, this.version)) return this.listener.foundNone()
      this.found = update
      this.listener.found(update)
      await this.downloadUpdate()
    })
  }

  /** A download that is on its way isn't begun anew. */
  downloadUpdate() {
    return this.downloading ??= this.report(async () => {
      if (!this.found) throw new Error('No update has been found yet')
      await this.download(this.found)
      this.listener.downloaded()
    }).finally(() => this.downloading = undefined)
  }

  /** Whoever asked is told of a failure by the listener. */
  private async report(step: () => Promise<void>) {
    try {
      await step()
    } catch (error) {
      this.listener.failed(error instanceof Error ? error : new Error(String(error)))
    }
  }

  private async request(address: string) {
    const response = await this.fetch(address)
    if (!response.ok) throw new Error(`${address} answers ${response.status}`)
    return response
  }

  /** Nothing is installed, so nothing is kept. */
  private async download({ files: [{ url, sha512, size }] }: Update) {
    const response = await this.request(new URL(url, `${this.feed}/`).href)
    const hash = createHash('sha512')
    let transferred = 0
    for await (const chunk of response.body ?? []) {
      hash.update(chunk)
      transferred += chunk.length
      this.listener.progressed({ percent: transferred / size * 100 })
    }
    if (hash.digest('base64') !== sha512) throw new Error(`${url} is damaged: its checksum is not that of the feed`)
  }
}
