import { range, round } from 'es-toolkit'
import { networkAt } from '../market/bitcoin-network'
import { pastOf, valueAt } from '../market/coin-past'
import { chance, swell } from '../market/noise'
import { neat, percent, volumeAt } from '../market/prices'
import { DAY, HOUR, midnight } from '../market/time'
import { askedQuote } from '../rows'
import type { Context, Endpoints } from '../endpoint'

/** 2013-04-28 in Beijing: the index knows no earlier day. */
const FIRST_DAY = 1_367_078_400

/** Bitcoin's price at every step since a time; the step that is under way tells the present one. */
function pricesOf(code: string, context: Context, step = DAY, from = FIRST_DAY) {
  const { now } = context
  const quote = askedQuote(code, context)
  const past = pastOf(quote, now)
  const times = range(midnight(from, 8), now + 1, step).filter(time => time >= from).slice(0, -1)
  return { quote, points: [...times.map(time => ({ time, price: past.price(time) })), { time: now, price: quote.price }] }
}

/** Period → its length, and the time between its points. */
const periods = { '24h': [DAY, HOUR / 6], '7d': [7 * DAY, HOUR], '30d': [30 * DAY, 2 * HOUR], '3mon': [90 * DAY, 6 * HOUR], '1y': [365 * DAY, DAY] } as const

/** An exchange's price lies a little off the index, and now and then wasn't taken. */
function spotPrice(exchange: number, index: number, time: number) {
  if (chance(exchange, time) < 0.01) return 0
  return neat(index * (1 + 0.0009 * swell(exchange, time / (2 * DAY)) + 0.0004 * swell(exchange + 10, time / HOUR)))
}

/** Gives the sum of the values from one place to before another, without adding them up each time. */
function sumsOf(values: number[]) {
  let sum = 0
  const before = [0, ...values.map(value => sum += value)]
  return (from: number, to: number) => (before[to] ?? NaN) - (before[from] ?? NaN)
}

export const bitcoinIndicators: Endpoints = {
  btcjbData: (_params, context) => {
    const { quote, points } = pricesOf('bitcoin', context)
    const { time, reducehalf_block_count: height, blocks_count: count, current_block_reward_count: reward } = networkAt(context.now)
    return {
      data: [time, height, height - count, 21_000_000, quote.supply, reward, reward / 2] as const,
      kline: points.map(({ time, price }) => [time, valueAt(quote, time, price), price, 1, volumeAt(quote, time, price)] as const),
    }
  },
  coinPricegap: (params, context) => {
    const [length, step] = periods[params.choice('time', ['24h', '7d', '30d', '3mon', '1y'])]
    const { points } = pricesOf(params.choice('coincode', ['bitcoin']), context, step, context.now - length)
    return {
      kline: points.map(({ time, price }) => {
        const at = (exchange: number) => spotPrice(exchange, price, time)
        return [time, price, at(1), at(2), at(3), at(4)] as const
      }),
    }
  },
  arhdata: (params, context) => {
    const { points } = pricesOf(params.choice('code', ['bitcoin']), context)
    const born = networkAt(context.now).genesisblocktime
    const bought = sumsOf(points.map(({ price }) => 1 / price))
    return points.slice(199).map(({ time, price }, at) => {
      // the same sum buys more on a cheap day
      const cost = 200 / bought(at, at + 200)
      const valuation = 10 ** (5.84 * Math.log10(Math.floor((time - born) / DAY)) - 17.01)
      return [time, round(price / cost * price / valuation, 4), price, neat(valuation), neat(cost)] as const
    })
  },
  wvqtrend: (params, context) => {
    const { points } = pricesOf(params.choice('code', ['bitcoin']), context)
    const gained = sumsOf(points.map(({ price }, at) => price / (points[at - 1]?.price ?? price) - 1))
    return points.slice(90).map(({ time, price }, at) => {
      const over = (days: number) => percent(gained(at + 91 - days, at + 91))
      return [time, price, over(7), over(30), over(60), over(90)] as const
    })
  },
}
