import { sumBy } from 'es-toolkit'
import { valueAt } from './coin-past'
import { quotesAt } from './coin-quotes'
import { wander } from './noise'
import { volumeAt } from './prices'

const measures = { value: valueAt, volume: volumeAt }
export type Measure = keyof typeof measures

/** The past of the ten largest coins, and of the whole market. The small coins follow the large ones loosely: adding them up for every day takes seconds. */
export function totalsOf(measure: Measure, now: number) {
  const quotes = quotesAt(now)
  const largest = quotes.toSorted((one, other) => other[measure] - one[measure]).slice(0, 10)
  const ofCoin = measures[measure]
  const ofLargest = (time: number) => sumBy(largest, coin => coin.since <= time ? ofCoin(coin, time) : 0)
  const rest = sumBy(quotes, quote => quote[measure]) / ofLargest(now) - 1
  const ofAll = (time: number) => Math.round(ofLargest(time) * (1 + rest * Math.exp(0.5 * (wander(12, time) - wander(12, now)))))
  return { largest, ofCoin, ofAll }
}
