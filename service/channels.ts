import { range } from 'es-toolkit'
import { candleOver } from './market/candles'
import { findCoin } from './market/coins'
import { outsideAt } from './market/currencies'
import { BEAT, changeSince, lastInDollars, lastPrice, orderBook, tradesBetween } from './market/orders'
import { findPair } from './market/pairs'
import { coinChange, neat, priceAt } from './market/prices'
import { notePush } from './market/pushed'
import { DAY, midnight } from './market/time'
import { untidy } from './untidy'
import type { Pair } from './market/pairs'
import type { Shape } from '../app/core/api/shape'

/** What a change is counted from, by the end of a ticker channel's name. */
const bases: Record<string, (time: number) => number> = {
  '': time => time - DAY,
  'utc8': time => midnight(time, 8),
  'utc0': time => midnight(time, 0),
}

const ofPair = (payload: (pair: Pair, time: number, lastPush: number) => unknown) => (id: string, time: number, _since: number, lastPush: number) => {
  const pair = findPair(id)
  return pair && payload(pair, time, lastPush)
}

/** Prefix of a channel → what is pushed on it for a key, at a time, counted from another time. */
const payloads: Record<string, (key: string, time: number, since: number, lastPush: number) => unknown> = {
  // time, price in US dollars, price in bitcoins, change in percent
  'ticker': (code, time, since) => {
    const coin = findCoin(code)
    const bitcoin = findCoin('bitcoin')
    if (!coin || !bitcoin) return undefined
    const price = notePush(code, time, priceAt(coin, time))
    return [Math.floor(time), price, neat(price / priceAt(bitcoin, time)), coinChange(coin, priceAt(coin, since), price)]
  },
  // time, the pair's own price, price in US dollars, change in percent
  'marketticker': (id, time, since) => {
    const pair = findPair(id)
    return pair && [Math.floor(time), lastPrice(pair, time), notePush(pair.id, time, lastInDollars(pair, time)), changeSince(pair, since, time)]
  },
  // the open minute, after any that closed since the last push: time, coins, open, close, high, low, volume
  'kline_1min': ofPair((pair, time, lastPush) => range(Math.floor(lastPush / 60) * 60, Math.floor(time) + 1, 60).map((start) => {
    const { open, high, low, close, volume, coins } = candleOver(pair, start, start + 60, time)
    return [start, coins, open, close, high, low, volume]
  })),
  'depth_10': ofPair((pair, time) => orderBook(pair, time, 10)),
  'depth': ofPair((pair, time) => orderBook(pair, time, 100)),
  'trade': ofPair((pair, time, lastPush) => tradesBetween(pair, lastPush, time)),
  // time, price, change as an amount and in percent, open, last close, turnover, high, low
  'outerdisk': (code, time) => {
    const outside = outsideAt(code, time)
    return outside && [Math.floor(time), notePush(code, time, outside.price), outside.moved, outside.change, outside.open, outside.close, outside.amount, outside.high, outside.low]
  },
}

const figures = ['n']
const book = { sells: [figures], buys: [figures] }

/** What the payloads are made of: their figures are written as untidily as those of an answer. */
const shapes: Record<string, Shape> = {
  ticker: figures, marketticker: figures, kline_1min: [figures], depth_10: book, depth: book, trade: [figures], outerdisk: figures,
}

/** What a channel has to say at a time, to one who heard it last at another; nothing when there is no such channel. */
export function payloadOf(channel: string, time: number, lastPush = time - BEAT): unknown {
  const [prefix = '', key = '', basis = ''] = channel.split(':')
  const since = bases[basis]
  return since && untidy(payloads[prefix]?.(key, time, since(time), lastPush), shapes[prefix] ?? '', `${channel} ${time}`)
}
