import { sum, sumBy } from 'es-toolkit'
import { hasOptions } from './coin-facts'
import { coins } from './coins'
import { contractsAt, countedPairsAt, optionHouses, spotPairsAt } from './exchange-facts'
import { exchanges } from './exchanges'
import { turnover } from './futures'
import { between } from './noise'
import { optionsAt } from './options'
import { change } from './prices'
import { DAY } from './time'
import type { Exchange } from './exchanges'

export interface ExchangeQuote extends Exchange {
  /** What changed hands in 24 hours, in US dollars, in all kinds of trading. */
  volume: number
  change: number
  pairCount: number
  /** What it holds for its users, in US dollars. */
  assets: number
}

const minuteOf = (time: number) => Math.floor(time / 60) * 60

/** What changed hands at an exchange in the 24 hours before a minute, by the kind of trading. */
export function volumesOf(exchange: Exchange, moment: number) {
  const time = minuteOf(moment)
  const options = optionHouses.includes(exchange.code) ? coins().filter(hasOptions).flatMap(coin => optionsAt(coin, time)) : []
  return {
    spot: turnover(spotPairsAt(exchange), time), futures: turnover(contractsAt(exchange), time),
    options: sumBy(options.filter(option => option.exchange.code === exchange.code), ({ volume }) => volume),
  }
}

const volumeOf = (exchange: Exchange, time: number) => sum(Object.values(volumesOf(exchange, time)))

let latest: { time: number, quotes: ExchangeQuote[] } | undefined

/** All exchanges as they stand in a minute, the busiest first. */
export function exchangesAt(time: number): ExchangeQuote[] {
  const minute = minuteOf(time)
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
