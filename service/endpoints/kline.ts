import { range } from 'es-toolkit'
import { exchangeLogo } from '../endpoint'
import { candleAt } from '../market/candles'
import { findPair, pairPriceAt, pairVolumeAt } from '../market/pairs'
import { change, neat } from '../market/prices'
import { DAY } from '../market/time'
import { Refusal } from '../params'
import type { Endpoints } from '../endpoint'
import type { Pair } from '../market/pairs'

export function askedPair(id: string): Pair {
  const pair = findPair(id)
  if (!pair) throw new Refusal(404, '交易对不存在')
  return pair
}

export const kline: Endpoints = {
  klinePrice: (params, context) => {
    const pair = askedPair(params.required('tickerid'))
    const { open, high, low, close, amount } = candleAt(pair, context.now - DAY, DAY, context.now)
    return {
      exchangecode: pair.exchange.code, exchangename: pair.exchange.name, logo: exchangeLogo(context, pair.exchange.logo),
      symbol: pair.coin.symbol, market: pair.market, contract: pair.contract, price: pairPriceAt(pair, context.now),
      open, high, low, changerate: change(open, close), volume: pairVolumeAt(pair, context.now), amount, volumetype: '0', isfocus: false,
    }
  },
  klineHistory: (params, { now }) => {
    const pair = askedPair(params.required('tickerid'))
    const seconds = 60 * params.choice('period', [1, 5, 15, 30, 60, 240, 1440, 10080, 43200])
    const last = Math.floor(Math.min(params.count('reach'), now) / seconds)
    const starts = range(last - 299, last + 1).map(bar => bar * seconds).filter(time => time >= pair.coin.since)
    return {
      kline: starts.map(time => candleAt(pair, time, seconds, now))
        .map(({ time, high, open, low, close, amount }) => [time, high, open, low, close, neat(amount * close), neat(amount)] as const),
    }
  },
}
