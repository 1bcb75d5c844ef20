import { once } from 'es-toolkit'
import { coins } from './coins'
import { exchanges } from './exchanges'
import { between, chance, seedOf } from './noise'
import { pairsByCoin } from './pairs'
import { neat } from './prices'
import { anchor, DAY } from './time'
import type { Coin } from './coins'
import type { Exchange } from './exchanges'

/** A coin that comes to an exchange. */
export interface Listing {
  coin: Coin
  exchange: Exchange
  /** Seconds: when trading starts. */
  time: number
  /** The first exchange that ever had the coin. */
  isFirst: boolean
}

function listingsOf(coin: Coin): Listing[] {
  const houses = [...new Set((pairsByCoin()[coin.code] ?? []).map(pair => pair.exchange))]
  if (coin.standing === 'unrecorded') return houses.map((exchange, place) => ({ coin, exchange, time: coin.since + place * 2 * DAY, isFirst: place === 0 }))
  return houses.filter(exchange => chance(coin.seed ^ exchange.seed, 50) < 0.02)
    .map(exchange => ({ coin, exchange, time: Math.floor(anchor - 90 * DAY * chance(exchange.seed, 51)), isFirst: false }))
}

const listings = once(() => coins().flatMap(listingsOf).sort((one, other) => other.time - one.time))

/** Listings until a time, the newest first. */
export function listingsUntil(time: number): Listing[] {
  return listings().filter(listing => listing.time <= time)
}

/** What a coin cost when it was first sold, in US dollars. */
export function issuePrice(coin: Coin): number {
  return neat(coin.basePrice * between(0.2, 1.4, coin.seed, 52))
}

/** The sale of a new coin on an exchange, before it is traded. */
export interface Sale {
  coin: Coin
  exchange: Exchange
  begins: number
  ends: number
  /** Coins on sale. */
  offered: number
}

export const sales = once((): Sale[] => coins().filter(coin => coin.standing === 'unrecorded' && isSold(coin)).flatMap((coin) => {
  const exchange = pairsByCoin()[coin.code]?.[0]?.exchange ?? exchanges()[0]
  if (!exchange) return []
  const ends = coin.since - DAY / 4
  return [{ coin, exchange, ends, begins: Math.floor(ends - DAY * between(1, 3, coin.seed, 54)), offered: Math.round(coin.totalSupply * between(0.02, 0.2, coin.seed, 55)) }]
}))

/** Whether a coin's first exchange sold it to its users. */
export function isSold(coin: Coin): boolean {
  return chance(seedOf(coin.code), 53) < 0.6
}
