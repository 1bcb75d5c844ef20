import { optionHouses } from './exchange-facts'
import { findExchange } from './exchanges'
import { between, seedOf } from './noise'
import { priceAt, volumeAt } from './prices'
import { anchor, dateText, DAY, HOUR } from './time'
import type { Coin } from './coins'

const daysAhead = [2, 9, 37, 128]
const strikes = [0.8, 0.9, 1, 1.1, 1.2]

/** The calls and puts on a coin; those near its price and near their end trade most. Amounts are in US dollars. */
export function optionsAt(coin: Coin, time: number) {
  return optionHouses.flatMap(code => findExchange(code) ?? []).flatMap(exchange => daysAhead.flatMap(days => strikes.flatMap(part => ['C', 'P'].map((side) => {
    const ends = anchor + days * DAY + 8 * HOUR
    const title = [coin.symbol, dateText(ends).replaceAll('-', '').slice(2), Number((coin.basePrice * part).toPrecision(2)), side].join('-')
    const seed = seedOf(exchange.code + title)
    const volume = Math.round(volumeAt(coin, time) * between(1e-4, 2e-3, seed, 1) / Math.sqrt(days) / (1 + 30 * Math.abs(part - 1)))
    return { exchange, title, ends, seed, volume, quantity: Number((volume / priceAt(coin, time)).toFixed(2)), open: Math.round(volume * between(2, 9, seed, 2)) }
  }))))
}
