// The trades of a pair, and the offers around the last one. Prices are in what the pair is priced in.
import { clamp, memoize, range } from 'es-toolkit'
import { between, chance, seedOf } from './noise'
import { coinsBetween, ownPriceAt, pairPriceAt, pairVolumeAt } from './pairs'
import { change, neat } from './prices'
import { anchor, DAY } from './time'
import type { Pair } from './pairs'

/** Seconds between two trades, and between two of those that may set a minute's high or low. */
export const BEAT = 2
export const MARK = 10

const magnitudeOf = (value: number) => Math.floor(Math.log10(value))

/** Six digits; of tiny prices as few as four. */
const decimalsAt = (price: number) => clamp(5 - magnitudeOf(price), 0, Math.max(7, 3 - magnitudeOf(price)))

export function onTick(price: number, decimals = decimalsAt(price)): number {
  return Number(price.toFixed(decimals))
}

/** What is paid at a time. On a small exchange that's a round price, though offers between two of them stand in its book. */
function paidAt(pair: Pair, time: number): number {
  const price = ownPriceAt(pair, time)
  return pair.exchange.weight < 3 ? Number(price.toPrecision(3)) : onTick(price)
}

/** What was paid last before each step from `from` to `to`, both ends included. Steps are whole marks. */
export const marks = (pair: Pair, from: number, to: number, step = MARK) => range(from, to + 1, step).map(time => paidAt(pair, time - BEAT))

export const lastBeat = (time: number) => Math.floor(time / BEAT) * BEAT

/** The price of the last trade. It stays between its minute's marks, so these alone tell a finished bar's high and low. */
export function lastPrice(pair: Pair, time: number): number {
  const minute = Math.floor(time / 60) * 60
  const bounds = marks(pair, minute, minute + 60)
  return clamp(paidAt(pair, lastBeat(time)), Math.min(...bounds), Math.max(...bounds))
}

/** The same in US dollars. */
export function lastInDollars(pair: Pair, time: number): number {
  return neat(lastPrice(pair, time) * pairPriceAt(pair, time) / ownPriceAt(pair, time))
}

/** How a pair has changed since the minute of an earlier time: what was paid last before that minute opens its candle. */
export const changeSince = (pair: Pair, since: number, time: number) => change(paidAt(pair, Math.floor(since / 60) * 60 - BEAT), lastPrice(pair, time))

/** Coins that change hands in a usual second. */
const paceOf = memoize((pair: Pair) => Math.max(1000, pairVolumeAt(pair, anchor)) / DAY / pairPriceAt(pair, anchor))

/** Spot pairs, and the one house's contracts in tethers, are counted in coins. */
export const countsContracts = (pair: Pair) => pair.contract !== '' && !(pair.exchange.code === 'binance' && pair.market === 'USDT')

/** Coins in whole lots. */
export function inLots(pair: Pair, coins: number): number {
  const decimals = clamp(3 - magnitudeOf(paceOf(pair)), 0, 8)
  return Math.max(Number(coins.toFixed(decimals)), Number(`1e-${decimals}`))
}

/** Coins as the pair counts them; a contract is worth some ten dollars. */
export const counted = (pair: Pair, coins: number) =>
  countsContracts(pair) ? Math.max(1, Math.round(coins / 10 ** magnitudeOf(30 / pair.coin.basePrice))) : inLots(pair, coins)

/** Time in seconds, price, side (0 is a buy) and the amount, as coins and as the pair counts it. */
type Trade = [time: number, price: number, side: 0 | 1, coins: number, counted: number]

function tradeAt(pair: Pair, time: number): Trade {
  const price = lastPrice(pair, time)
  const moved = price - lastPrice(pair, time - BEAT)
  const isBuy = chance(seedOf(pair.id), time) < 0.5 + 0.3 * Math.sign(moved)
  const coins = coinsBetween(pair, time, time + BEAT)
  return [time, price, isBuy ? 0 : 1, inLots(pair, coins), counted(pair, coins)]
}

/** The trades after one time and up to another, the oldest first. */
export const tradesBetween = (pair: Pair, after: number, time: number) =>
  range(lastBeat(after) + BEAT, lastBeat(time) + 1, BEAT).map(beat => tradeAt(pair, beat))

type Level = [price: number, amount: number]

/** The best offers of a pair, the nearest first. The last trade took from one of the two best. */
export function orderBook(pair: Pair, time: number, depth: number): { sells: Level[], buys: Level[] } {
  const [, price, lastSide] = tradeAt(pair, lastBeat(time))
  const decimals = decimalsAt(price)
  const tick = 10 ** -decimals
  const widestGap = Math.max(2, price / tick / 20000)

  function side(direction: number, isTaken: boolean) {
    const seed = seedOf(pair.id) + 1000 * direction
    let ticks = isTaken ? 0 : 1
    return range(depth).map((level): Level => {
      // an offer stands for some seconds
      const luck = seed + Math.floor((time + level) / 5)
      const offered = onTick(price + direction * ticks * tick, decimals)
      ticks += Math.ceil(between(0.01, widestGap, luck, level))
      return [offered, counted(pair, paceOf(pair) * (0.2 + (8 + level / 4) * chance(luck, level + 500) ** 3))]
    })
  }
  return { sells: side(1, lastSide === 0), buys: side(-1, lastSide === 1) }
}
