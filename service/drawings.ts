import { readFile } from 'node:fs/promises'
import { basename, dirname, join } from 'node:path'
import { fileURLToPath } from 'node:url'
import { toString as qrCode } from 'qrcode'
import { settings } from '../settings'
import { flag } from './flags'
import { guidePicture } from './guide-pictures'
import { installStep } from './install-steps'
import { findCoin } from './market/coins'
import { exchanges } from './market/exchanges'
import { chance, pick, seedOf } from './market/noise'

const hues = [210, 162, 28, 340, 265, 190, 12, 48, 228, 300] as const

const escapeText = (text: string) => text.replace(/[<>&"]/g, sign => `&#${sign.charCodeAt(0)};`)

/** A disc in the colour of a name, with its first letter. */
function disc(name: string): string {
  const hue = pick(hues, seedOf(name), 1)
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 32 32"><circle cx="16" cy="16" r="16" fill="hsl(${hue} 62% 46%)"/>`
    + `<text x="16" y="22" text-anchor="middle" font-family="Roboto, Arial, sans-serif" font-size="17" font-weight="600" fill="#fff">${escapeText(name.slice(0, 1).toUpperCase())}</text></svg>`
}

function tile(name: string): string {
  return disc(name).replace('<circle cx="16" cy="16" r="16"', '<rect width="32" height="32" rx="8"')
}

/** A quiet landscape of waves, as the picture of an article. */
function picture(name: string): string {
  const seed = seedOf(name)
  const hue = pick(hues, seed, 1)
  const waves = [0, 1, 2].map((layer) => {
    const height = (place: number) => Math.round(90 + layer * 34 + 46 * chance(seed + layer, place))
    return `<path fill="hsl(${hue} 60% ${58 - layer * 11}%)" d="M0 ${height(0)}Q70 ${height(1)} 140 ${height(2)}T280 ${height(3)}T400 ${height(4)}V225H0Z"/>`
  })
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 400 225" preserveAspectRatio="xMidYMid slice"><rect width="400" height="225" fill="hsl(${hue} 55% 82%)"/>`
    + `<circle cx="${60 + Math.round(280 * chance(seed, 9))}" cy="62" r="24" fill="#fff" fill-opacity=".75"/>${waves.join('')}</svg>`
}

/** An advertisement; only its middle is sure to be seen, since places differ in their proportions. */
function advertisement(name: string): string {
  const hue = pick(hues, seedOf(name), 1)
  // the strip across the page would blow the usual picture up until its word is cut
  const width = name.startsWith('top_exchange_link') ? 1600 : 600
  const left = 300 - width / 2
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${left} 0 ${width} 120" preserveAspectRatio="xMidYMid slice">`
    + `<rect x="${left}" width="${width}" height="120" fill="hsl(${hue} 58% 44%)"/>`
    + `<circle cx="90" cy="130" r="90" fill="#fff" fill-opacity=".12"/><circle cx="520" cy="-10" r="110" fill="#fff" fill-opacity=".12"/>`
    + `<text x="300" y="71" text-anchor="middle" font-family="Roboto, sans-serif" font-size="30" font-weight="600" fill="#fff">Marlitovex</text></svg>`
}

/** How a project is organised: a foundation above its departments. */
function organisation(): string {
  const box = (text: string, x: number, y: number) =>
    `<rect x="${x - 70}" y="${y}" width="140" height="40" rx="6" fill="hsl(210 62% 46%)"/><text x="${x}" y="${y + 25}" fill="#fff">${text}</text>`
  const departments = ['研发', '研究', '社区', '运营'].map((name, place) => `<path d="M450 50V80H${150 + 200 * place}v30" fill="none" stroke="#8d99a6"/>${box(name, 150 + 200 * place, 110)}`)
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 900 160" text-anchor="middle" font-family="sans-serif" font-size="14">${box('基金会', 450, 10)}${departments.join('')}</svg>`
}

/** Logos of well-known coins come from an installed icon set; where that is missing they are drawn like the others. */
async function coinLogo(file: string): Promise<string> {
  try {
    const icons = dirname(fileURLToPath(import.meta.resolve('cryptocurrency-icons/manifest.json')))
    return await readFile(join(icons, 'svg/color', file), 'utf8')
  } catch {
    return disc(file)
  }
}

/** Some logos are lost. Their address still answers, but not with a picture. */
const isLost = (file: string) => chance(seedOf(file), 2) < 0.03

/** The picture at a path under `static/`, or nothing. */
export async function drawing(path: string): Promise<string | undefined> {
  if (dirname(path) === 'images/exchange/web') return guidePicture(basename(path))
  if (dirname(path) === 'images/nationalflag') return flag(basename(path))
  if (dirname(path) === 'images/fund') return picture(basename(path))
  if (dirname(path) === 'app/setup') return installStep(basename(path))
  // the client knows some coins' logos by their codes
  const coin = findCoin(path.match(/^logo\/1\/([^/]+)\.png$/)?.[1] ?? '')
  if (coin) return coinLogo(coin.logo)
  const [, folder, file = ''] = path.match(/^(logo\/[12]|avatar|organisation|news|ad|qrcode)\/([^/]+\.svg)$/) ?? []
  const name = file.replace(/\.svg$/, '')
  if (folder?.startsWith('logo/') && isLost(file)) return 'This file has been removed.'
  if (folder === 'logo/1') return coinLogo(file)
  if (folder === 'logo/2') return tile(exchanges().find(exchange => exchange.logo === file)?.name ?? name)
  if (folder === 'avatar') return disc(name)
  if (folder === 'organisation') return organisation()
  if (folder === 'news') return picture(name)
  if (folder === 'qrcode') return qrCode(settings.presentation.officialSite + name, { type: 'svg', margin: 2 })
  if (folder === 'ad') return advertisement(name)
  return undefined
}
