/*
 * Feeds the price chart of one trading pair: the headline figures, the candles, the order book and
 * the latest trades. Each handler resolves its pair through `askedPair` first, then asks the
 * market functions for figures at the request's time and reshapes them into compact rows.
 */
import { exchangeLogo } from '../endpoint'
import { candleOver, history } from '../market/candles'
import { BEAT, counted, orderBook, tradesBetween } from '../market/orders'
import { amountAt, findPair, ownPriceAt, pairPriceAt, pairVolumeAt, symbolOf } from '../market/pairs'
import { change, neat } from '../market/prices'
import { DAY, midnight } from '../market/time'
import { Refusal } from '../params'
import { isFollowed } from '../watch-lists'
import type { Endpoints } from '../endpoint'
import type { Pair } from '../market/pairs'

/**
 * Handlers can use the result without a check, since an unknown id ends the request here with a
 * 404.
 */
export function askedPair(id: string): Pair {
  const pair = findPair(id)
  if (!pair) throw new Refusal(404, '交易对不存在')
  return pair
}

export const kline: Endpoints = {
  klinePrice: (params, context) => {
    const { now } = context
    const pair = askedPair(params.required('tickerid'))
    const area = params.choice('area', [24, 8, 0], 24)
    // Area 24 means a rolling day that starts on a whole minute: at 100,030 seconds it begins at
    // 13,620. The other areas start at their midnight.
    const { open, high, low, close } = candleOver(pair, area === 24 ? Math.floor(now / 60) * 60 - DAY : midnight(now, area), Infinity, now)
    // `changerate` follows the chosen area, but `volume` does not. The ratio of the two prices
    // converts the volume into the pair's own currency.
    return {
      exchangecode: pair.exchange.code, exchangename: pair.exchange.name, logo: exchangeLogo(context, pair.exchange.logo),
      symbol: symbolOf(pair), market: pair.market, contract: pair.contract, price: close, open, high, low, changerate: change(open, close),
      volume: neat(pairVolumeAt(pair, now) * ownPriceAt(pair, now) / pairPriceAt(pair, now)), amount: counted(pair, amountAt(pair, now)), volumetype: '0',
      isfocus: isFollowed(pair, context),
    }
  },
  klineHistory: (params, { now }) => {
    const pair = askedPair(params.required('tickerid'))
    const seconds = 60 * params.choice('period', [1, 5, 15, 30, 60, 240, 1440, 10080, 43200])
    const bars = history(pair, seconds, params.count('reach'), now)
    // The high stands before the open, unlike the usual order of candle data, and clients read
    // these values by position.
    return { kline: bars.map(({ time, high, open, low, close, volume, coins }) => [time, high, open, low, close, volume, coins] as const) }
  },
  futureDepth: (params, { now }) => orderBook(askedPair(params.required('tickerid')), now, Math.min(params.count('per_page'), 100)),
  tradeData: (params, { now }) => {
    // The window grows with the number asked for, which is capped at 100.
    const trades = tradesBetween(askedPair(params.required('tickerid')), now - BEAT * Math.min(params.count('per_page', 30), 100), now)
    // Times go out in milliseconds here, while the candles above keep seconds.
    return { data: trades.reverse().map(([time, ...rest]) => [time * 1000, ...rest] as const) }
  },
}
