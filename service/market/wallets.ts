import { once } from 'es-toolkit'
import { coins } from './coins'
import { between, chance, pick, seedOf } from './noise'
import type { Coin } from './coins'

export interface Wallet {
  id: number
  name: string
  /** Chinese name; some have none. */
  nameZh: string
  /** File of its logo under `logo/2/`. */
  logo: string
  seed: number
  /** Where it runs, of "Android", "iOS", "Hardware", "Web" and "PC". */
  platforms: string[]
  /** 0 unknown, 1 full node, 2 light, 3 centralised. */
  kind: number
  /** -1 unknown, 0 with a third party, 1 with the user. */
  keyStorage: number
  /** -1 unknown, 0 closed, 1 partly open, 2 open. */
  openness: number
  hasMultiSignature: boolean
  /** 1 trading, 2 wealth management, 3 DApps. */
  services: number[]
  /** Up to 10; 0 where nobody has rated it. */
  score: number
  followers: number
}

const openings = [['Amber', '琥珀'], ['Cedar', '雪松'], ['Heron', '苍鹭'], ['Lotus', '莲花'], ['Quill', '羽笔'], ['Tide', '潮汐'], ['Wren', '鹪鹩'], ['Flint', '燧石']] as const
const endings = [[' Wallet', '钱包'], ['Vault', '金库'], ['Purse', ''], ['Key', '密钥'], ['Pocket', '口袋']] as const

function walletOf(id: number, name: string, nameZh: string): Wallet {
  const seed = seedOf(name)
  const kind = pick([2, 2, 2, 1, 3, 3, 0], seed, 1)
  const apps = ['Android', 'iOS', 'Web', 'PC'].filter((_, at) => chance(seed, 10 + at) < (at < 2 ? 0.85 : 0.4))
  return {
    id, name, nameZh, seed, kind,
    logo: `${name.toLowerCase().replace(' ', '-')}.svg`,
    platforms: name.endsWith('Key') || !apps.length ? ['Hardware', ...apps.slice(0, 1)] : apps,
    keyStorage: kind === 0 ? -1 : kind === 3 ? 0 : 1,
    openness: pick([-1, 0, 1, 2, 2], seed, 2),
    hasMultiSignature: chance(seed, 3) < 0.4,
    services: [1, 2, 3].filter(service => chance(seed, 20 + service) < 0.45),
    score: chance(seed, 4) < 0.08 ? 0 : Number(between(5, 9.8, seed, 5).toFixed(1)),
    followers: Math.round(10 ** between(1, 4.4, seed, 6)),
  }
}

/** Every wallet, the best first. */
export const wallets = once((): Wallet[] => openings
  .flatMap(([opening, openingZh]) => endings.map(([ending, endingZh]) => [opening + ending, endingZh && openingZh + endingZh] as const))
  .map(([name, nameZh], at) => walletOf(101 + at, name, nameZh))
  .sort((one, other) => other.score - one.score))

/** The wallets that keep a coin, the best first: most keep the large ones, none those that nobody has examined. */
export function walletsOf(coin: Coin): Wallet[] {
  if (coin.standing === 'unrecorded') return []
  const share = 0.9 / (1 + coins().findIndex(({ code }) => code === coin.code) / 15)
  return wallets().filter(wallet => chance(wallet.seed, coin.seed) < share)
}
