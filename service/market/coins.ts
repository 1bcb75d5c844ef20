import { once } from 'es-toolkit'
import { rankedCoins, recordedCoins } from './coin-table'
import { between, chance, pick, seedOf } from './noise'
import { anchor, DAY } from './time'
import type { CoinRow } from './coin-table'

export interface Coin {
  code: string
  symbol: string
  name: string
  /** Chinese name; many small coins have none. */
  nameZh: string
  /** File of its logo under `logo/1/`. */
  logo: string
  seed: number
  /** What decides its price: gold, for a coin that stands for it. */
  priceSeed: number
  /** Code of another coin that it stands for, and whose price it has. */
  standsFor?: string
  /** How strongly its price wanders: 1 for most. */
  swing: number
  /** Its price and changes come as a division left them, with all their decimals. */
  isUnrounded: boolean
  /** How the service keeps it: with a rank, without one, or not examined (high risk). */
  standing: 'ranked' | 'recorded' | 'unrecorded'
  isToken: boolean
  isMineable: boolean
  isForked: boolean
  /** US dollars at the midnight from which prices wander. */
  basePrice: number
  /** Coins in circulation, and all that exist. */
  supply: number
  totalSupply: number
  /** Share of the market value that changes hands on a usual day, in percent. */
  usualTurnover: number
  /** Seconds: when it was first traded. */
  since: number
}

const YEAR = 365.25 * 86400
const GENESIS = Date.UTC(2009, 0, 3) / 1000

function coinOf(row: CoinRow, standing: Coin['standing'], since: number): Coin {
  const [code, symbol, name, nameZh, basePrice, supplyInMillions, traits = '', turnover] = row
  const seed = seedOf(code)
  const supply = Number((supplyInMillions * 1e6 * between(0.995, 1.005, seed, 8)).toFixed(traits.includes('t') ? 6 : 0))
  return {
    code, symbol, name, nameZh, basePrice, supply, standing, seed, since,
    logo: `${symbol.toLowerCase()}.svg`,
    priceSeed: seedOf(traits.includes('g') ? 'gold' : code),
    standsFor: traits.includes('b') ? 'bitcoin' : undefined,
    swing: traits.includes('s') ? 0.01 : traits.includes('g') ? 0.25 : 1,
    isUnrounded: chance(seed, 9) < 0.15,
    isToken: traits.includes('t'),
    isMineable: traits.includes('m'),
    isForked: traits.includes('f'),
    totalSupply: Math.round(supply * between(1, 1.6, seed, 1)),
    usualTurnover: turnover ?? between(0.8, 9, seed, 2),
  }
}

/** Older coins stand higher: the first one began all, those behind it came five to fifteen years later. */
function launchOf(place: number, seed: number): number {
  return place ? Math.floor(GENESIS + YEAR * Math.min(15, 5 + place ** 0.35 + 2 * chance(seed, 3))) : GENESIS
}

function recordedRow(text: string): CoinRow {
  const [symbol = '', ...name] = text.split(' ')
  const seed = seedOf(symbol)
  const code = name.join('-').toLowerCase().replace(/[^a-z0-9-]/g, '')
  const price = 10 ** between(-4, 0, seed, 4)
  const traits = chance(seed, 5) < 0.6 ? 'm' : 't'
  return [code, symbol, name.join(' '), '', Number(price.toPrecision(4)), between(0.1, 2, seed, 6) / price, traits]
}

const openings = [['Nova', '新星'], ['Luma', '流光'], ['Orbi', '环宇'], ['Velo', '极速'], ['Tera', '太拉'], ['Myth', '神话'], ['Pixa', '像素'], ['Aero', '天行'],
  ['Kora', '珊瑚'], ['Zeno', '芝诺'], ['Mira', '奇境'], ['Sola', '独角'], ['Rune', '符文'], ['Haze', '薄雾'], ['Opal', '欧泊'], ['Fern', '蕨叶'], ['Glow', '微光'], ['Wave', '浪花']] as const
const endings = [['Chain', '链'], ['Swap', '兑换'], ['Verse', '宇宙'], ['Pay', '支付'], ['Fi', '金融'], ['Link', '互联'], ['Play', '游戏']] as const

/** New coins that will be traded in the days to come. */
const UPCOMING = 12

/** The newest coins, which nobody has examined: every opening with every ending. */
function unrecordedRows(): CoinRow[] {
  return openings.flatMap(([opening, openingZh]) => endings.map(([ending, endingZh]): CoinRow => {
    const name = opening + ending
    const seed = seedOf(name)
    const price = 10 ** between(-5, 0.5, seed, 4)
    const symbol = (opening.slice(0, 2) + ending.slice(0, 2)).toUpperCase()
    const traits = pick(['t', 't', 't', 'm', ''], seed, 5)
    return [name.toLowerCase(), symbol, name, openingZh + endingZh, Number(price.toPrecision(4)), between(0.05, 3, seed, 6) / price, traits]
  }))
}

/** Every coin of the market, in the order of the tables. */
export const coins = once((): Coin[] => {
  return [
    ...rankedCoins.map((row, place) => coinOf(row, 'ranked', launchOf(place, seedOf(row[0])))),
    ...recordedCoins.split(/[|\n]/).map((text, place) => coinOf(recordedRow(text), 'recorded', launchOf(40 + place, seedOf(text)))),
    ...unrecordedRows().map((row, place) => coinOf(row, 'unrecorded', anchor - Math.floor((place - UPCOMING) * DAY * between(0.2, 0.4, seedOf(row[0]), 7)))),
  ]
})

const byCode = once(() => new Map(coins().map(coin => [coin.code, coin])))

export function findCoin(code: string): Coin | undefined {
  return byCode().get(code)
}
