import { clamp, memoize, range } from 'es-toolkit'
import { coins } from './coins'
import { priceAt } from './prices'
import { recordsOf } from './records'
import { anchor, DAY, HOUR } from './time'
import type { Quote } from './coin-quotes'
import type { Coin } from './coins'

/** The value in circulation at a time: there were fewer coins in earlier years. */
export const valueAt = (coin: Coin, time: number, price = priceAt(coin, time)) =>
  Math.round(price * coin.supply * 0.93 ** (Math.max(0, anchor - time) / (365 * DAY)))

/** The codes of the coins that were ranked at a time, largest first. */
export const rankingAt = memoize((time: number) => coins().filter(coin => coin.standing === 'ranked' && coin.since <= time)
  .map(coin => ({ code: coin.code, value: valueAt(coin, time) })).sort((one, other) => other.value - one.value).map(({ code }) => code))

/** A coin's prices up to now, none of them beyond its records. */
export function pastOf(quote: Quote, now: number) {
  const records = recordsOf(quote, now)
  const price = (time: number) => clamp(priceAt(quote, Math.min(time, now)), records.low, records.high)

  /** Nothing for a time before the coin's first day, or one that is still to come. */
  function between(from: number, to: number) {
    if (to <= quote.since || from > now) return undefined
    // the same moments for every span, so that no day outdoes its week
    const prices = range(from, to + 1, 6 * HOUR).map(price)
    return { open: price(from), close: price(to), high: Math.max(...prices), low: Math.min(...prices) }
  }

  return { records, price, between }
}
