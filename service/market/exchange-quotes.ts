import { sumBy } from 'es-toolkit'
import { countedPairsAt } from './exchange-facts'
import { exchanges } from './exchanges'
import { between } from './noise'
import { pairVolumeAt } from './pairs'
import { change } from './prices'
import { DAY } from './time'
import type { Exchange } from './exchanges'

export interface ExchangeQuote extends Exchange {
  /** What changed hands in 24 hours, in US dollars: the sum of its counted pairs. */
  volume: number
  change: number
  pairCount: number
  /** What it holds for its users, in US dollars. */
  assets: number
}

function volumeOf(exchange: Exchange, time: number): number {
  return sumBy(countedPairsAt(exchange), pair => pairVolumeAt(pair, time))
}

let latest: { time: number, quotes: ExchangeQuote[] } | undefined

/** All exchanges as they stand in a minute, the busiest first. */
export function exchangesAt(time: number): ExchangeQuote[] {
  const minute = Math.floor(time / 60) * 60
  if (latest?.time === minute) return latest.quotes
  const quotes = exchanges().map((exchange) => {
    const volume = volumeOf(exchange, minute)
    return {
      ...exchange, volume, change: volume && change(volumeOf(exchange, minute - DAY), volume),
      pairCount: countedPairsAt(exchange).length, assets: Math.round(volume * between(0.8, 6, exchange.seed, 20)),
    }
  }).sort((one, other) => other.volume - one.volume)
  latest = { time: minute, quotes }
  return quotes
}
