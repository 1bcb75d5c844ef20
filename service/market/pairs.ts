import { groupBy, memoize, once, range, sumBy } from 'es-toolkit'
import { coins, findCoin } from './coins'
import { perDollar, tetherInYuan } from './currencies'
import { exchanges, findExchange } from './exchanges'
import { between, chance, seedOf, swell, tidal } from './noise'
import { neat, priceAt, tradedBetween } from './prices'
import { anchor, DAY, midnight } from './time'
import type { Coin } from './coins'
import type { Exchange } from './exchanges'

/** What only bitcoin is priced in, here and there: how much of it one US dollar buys. */
const rareMarkets = {
  USDC: 1, EUR: perDollar.eur, KRW: perDollar.krw, QC: tetherInYuan, JPY: perDollar.jpy, DAI: 1, CNYT: tetherInYuan, GBP: perDollar.gbp, BITCNY: tetherInYuan,
  TUSD: 1, FDUSD: 1,
}
type RareMarket = keyof typeof rareMarkets
const isRare = (market: string): market is RareMarket => market in rareMarkets

/** Coins that others are priced in, though their own price moves. */
const quotingCoins = { BTC: 'bitcoin', BNB: 'binance-coin' }
const quotes = (market: string): market is keyof typeof quotingCoins => market in quotingCoins

/** A market of one exchange: a spot pair, a futures contract, or a leveraged fund. */
export interface Pair {
  /** `binance_btc_usdt`, with a contract `okex_btc_swap_usdt`. */
  id: string
  coin: Coin
  exchange: Exchange
  /** What it is priced in. */
  market: 'USDT' | 'USD' | keyof typeof quotingCoins | RareMarket
  contract: '' | 'swap' | 'cw' | 'nw' | 'cq' | 'nq'
  /** Its usual turnover, as a part of the coin's on all spot markets. Those of the spot pairs add up to 1. */
  share: number
  /** How many times a fund follows the coin's moves; below 0 it goes against them. */
  leverage?: number
}

function makePair(exchange: Exchange, coin: Coin, market: Pair['market'], share: number, contract: Pair['contract'] = ''): Pair {
  const id = [exchange.code, coin.symbol, contract, market].filter(Boolean).join('_').toLowerCase()
  return { id, coin, exchange, market, contract, share }
}

const bySymbol = once(() => groupBy(coins(), coin => coin.symbol))

/** Of coins that share a symbol, an exchange trades one. */
function tradedAs(symbol: string, exchange: Exchange): Coin | undefined {
  const namesakes = bySymbol()[symbol] ?? []
  return namesakes[Math.floor(chance(exchange.seed, 36) * namesakes.length)]
}

/** Large coins are listed nearly everywhere, and large exchanges list nearly everything. */
function listingChance(coin: Coin, place: number, exchange: Exchange): number {
  if (exchange.standing === 'stopped') return 0
  const size = coin.standing === 'ranked' ? 1.1 / (1 + place / 14) : 0.03
  return size * (0.6 + exchange.weight / 12)
}

function marketsOf(coin: Coin, exchange: Exchange): Pair['market'][] {
  if (coin.code === 'tether') return ['USD']
  if (coin.code === 'bitcoin') {
    const rare = Object.keys(rareMarkets).filter(isRare).filter((_, at) => chance(exchange.seed, 60 + at) < 0.06)
    return exchange.weight > 3 ? ['USDT', 'USD', ...rare] : ['USDT', ...rare]
  }
  const markets: Pair['market'][] = ['USDT']
  if (chance(coin.seed ^ exchange.seed, 31) < 0.35) markets.push('BTC')
  if (exchange.code === 'binance' && coin.code !== quotingCoins.BNB && chance(coin.seed, 37) < 0.2) markets.push('BNB')
  return markets
}

const marketWeight = (market: Pair['market']) => isRare(market) ? 0.08 : { USDT: 1, USD: 0.3, BTC: 0.12, BNB: 0.02 }[market]

/** Small coins that no exchange trades any more. */
const delisted = ['bitcloud', 'huntercoin', 'maza']

/** The exchange that trades nothing but contracts and funds. */
const WITHOUT_SPOT = 'bitmex'

