/*
 * Charts an exchange's past: volumes, pools, assets and risk reserve. Present figures are carried
 * back with formerly, whose seed gives each series its own course. Two handlers take the exchange
 * code from the end of the path through context.tail. Where there is nothing to chart, they answer
 * with null in place of a series.
 */
import { mapValues, sumBy } from 'es-toolkit'
import { isDex, reserveOf } from '../market/exchange-facts'
import { daysOf, formerly, holdingsOf, poolOf } from '../market/exchange-past'
import { volumesOf } from '../market/exchange-quotes'
import { seedOf } from '../market/noise'
import { neat, priceAt } from '../market/prices'
import { DAY } from '../market/time'
import { askedExchange } from '../rows'
import { allPools } from './dex'
import type { Point } from '../../app/core/api/exchange-history'
import type { Endpoints } from '../endpoint'

/** The parts of a risk reserve, by coin and kind of contract. The last coin has none in one kind. */
const reserveParts: Record<string, { USDT: number, USD: number }> = {
  BTC: { USDT: 0.42, USD: 0.23 }, ETH: { USDT: 0.19, USD: 0.11 }, EOS: { USDT: 0.05, USD: 0 },
}

export const exchangeHistory: Endpoints = {
  exchangehischarts: (params, context) => {
    const { now } = context
    const house = askedExchange(params.required('exchangecode'), context)
    const days = daysOf(params.choice('timetype', ['7day', '1month', '1year', 'all']), house, now)
    const weekAgo = now - 6 * DAY
    const before = volumesOf(house, weekAgo)
    // Reversed so that the newest day comes first and has age 0. An exchange without volume gets
    // null.
    return house.volume ? days.toReversed().map((timestamp, age) => {
      // The last six days use actual volumesOf figures. Older days are carried back from the
      // figures of weekAgo, with a seed for each kind, so the two stretches meet there.
      const { spot, futures, options } = timestamp < weekAgo
        ? mapValues(before, (amount, kind) => formerly(amount, seedOf(house.code + kind), timestamp, weekAgo))
        : volumesOf(house, timestamp)
      // Spot is left out at ages 20, 117, 214 and so on, while the day's volume still includes it.
      return { timestamp, volume: spot + futures + options, spot: age % 97 === 20 ? undefined : spot, futures, options }
    }) : null
  },
  dexflowcell: (params, context) => {
    // Without a code this becomes the market-wide chart, and allPools reads timetype against its
    // own periods.
    if (!params.has('code')) return allPools(params, context)
    const { now } = context
    const range = params.choice('timetype', ['7day', '30day', '90day', '1year', 'all'])
    // Holds one exchange or none: one that is not decentralised leaves exchanges empty and kline
    // null.
    const houses = [askedExchange(params.text('code'), context)].filter(isDex)
    const days = houses[0] ? daysOf(range, houses[0], now) : null
    return {
      exchanges: houses.map(({ name }) => name),
      kline: days?.map((time): Point => [time, ...houses.map(house => formerly(poolOf(house), house.seed + 60, time, now))]) ?? null,
    }
  },
  'exchanegasset/*': (params, context) => {
    const { now } = context
    params.choice('pre', ['true'])
    const house = askedExchange(context.tail, context)
    if (house.weight < 10) return { kline: null, pairs: null, asset: 0 }
    const held = holdingsOf(house, now).filter(({ isCounted }) => isCounted)
    // Each coin adds two numbers, amount then value, so two coins make rows of five items. The
    // amount uses that day's price, and pairs lists the symbols in the same order.
    const kline = daysOf('30day', house, now).map((time): Point => [time, ...held.flatMap(({ coin, value, seed }) => {
      const then = formerly(value, seed, time, now)
      return [neat(then / priceAt(coin, time)), then]
    })])
    return { kline, pairs: held.map(({ coin }) => coin.symbol), asset: sumBy(held, ({ value }) => value) }
  },
  'risk_reverse/*': (params, context) => {
    const { now } = context
    const house = askedExchange(context.tail, context)
    const pairs = Object.keys(reserveParts)
    const parts = reserveParts[params.choice('symbol', ['', ...pairs], '')]
    if (!parts) params.choice('market', [''], '')
    // A reserve of 1,000,000 gives 420,000 for BTC and USDT. Without a symbol the factor is 1, and
    // the optional access skips the second reading of market.
    const total = Math.round(reserveOf(house) * (parts?.[params.choice('market', ['USDT', 'USD'])] ?? 1))
    // The EOS part in USD is 0, so its kline is null while data still carries the zero. Adding
    // total to the seed gives each part a different curve.
    const kline = total ? daysOf('1year', house, now).map((time): Point => [time, formerly(total, house.seed + total, time, now)]) : null
    return { kline, pairs, data: [now, total] }
  },
}
