// Writes the licences of the packages that a release holds into one file: most of them ask for that.
import { existsSync, readdirSync, readFileSync, writeFileSync } from 'node:fs'
import { relative } from 'node:path'
import { stampOf } from './prepare.mjs'

/** What `electron-builder.yml` packs. */
const FILE = 'dist/LICENSES.txt'

/** The folders of the packages that these files lie in. */
export const packagesOf = (/** @type {string[]} */ files) =>
  [...new Set(files.flatMap(file => /^[^\0]*node_modules[\\/](@[^\\/]+[\\/])?[^\\/]+/.exec(file)?.[0] ?? []).map(folder => relative('', folder)))]

/**
 * A package's licence and notices, also those of what it has taken over itself.
 * @type {(folder: string, wanted?: RegExp) => string[]}
 */
const textsIn = (folder, wanted = /^(licen[cs]e|copying|notice)/i) =>
  readdirSync(folder, { withFileTypes: true }).filter(({ name }) => wanted.test(name)).flatMap((entry) => {
    const path = `${folder}/${entry.name}`
    return entry.isDirectory() ? textsIn(path, /./) : readFileSync(path, 'utf8').trim()
  })

/**
 * Whose work a package holds beside its own, where it doesn't say so itself.
 * @type {Record<string, string>}
 */
const inside = { 'vue-draggable-plus': 'It holds Sortable, Copyright (c) 2019 All contributors to Sortable, under the same terms.' }

function sectionOf(/** @type {string} */ folder) {
  const { name, version, license, author } = JSON.parse(readFileSync(`${folder}/package.json`, 'utf8'))
  const texts = textsIn(folder)
  // a few packages only name their licence
  if (texts.length === 0) texts.push(`Copyright ${author?.name ?? author}. Its licence reads as that of the other packages under ${license}.`)
  return [`${name} ${version}: ${license}`, ...texts, inside[name] ?? []].flat().join('\n\n')
}

/** Takes the packages of the last build of either kind. What has been uninstalled since goes with that build. */
export function writeLicences() {
  const stamps = [stampOf('programs'), stampOf('page')].filter(file => existsSync(file))
  /** @type {string[]} */
  const folders = stamps.flatMap(file => JSON.parse(readFileSync(file, 'utf8')).packages ?? []).filter(folder => existsSync(folder))
  const sections = [...new Set(folders.map(sectionOf))].sort()
  writeFileSync(FILE, ['This client holds the following packages.', ...sections].join(`\n\n${'-'.repeat(80)}\n\n`))
}
