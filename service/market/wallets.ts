import { memoize, once } from 'es-toolkit'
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
  /** Without the stand-in's own accounts. */
  followers: number
  /** Seconds: when it came out. */
  since: number
}

const openings = [
  ['Amber', '琥珀'], ['Cedar', '雪松'], ['Heron', '苍鹭'], ['Lotus', '莲花'], ['Quill', '羽笔'], ['Tide', '潮汐'], ['Wren', '鹪鹩'], ['Flint', '燧石'],
  ['Birch', '白桦'], ['Crane', '云鹤'], ['Dune', '沙丘'], ['Fern', '青蕨'], ['Gale', '疾风'], ['Hazel', '榛果'], ['Iris', '鸢尾'], ['Kelp', '海藻'],
  ['Lark', '云雀'], ['Moss', '青苔'], ['Otter', '水獭'], ['Plum', '青梅'], ['Reed', '芦苇'], ['Slate', '青石'], ['Thyme', '百里香'], ['Willow', '垂柳'],
] as const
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
    since: Math.round(between(Date.UTC(2014, 0), Date.UTC(2021, 0), seed, 7) / 1000),
  }
}

/** Every wallet, the best first. */
export const wallets = once((): Wallet[] => openings
  .flatMap(([opening, openingZh]) => endings.map(([ending, endingZh]) => [opening + ending, endingZh && openingZh + endingZh] as const))
  .map(([name, nameZh], at) => walletOf(101 + at, name, nameZh))
  .sort((one, other) => other.score - one.score))

export const findWallet = (id: string) => wallets().find(wallet => String(wallet.id) === id)

/** Most wallets keep the large coins, none those that nobody has examined. */
const keeps = (wallet: Wallet, coin: Coin, place: number) => coin.standing !== 'unrecorded' && chance(wallet.seed, coin.seed) < 0.9 / (1 + place / 15)

/** The wallets that keep a coin, the best first. */
export function walletsOf(coin: Coin): Wallet[] {
  const place = coins().findIndex(({ code }) => code === coin.code)
  return wallets().filter(wallet => keeps(wallet, coin, place))
}

/** The coins that a wallet keeps, the largest first. */
export const coinsOf = (wallet: Wallet): Coin[] => coins().filter((coin, place) => keeps(wallet, coin, place))

/** The ids of the accounts that follow a wallet, for as long as the stand-in runs. */
export const followersOf = memoize<(wallet: Wallet) => Set<number>>(() => new Set())

export const followerCount = (wallet: Wallet) => wallet.followers + followersOf(wallet).size

/** The wallets that an account follows, the best first. */
export const walletsFollowedBy = (account: { id: number }) => wallets().filter(wallet => followersOf(wallet).has(account.id))