function spotPairs(coin: Coin, place: number): Pair[] {
  if (delisted.includes(coin.code)) return []
  const houses = exchanges().filter(exchange => exchange.code !== WITHOUT_SPOT && tradedAs(coin.symbol, exchange) === coin)
  const drawn = exchanges()[Math.floor(chance(coin.seed, 30) * 20)]
  const home = houses.find(exchange => exchange === drawn) ?? houses[0]
  const listed = houses.filter(exchange => exchange === home || chance(coin.seed ^ exchange.seed, 32) < listingChance(coin, place, exchange))
  const pairs = listed.flatMap(exchange => marketsOf(coin, exchange).map(market =>
    makePair(exchange, coin, market, exchange.weight * marketWeight(market) * between(0.5, 1.5, coin.seed ^ exchange.seed, 33))))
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
  const traded = coins().slice(0, 60 - 8 * house).flatMap(({ symbol }) => tradedAs(symbol, exchange) ?? [])
  return traded.filter(coin => coin.swing === 1).flatMap((coin, place) => {
    const share = between(0.1, 0.5, coin.seed, 40 + house) * Math.min(1, exchange.weight / 50)
    const dates = place < 8 && (house === 1 || house === 2) ? dated : []
    return [
      makePair(exchange, coin, 'USDT', share, 'swap'),
      ...dates.map((contract, at) => makePair(exchange, coin, 'USD', share / (4 + at), contract)),
    ]
  })
}))

/** What is traded in a pair: BTC, or a fund such as BTC3L. */
export const symbolOf = ({ coin, leverage }: Pick<Pair, 'coin' | 'leverage'>) =>
  leverage ? `${coin.symbol}${Math.abs(leverage)}${leverage > 0 ? 'L' : 'S'}` : coin.symbol

/** Every leveraged fund: a few exchanges have them on the first coins, many on bitcoin. */
export const funds = once((): Pair[] => coins().slice(0, 30).filter(coin => coin.swing === 1).flatMap(coin =>
  exchanges().slice(0, coin.code === 'bitcoin' ? 18 : 3).flatMap(exchange => [2, -2, 3, -3, 5, -5].map((leverage) => {
    const id = `${exchange.code}_${symbolOf({ coin, leverage })}_usdt`.toLowerCase()
    return { ...makePair(exchange, coin, 'USDT', exchange.weight * between(1e-6, 2e-5, seedOf(id), 34)), id, leverage }
  }))))

const byId = once(() => new Map([...contracts(), ...funds(), ...pairs()].map(pair => [pair.id, pair])))

export function findPair(id: string): Pair | undefined {
  return byId().get(id.toLowerCase())
}

/** Price of a pair in US dollars: near the coin's, never quite the same. */
export function pairPriceAt(pair: Pair, time: number): number {
  if (pair.leverage) return neat(between(0.5, 20, seedOf(pair.id), 35) * (priceAt(pair.coin, time) / pair.coin.basePrice) ** pair.leverage)
  return neat(priceAt(pair.coin, time) * (1 + 0.001 * pair.coin.swing * swell(seedOf(pair.id), time / 300)))
}

/** Price of a pair in what it is priced in. */
export function ownPriceAt(pair: Pair, time: number): number {
  const price = pairPriceAt(pair, time)
  if (isRare(pair.market)) return neat(price * rareMarkets[pair.market])
  const quote = quotes(pair.market) && findCoin(quotingCoins[pair.market])
  return quote ? neat(price / priceAt(quote, time)) : price
}

/** Traders drift between the exchanges, so on any day some grow while others shrink. */
const drifted = ({ share, exchange }: Pair, day: number) => share * (1 + 0.3 * swell(exchange.seed + 7, day / DAY / 1.5))

/** Coin by coin, since a history asks for many days of few coins. */
const driftedSums = memoize((day: number) => memoize((code: string) => sumBy(pairsByCoin()[code] ?? [], pair => drifted(pair, day))))

/** A fund trades its own parts: so many for one of its coins. */
const partsOf = memoize((pair: Pair) => pair.leverage ? priceAt(pair.coin, anchor) / pairPriceAt(pair, anchor) : 1)

/** Each market has short tides of its own. */
const TIDES = [[3, 0.3], [50, 0.28]] as const

/** Coins that change hands in a pair between two times. Those of a coin's spot pairs add up to what it is traded at all. */
export function coinsBetween(pair: Pair, from: number, to: number): number {
  const clock = (time: number) => tidal(seedOf(pair.id), time, TIDES)
  const [start, end] = [clock(from), clock(to)]
  return partsOf(pair) * sumBy(range(midnight(start, 0), end, DAY), (day) => {
    const share = drifted(pair, day) / (driftedSums(day)(pair.coin.code) || 1)
    return share * tradedBetween(pair.coin, Math.max(start, day), Math.min(end, day + DAY))
  })
}

/** Coins that changed hands in a pair in the 24 hours before a time. */
export const amountAt = (pair: Pair, time: number) => time < pair.coin.since ? 0 : coinsBetween(pair, time - DAY, time)

/** The same in US dollars. */
export const pairVolumeAt = (pair: Pair, time: number) =>
  Math.round(amountAt(pair, time) * (pair.leverage ? pairPriceAt(pair, time) : priceAt(pair.coin, time)))

/** A pair's share of what its coin was traded in those hours. */
export const shareAt = (pair: Pair, time: number) => amountAt(pair, time) / partsOf(pair) / (tradedBetween(pair.coin, time - DAY, time) || 1)
