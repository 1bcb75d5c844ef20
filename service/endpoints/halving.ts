/*
 * Builds the long-run bitcoin charts out of figures computed from the request's time. Most series
 * go through `readings`, which samples a value function every fourth day and yields pairs of value
 * and time, so their points fall on the same moments and can be laid over each other. The yearly
 * index samples each day instead and folds the days into one row per calendar year.
 */
import { groupBy, maxBy, minBy, range, round } from 'es-toolkit'
import { networkAt } from '../market/bitcoin-network'
import { pastOf, valueAt } from '../market/coin-past'
import { swell } from '../market/noise'
import { dateText, DAY, lastDays, midnight } from '../market/time'
import { totalsOf } from '../market/totals'
import { askedQuote } from '../rows'
import type { Context, Endpoints } from '../endpoint'

const YEAR = 365 * DAY

/** Every fourth day of ten years, up to this moment. */
const readings = ({ now }: Context, valueOf: (time: number) => number) =>
  lastDays(3653, now, 0).filter((_, day) => day % 4 === 0).map(time => [valueOf(time), time] as const)

/** A count that stands near `usual` these days, has grown by `growth` a year, and swings by the share `swing`. */
const counted = (seed: number, usual: number, growth: number, swing: number) => (context: Context) => readings(context, time =>
  Math.round(usual * growth ** ((time - context.now) / YEAR) * Math.exp(swing * (swell(seed, time / (200 * DAY)) + swell(seed + 1, time / (6 * DAY)) / 2))))

/**
 * The seeds stand two apart because each series also draws on `seed + 1`. Before the swing,
 * 860,000 with growth 1.07 was about 804,000 a year ago, while 620,000 with 0.96 was higher then,
 * about 646,000.
 */
const [addresses, coinDays, transferred] = [counted(41, 860_000, 1.07, 0.18), counted(43, 1.1e7, 1.04, 0.7), counted(45, 620_000, 0.96, 0.4)]

export const halving: Endpoints = {
  // The factor is 1 at `now` and about 0.59 a year earlier, so the newest point equals the
  // network's own figure.
  computingpower: (_params, context) => readings(context, time => networkAt(time).computing_power * 1.7 ** ((time - context.now) / YEAR)),
  reducehalfaddresstrend: (params, context) => {
    params.choice('coincode', ['bitcoin'])
    return addresses(context)
  },
  coindaysdestroyed: (_params, context) => coinDays(context),
  tradingvolume: (_params, context) => transferred(context),
  reducehalfmarketvalue: (params, context) => {
    const quote = askedQuote(params.choice('coincode', ['bitcoin']), context)
    const { ofAll } = totalsOf('value', context.now)
    // A fraction rather than per cent: 0.5234 stands for 52.34 %.
    return readings(context, time => round(valueAt(quote, time) / ofAll(time), 4))
  },
  reducehalfyearindex: (_params, context) => {
    const { now } = context
    const quote = askedQuote('bitcoin', context)
    const { price } = pastOf(quote, now)
    // `range` leaves out its end, so `now` is appended without a duplicate; the first sample is
    // the midnight after the coin's first day began.
    const days = [...range(midnight(quote.since, 8) + DAY, now, DAY), now].map(time => ({ time, price: price(time) }))
    // Object keys that look like whole numbers are listed in ascending order, so the years come
    // out oldest first without a sort.
    return Object.entries(groupBy(days, day => dateText(day.time).slice(0, 4))).flatMap(([year, days]) => {
      const [high, low] = [maxBy(days, day => day.price), minBy(days, day => day.price)]
      return high && low ? [[year, high.price, high.time, low.price, low.time, round(high.price - low.price, 2)] as const] : []
    })
  },
}
