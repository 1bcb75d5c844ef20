import { meanBy, once, range, sumBy } from 'es-toolkit'
import { findCoin } from './coins'
import { concepts } from './concepts'
import { between, chance, seedOf, tidal, wander } from './noise'
import { anchor, DAY, HOUR } from './time'
import type { Coin } from './coins'

const YEAR = 365 * DAY

/** The course of a sector. All its coins are asked for the same times, so these are remembered. */
function courseOf(sector: string): (time: number) => number {
  const seed = seedOf(sector)
  const known = new Map<number, number>()
  return (time) => {
    const height = known.get(time)
    if (height !== undefined) return height
    if (known.size > 10000) known.clear()
    const fresh = wander(seed, time)
    known.set(time, fresh)
    return fresh
  }
}

/** Code of a coin → the courses of its sectors. */
const courses = once(() => {
  const found = new Map<string, ReturnType<typeof courseOf>[]>()
  for (const { name, codes } of concepts()) {
    const course = courseOf(name)
    for (const code of codes) found.set(code, [...found.get(code) ?? [], course])
  }
  return found
})

/** Where a coin's sectors lead it: on any day some of them rise and others fall. */
function pull(coin: Coin, time: number): number {
  const own = courses().get(coin.code)
  return own ? meanBy(own, course => course(time)) : 0
}

/** Half a year ago bitcoin cost more than 100,000 dollars for some weeks. */
const peak = (coin: Coin, time: number) => coin.code === 'bitcoin' ? 0.9 / Math.cosh(((anchor - time) / DAY - 180) / 30) : 0

function logPrice(coin: Coin, time: number): number {
  if (coin.swing < 1) return coin.swing * wander(coin.priceSeed, time)
  const listedFor = Math.max(1, anchor - coin.since)
  const growth = between(-2, 12, coin.priceSeed, 10) * Math.min(1, listedFor / (10 * YEAR))
  const age = Math.max(0, anchor - time) / listedFor
  return 0.7 * wander(coin.priceSeed, time) + 1.2 * pull(coin, time) + peak(coin, time) - growth * age ** 2
}

/** What a wandered price is measured in, so that it meets the table at the anchor. */
const scales = new Map<Coin, number>()

/** Price of a coin in US dollars at any time since its first day (seconds). */
export function priceAt(coin: Coin, time: number): number {
  const original = coin.standsFor && findCoin(coin.standsFor)
  if (original) return priceAt(original, Math.max(time, coin.since))
  const scale = scales.get(coin) ?? coin.basePrice / Math.exp(logPrice(coin, anchor))
  scales.set(coin, scale)
  const price = scale * Math.exp(logPrice(coin, Math.max(time, coin.since)))
  return coin.isUnrounded ? price : neat(price)
}

/** An amount with the decimals that such an amount is quoted with. */
export function neat(amount: number): number {
  return Math.abs(amount) >= 1000 ? Math.round(amount * 100) / 100 : Number(amount.toPrecision(6))
}

/** The price at which a coin was sold at first; of some only a span is known. */
export const firstPrice = (price: number, seed: number) => price > 0.001 && chance(seed, 196) < 0.3 ? `${neat(0.8 * price)}-${neat(price)}` : neat(price)

/** A share in percent with two decimals. */
export function percent(share: number): number {
  return Math.round(share * 10000) / 100 || 0
}

export function change(from: number, to: number): number {
  return percent(to / from - 1)
}

/** The change of a coin's price, as the service tells it for that coin. */
export function coinChange(coin: Coin, from: number, to: number): number {
  return coin.isUnrounded ? Number((100 * (to / from - 1)).toFixed(8)) || 0 : change(from, to)
}

const TIDES = [[7 * 60, 0.25], [40 * 60, 0.2], [5 * HOUR, 0.2], [1.3 * DAY, 0.05], [9 * DAY, 0.1], [50 * DAY, 0.15]] as const

/** Coins that change hands on all exchanges between two times. They are read off a clock, so any span is the sum of its parts. */
export const tradedBetween = (coin: Coin, from: number, to: number) =>
  coin.supply * coin.usualTurnover / 100 / DAY * (tidal(coin.seed, to, TIDES) - tidal(coin.seed, from, TIDES))

/** What changed hands in the 24 hours before a time, in US dollars. */
export const volumeAt = (coin: Coin, time: number, price = priceAt(coin, time)) =>
  time < coin.since ? 0 : Math.round(price * tradedBetween(coin, time - DAY, time))

/** What changed hands in a number of days. */
export function volumeOver(coin: Coin, time: number, days: number): number {
  return sumBy(range(days), back => volumeAt(coin, time - back * DAY))
}
