import { priceAt } from './prices'
import { dateText, DAY, HOUR, midnight } from './time'
import type { Quote } from './coin-quotes'
import type { Coin } from './coins'

interface Records {
  high: number
  low: number
  /** Days as `2021-11-10`, in Beijing. */
  highTime: string
  lowTime: string
}

type Moment = [price: number, time: number]

interface Extremes { highest: Moment, lowest: Moment }

/** Looks at one price every so often for those beyond the extremes found so far. */
function widen(found: Extremes, coin: Coin, from: number, until: number, step: number) {
  for (let time = Math.max(from, coin.since); time < until; time += step) {
    const price = priceAt(coin, time)
    if (price > found.highest[0]) found.highest = [price, time]
    if (price < found.lowest[0]) found.lowest = [price, time]
  }
}

/** Looks at each week of a coin's life, then closer around both extremes: a peak between two looks would be cut off flat. */
function search(coin: Coin, until: number): Extremes {
  // a coin that isn't traded yet has its first price already
  const start: Moment = [priceAt(coin, coin.since), Math.min(coin.since, until)]
  const found = { highest: start, lowest: start }
  widen(found, coin, coin.since, until, 7 * DAY)
  for (const [, time] of [found.highest, found.lowest]) widen(found, coin, time - 7 * DAY, Math.min(until, time + 7 * DAY), 6 * HOUR)
  return found
}

const known = new Map<string, Extremes>()

/** The highest and the lowest price that a coin ever had. */
export function recordsOf(quote: Quote, now: number): Records {
  const key = `${quote.code} ${midnight(now, 8)}`
  const extremes = known.get(key) ?? search(quote, now)
  known.set(key, extremes)
  const [high, highTime] = extremes.highest
  const [low, lowTime] = extremes.lowest
  return {
    high: Math.max(high, quote.high),
    low: Math.min(low, quote.low),
    highTime: dateText(high < quote.high ? now : highTime),
    lowTime: dateText(low > quote.low ? now : lowTime),
  }
}
