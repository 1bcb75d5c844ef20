import { groupBy, once, sumBy } from 'es-toolkit'
import { coins, findCoin } from './coins'
import { exchanges, findExchange } from './exchanges'
import { between, chance, seedOf, swell } from './noise'
import { neat, priceAt, volumeAt } from './prices'
import type { Coin } from './coins'
import type { Exchange } from './exchanges'

/** A market of one exchange: a spot pair, or a futures contract. */
export interface Pair {
  /** `binance_btc_usdt`, with a contract `okex_btc_swap_usdt`. */
  id: string
  coin: Coin
  exchange: Exchange
  /** What it is priced in. */
  market: 'USDT' | 'BTC' | 'USD'
  contract: '' | 'swap' | 'cw' | 'nw' | 'cq' | 'nq'
  /** Its turnover, as a part of the coin's on all spot markets. Those of the spot pairs add up to 1. */
  share: number
}

function makePair(exchange: Exchange, coin: Coin, market: Pair['market'], share: number, contract: Pair['contract'] = ''): Pair {
  const id = [exchange.code, coin.symbol, contract, market].filter(Boolean).join('_').toLowerCase()
  return { id, coin, exchange, market, contract, share }
}

/** Large coins are listed nearly everywhere, and large exchanges list nearly everything. */
function listingChance(coin: Coin, place: number, exchange: Exchange): number {
  const size = coin.standing === 'ranked' ? 1.1 / (1 + place / 14) : 0.03
  return size * (0.6 + exchange.weight / 12)
}

function marketsOf(coin: Coin, exchange: Exchange): Pair['market'][] {
  if (coin.code === 'tether') return ['USD']
  if (coin.code === 'bitcoin') return exchange.weight > 3 ? ['USDT', 'USD'] : ['USDT']
  return chance(coin.seed ^ exchange.seed, 31) < 0.35 ? ['USDT', 'BTC'] : ['USDT']
}

const marketWeights = { USDT: 1, USD: 0.3, BTC: 0.12 }

function spotPairs(coin: Coin, place: number): Pair[] {
  const home = Math.floor(chance(coin.seed, 30) * 20)
  const listed = exchanges().filter((exchange, at) => at === home || chance(coin.seed ^ exchange.seed, 32) < listingChance(coin, place, exchange))
  const pairs = listed.flatMap(exchange => marketsOf(coin, exchange).map(market =>
    makePair(exchange, coin, market, exchange.weight * marketWeights[market] * between(0.5, 1.5, coin.seed ^ exchange.seed, 33))))
  const all = sumBy(pairs, pair => pair.share)
  return pairs.map(pair => ({ ...pair, share: pair.share / all }))
}

/** Every spot pair of the market. */
export const pairs = once((): Pair[] => coins().flatMap(spotPairs))

export const pairsByCoin = once(() => groupBy(pairs(), pair => pair.coin.code))
export const pairsByExchange = once(() => groupBy(pairs(), pair => pair.exchange.code))

const contractHouses = ['binance', 'okex', 'huobipro', 'bitmex', 'bitbay', 'coinbay']
const dated = ['cw', 'nw', 'cq', 'nq'] as const

/** Every futures contract: all houses trade the first coins without an end, two of them also by week and quarter. */
export const contracts = once((): Pair[] => contractHouses.flatMap((code, house) => {
  const exchange = findExchange(code)
  if (!exchange) return []
  return coins().slice(0, 60 - 8 * house).filter(coin => coin.swing === 1).flatMap((coin, place) => {
    const share = between(0.1, 0.5, coin.seed, 40 + house) * Math.min(1, exchange.weight / 50)
    const dates = place < 8 && (house === 1 || house === 2) ? dated : []
    return [
      makePair(exchange, coin, 'USDT', share, 'swap'),
      ...dates.map((contract, at) => makePair(exchange, coin, 'USD', share / (4 + at), contract)),
    ]
  })
}))

const byId = once(() => new Map([...contracts(), ...pairs()].map(pair => [pair.id, pair])))

export function findPair(id: string): Pair | undefined {
  return byId().get(id.toLowerCase())
}

/** Price of a pair in US dollars: near the coin's, never quite the same. */
export function pairPriceAt(pair: Pair, time: number): number {
  return neat(priceAt(pair.coin, time) * (1 + 0.001 * pair.coin.swing * swell(seedOf(pair.id), time / 300)))
}

/** Price of a pair in what it is priced in. */
export function ownPriceAt(pair: Pair, time: number): number {
  const bitcoin = findCoin('bitcoin')
  const price = pairPriceAt(pair, time)
  return pair.market === 'BTC' && bitcoin ? neat(price / priceAt(bitcoin, time)) : price
}

export function pairVolumeAt(pair: Pair, time: number): number {
  return Math.round(volumeAt(pair.coin, time) * pair.share)
}
