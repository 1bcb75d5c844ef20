import { candleAt } from './market/candles'
import { findCoin } from './market/coins'
import { outsideAt } from './market/currencies'
import { orderBook, trades } from './market/orders'
import { findPair, ownPriceAt, pairPriceAt } from './market/pairs'
import { change, coinChange, neat, priceAt } from './market/prices'
import { DAY, midnight } from './market/time'
import type { Pair } from './market/pairs'

/** What a change is counted from, by the end of a ticker channel's name. */
const bases: Record<string, (time: number) => number> = {
  '': time => time - DAY,
  'utc8': time => midnight(time, 8),
  'utc0': time => midnight(time, 0),
}

const ofPair = (payload: (pair: Pair, time: number) => unknown) => (id: string, time: number) => {
  const pair = findPair(id)
  return pair && payload(pair, time)
}

/** Prefix of a channel → what is pushed on it for a key, at a time, counted from another time. */
const payloads: Record<string, (key: string, time: number, since: number) => unknown> = {
  // time, price in US dollars, price in bitcoins, change in percent
  'ticker': (code, time, since) => {
    const coin = findCoin(code)
    const bitcoin = findCoin('bitcoin')
    if (!coin || !bitcoin) return undefined
    const price = priceAt(coin, time)
    return [Math.floor(time), price, neat(price / priceAt(bitcoin, time)), coinChange(coin, priceAt(coin, since), price)]
  },
  // time, the pair's own price, price in US dollars, change in percent
  'marketticker': (id, time, since) => {
    const pair = findPair(id)
    if (!pair) return undefined
    const price = pairPriceAt(pair, time)
    return [Math.floor(time), ownPriceAt(pair, time), price, change(pairPriceAt(pair, since), price)]
  },
  // a list with the one open candle: time, turnover in US dollars, open, close, high, low, amount in coins
  'kline_1min': ofPair((pair, time) => {
    const { time: start, open, high, low, close, amount } = candleAt(pair, Math.floor(time / 60) * 60, 60, time)
    return [[start, neat(amount * close), open, close, high, low, neat(amount)]]
  }),
  'depth_10': ofPair((pair, time) => orderBook(pair, time, 10)),
  'depth': ofPair((pair, time) => orderBook(pair, time, 100)),
  'trade': ofPair((pair, time) => trades(pair, time, 1)),
  // time, price, change as an amount and in percent, open, last close, turnover, high, low
  'outerdisk': (code, time) => {
    const outside = outsideAt(code, time)
    return outside && [Math.floor(time), outside.price, outside.moved, outside.change, outside.open, outside.close, outside.amount, outside.high, outside.low]
  },
}

/** What a channel has to say at a time; nothing when there is no such channel. */
export function payloadOf(channel: string, time: number): unknown {
  const [prefix = '', key = '', basis = ''] = channel.split(':')
  const since = bases[basis]
  return since && payloads[prefix]?.(key, time, since(time))
}
