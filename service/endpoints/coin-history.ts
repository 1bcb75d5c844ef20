/*
 * Serves a coin's past: price curves, daily candles, period highs and lows, rank over time, and
 * where it trades. Handlers resolve the coin first, then ask pastOf for prices at a time or
 * between two times. Times are counted in seconds inside and turned into milliseconds or date text
 * as rows are built. Days begin at midnight UTC+8 in the daily rows and candles, and a stretch
 * without prices comes back from between as a missing value that each caller must handle.
 */
import { groupBy, maxBy, range, sumBy } from 'es-toolkit'
import { Whole } from '../endpoint'
import { spotPairsOf } from '../market/coin-facts'
import { pastOf, rankingAt, valueAt } from '../market/coin-past'
import { findCoin } from '../market/coins'
import { shareAt } from '../market/pairs'
import { change, neat, percent, priceAt, volumeAt } from '../market/prices'
import { dateText, DAY, HOUR, midnight } from '../market/time'
import { Refusal } from '../params'
import { askedQuote } from '../rows'
import type { Endpoints } from '../endpoint'
import type { Quote } from '../market/coin-quotes'

const WEEK = 7 * DAY
const periods = ['d', 'w', 'm', '2m', '3m', '6m', 'y', 'ydt', 'all'] as const
/**
 * 'ydt' has no entry because its start is a calendar date. 'all' gives a start of -Infinity, which
 * callers must raise to the coin's first day before building a range.
 */
const days = { 'd': 1, 'w': 7, 'm': 30, '2m': 60, '3m': 90, '6m': 180, 'y': 365, 'all': Infinity }
/**
 * Must stay in ascending order, as trend takes the first step that fits.
 */
const steps = [300, HOUR / 2, 2 * HOUR, 6 * HOUR, 12 * HOUR, DAY]

const yearAt = (time: number) => Number(dateText(time).slice(0, 4))
/**
 * Month 12 is valid input: Date.UTC rolls it over to January of the next year, which the end of
 * December relies on. Taking off 8 hours gives midnight in Beijing.
 */
const monthStart = (year: number, month: number) => Date.UTC(year, month) / 1000 - 8 * HOUR

function trend(quote: Quote, from: number, now: number) {
  // Picks the finest step that needs at most 500 points. Seven days would take 2016 points at 300
  // seconds but 336 at half an hour, so half an hour wins; spans beyond 500 days fall back to a
  // week.
  const step = steps.find(step => (now - from) / step <= 500) ?? WEEK
  // Rounding the start up to a multiple of the step keeps points on the same grid as now moves on.
  return pricesAt(quote, range(Math.ceil(from / step) * step, now, step), now)
}

/** Each past day at its midnight, and today as it stands. */
const daily = (quote: Quote, from: number, now: number) =>
  pricesAt(quote, range(midnight(Math.max(from, quote.since), 8) + DAY, midnight(now, 8), DAY), now)

/**
 * Appends now itself, so the past times passed in must end before it or the last point would be
 * doubled.
 */
function pricesAt(quote: Quote, past: number[], now: number) {
  const { price } = pastOf(quote, now)
  return [...past, now].map((time): [number, number, ...number[]] => {
    const inBitcoin = neat(price(time) / priceAt(findCoin('bitcoin') ?? quote, time))
    return [time * 1000, price(time), inBitcoin, valueAt(quote, time, price(time)), volumeAt(quote, time)]
  })
}

/**
 * Drops the outer brackets: [[1,2],[3,4]] is sent as the text [1,2],[3,4].
 */
const asText = (rows: number[][]) => new Whole({ value: JSON.stringify(rows).slice(1, -1) })

function summary(quote: Quote, now: number) {
  const { records, between } = pastOf(quote, now)
  const today = midnight(now, 8)
  const day = between(today - DAY, today)
  // the last 24 hours are looked at more closely, and lie within each of these spans
  const [week, month, quarter] = [7, 30, 90].map(days => between(today - days * DAY, today + DAY))
    .map(span => span && { high: Math.max(span.high, quote.high), low: Math.min(span.low, quote.low) })
  // The open, close and change describe yesterday, the last full day. Without prices for that day
  // these fields are absent altogether.
  return {
    ...day && {
      openprice: day.open, closedprice: day.close, high: day.high, low: day.low, vol: volumeAt(quote, today),
      changerate: change(day.open, day.close), change: neat(day.close - day.open),
    },
    high_week: week?.high, low_week: week?.low, high_month: month?.high, low_month: month?.low, high_3month: quarter?.high, low_3month: quarter?.low,
    high_his: records.high, low_his: records.low, fallrate_ath: change(records.high, quote.price),
  }
}

