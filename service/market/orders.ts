import { between, chance, seedOf } from './noise'
import { neat } from './prices'
import { ownPriceAt, pairVolumeAt } from './pairs'
import type { Pair } from './pairs'

type Level = [price: number, amount: number]

/** A usual amount of coins in one order or trade of a pair. */
function usualAmount(pair: Pair, time: number): number {
  return Math.max(1, pairVolumeAt(pair, time)) / 40000 / pair.coin.basePrice
}

/** The best offers of a pair, the nearest first; the book changes every second. */
export function orderBook(pair: Pair, time: number, depth: number): { sells: Level[], buys: Level[] } {
  const price = ownPriceAt(pair, time)
  const seed = seedOf(pair.id) + Math.floor(time)
  const usual = usualAmount(pair, time)
  const side = (direction: number) => Array.from({ length: depth }, (_, level): Level => {
    const away = (level + chance(seed + direction, level)) * 0.0001
    return [neat(price * (1 + direction * away)), neat(usual * between(0.1, 3 + level / 4, seed + direction, level + 500))]
  })
  return { sells: side(1), buys: side(-1) }
}

/** Time in seconds, price, side (0 is a buy) and the amount, as coins and as the contract counts it. */
export type Trade = [time: number, price: number, side: 0 | 1, amount: number, counted: number]

/** The last trades of a pair, the newest first: one every two seconds. */
export function trades(pair: Pair, time: number, count: number): Trade[] {
  const newest = Math.floor(time / 2) * 2
  const usual = usualAmount(pair, time)
  return Array.from({ length: count }, (_, back): Trade => {
    const at = newest - back * 2
    const amount = neat(usual * between(0.02, 2, seedOf(pair.id), at))
    return [at, ownPriceAt(pair, at), chance(seedOf(pair.id) + 1, at) < 0.5 ? 0 : 1, amount, amount]
  })
}
