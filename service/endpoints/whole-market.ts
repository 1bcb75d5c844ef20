/*
 * Computes figures for the market as a whole: lines of value and volume over time, the leading
 * coins, the spread of price changes and the quotes from outside. The two line requests differ
 * only in the measure that they hand to `marketLines`. The others work on the quotes of the
 * present moment.
 */
import { countBy, range, sumBy } from 'es-toolkit'
import { quoteAt, quotesAt } from '../market/coin-quotes'
import { outsideAt, outsideCodes } from '../market/currencies'
import { priceAt } from '../market/prices'
import { dayNumber, lastDays } from '../market/time'
import { totalsOf, type Measure } from '../market/totals'
import type { Endpoints, ParamsOf } from '../endpoint'

const periodDays = { '7d': 7, '1m': 30, '3m': 91, '6m': 182, '1y': 365, 'all': 3653 }

function marketLines(measure: Measure, params: ParamsOf<'gobalVolChar'>, now: number) {
  const period = params.choice('type', ['7d', '1m', '3m', '6m', '1y', 'all'])
  // Writes a line as `day#value` points joined by commas. `since` is handed to `lastDays` as the
  // start of the data, and `day` lets a line write its times in another form.
  const line = (symbol: string, since: number, value: (time: number) => number, day = dayNumber) =>
    ({ symbol, line_data: lastDays(periodDays[period], now, since).map(time => `${day(time)}#${value(time)}`).join() })
  const { largest, ofCoin, ofAll } = totalsOf(measure, now)
  const lines = [...largest.map(coin => line(coin.symbol, coin.since, time => ofCoin(coin, time))), line('ALL', 0, ofAll)]
  const bitcoin = quoteAt('bitcoin', now)
  if (measure === 'volume' || !bitcoin) return lines
  // The line of the Bitcoin price goes first and is left out for volume. For the period `all` its
  // points have the time multiplied by 1000 in place of the day number.
  return [line('btc全球指数', 0, time => priceAt(bitcoin, time), period === 'all' ? time => time * 1000 : dayNumber), ...lines]
}

/** Steps of two per cent, from 0 for more than +10 over 6 for no change to 12 for less than -10. */
const classOf = (change: number) => 6 - Math.sign(change) * Math.min(6, Math.ceil(Math.abs(change) / 2))

export const wholeMarket: Endpoints = {
  gobalMarketcapChar: (params, { now }) => marketLines('value', params, now),
  gobalVolChar: (params, { now }) => marketLines('volume', params, now),
  mcTop20: (_params, { now }) => (['value', 'volume'] as const).flatMap((measure, place) => {
    const quotes = quotesAt(now).toSorted((one, other) => other[measure] - one[measure])
    // The total is taken over all quotes before the cut to 22, so the percentages are shares of
    // the whole market and need not add up to 100.
    const total = sumBy(quotes, quote => quote[measure])
    return quotes.slice(0, 22).map(quote => ({ type: place + 1, symbol: quote.symbol, totalvlue: quote[measure], percentage: 100 * quote[measure] / total }))
  }),
  distribution: (_params, { now }) => {
    const counts = countBy(quotesAt(now), quote => classOf(quote.change))
    // `countBy` has no key for a class without coins; going through 0 to 12 fills these with 0 and
    // fixes the order.
    return { fallrise: { data: range(13).map(place => counts[place] ?? 0) } }
  },
  outerDisk: (_params, { now }) => outsideCodes.flatMap(code => outsideAt(code, now) ?? [])
    .map(({ moved, change, ...figures }) => ({ ...figures, changevolume: moved, changerate: change })),
}
