import { createHash } from 'node:crypto'
import { once } from 'es-toolkit'
import { chance } from './market/noise'

const FOLDER = 'zvk-pc-app/prod/'
const VERSION = '1.0.2'

const notes = `1、首页行情支持卡片视图，可全屏查看
2、节点切换新增手动测速
3、优化大量价格同时变动时的流畅度
4、修复部分币种图标不显示的问题
`

/** What an update downloads: nothing that could be installed, only bytes to fetch and to check. */
const installer = once(() => Buffer.from(Array.from({ length: 1 << 20 }, (_, place) => Math.floor(256 * chance(7, place)))))

const versionFile = once(() => {
  const sha512 = createHash('sha512').update(installer()).digest('base64')
  const name = `Marlitovex-${VERSION}.zip`
  return `version: ${VERSION}
files:
  - url: ${name}
    sha512: ${sha512}
    size: ${installer().length}
path: ${name}
sha512: ${sha512}
releaseDate: '2026-12-01T08:00:00.000Z'
`
})

/** A file of the update feed by its path under `static/`. */
export function feedFile(path: string): string | Buffer | undefined {
  if (!path.startsWith(FOLDER)) return undefined
  const name = path.slice(FOLDER.length)
  if (/^latest(-mac|-linux)?\.yml$/.test(name)) return versionFile()
  if (name === 'releaseNotes.txt') return notes
  return name === `Marlitovex-${VERSION}.zip` ? installer() : undefined
}