function years(quote: Quote, now: number) {
  const { between } = pastOf(quote, now)
  const all = range(5).map(back => yearAt(now) - back).map(year => ({
    year, months: range(12).map(month => between(monthStart(year, month), monthStart(year, month + 1))),
  }))
  // The change list covers two years and stops at the running month, so in March it holds 3
  // entries and then 12. The high list spans up to five years, with 0 for months without a price
  // and years without any left out.
  return {
    changeratekline: all.slice(0, 2).map(({ year, months }) => ({
      year, list: months.filter((_, month) => monthStart(year, month) <= now).map(month => month ? change(month.open, month.close) : 0),
    })),
    highpricekline: all.filter(({ months }) => months.some(Boolean)).map(({ year, months }) => ({ year, list: months.map(month => month?.high ?? 0) })),
  }
}

function dayStart(text: string): number {
  // '20240131' becomes 2024-01-31; any other form loses its groups, parses to NaN and is refused
  // below.
  const time = Date.parse(`${text.replace(/^(\d{4})(\d\d)(\d\d)$|.*/, '$1-$2-$3')}T00:00+08:00`) / 1000
  if (!Number.isFinite(time)) throw new Refusal(400, '参数错误：日期')
  return time
}

export const coinHistory: Endpoints = {
  coinCharData: (params, context) => {
    const { now } = context
    const quote = askedQuote(params.required('code'), context)
    const period = params.choice('type', [...periods, 'all_d_kline'] as const)
    if (period === 'all_d_kline') return asText(daily(quote, quote.since, now))
    // 'ydt' has to be tested before days is indexed.
    const from = period === 'ydt' ? Date.UTC(new Date(now * 1000).getUTCFullYear()) / 1000 : now - days[period] * DAY
    return asText(trend(quote, Math.max(from, quote.since), now))
  },
  coinDayPrices: (params, context) => {
    const from = context.now - days[params.choice('type', ['y'] as const)] * DAY
    return { list: daily(askedQuote(params.required('code'), context), from, context.now) }
  },
  coinTrade: (params, context) => {
    const zones = Object.entries(groupBy(spotPairsOf(askedQuote(params.required('code'), context)), pair => pair.market))
      .map(([name, pairs]) => ({ name: name.toLowerCase(), percent: percent(sumBy(pairs, pair => shareAt(pair, context.now))) }))
      .sort((one, other) => other.percent - one.percent)
    // Ten entries at most: nine markets and the sum of the rest, which is 0 when there are nine or
    // fewer.
    return zones.length ? [...zones.slice(0, 9), { name: 'other', percent: neat(sumBy(zones.slice(9), zone => zone.percent)) }] : null
  },
  coinHistoryRankChart: (params, context) => {
    const { code, since, rank } = askedQuote(params.required('code'), context)
    // Reaching up to two weeks before the coin's start lets the curve begin with an unranked
    // point.
    const times = range(52, 0, -1).map(back => midnight(context.now, 8) - back * WEEK).filter(time => time > since - 2 * WEEK)
    // A missing code gives -1 + 1 = 0, which the fallback turns into 1,000,000, a rank behind all
    // others.
    const past = times.map(time => ({ ticker_time: time * 1000, rank_no: rankingAt(time).indexOf(code) + 1 || 1_000_000 }))
    return [...past, { ticker_time: context.now * 1000, rank_no: rank }]
  },
  coinHistoryMarket: (params, context) => {
    const { now } = context
    const quote = askedQuote(params.required('coincode'), context)
    const { between } = pastOf(quote, now)
    // Runs from the newest day to the oldest; the -1 keeps the begin day itself in the range.
    const starts = range(dayStart(params.required('endtime')), dayStart(params.required('begintime')) - 1, -DAY)
    const list = params.page(starts).rows.flatMap((start) => {
      // The end is capped at now, so the running day's volume and value aren't asked for a future
      // time.
      const [day, end] = [between(start, start + DAY), Math.min(start + DAY, now)]
      return day ? [{
        tickertime: `${dateText(start)}T00:00:00`, openprice: day.open, high: day.high, low: day.low, closeprice: day.close,
        vol: volumeAt(quote, end), marketcap: valueAt(quote, end, day.close),
      }] : []
    })
    return { data: summary(quote, now), ...years(quote, now), list: list.length ? list : null }
  },
  klineDefaultTickerid: (params, context) => {
    const pair = maxBy(spotPairsOf(askedQuote(params.required('coincode'), context)).filter(({ exchange }) => exchange.grade > 5), ({ share }) => share)
    if (!pair) throw new Refusal(404, '暂无K线')
    return pair.id
  },
}
