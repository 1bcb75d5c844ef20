// Offers and trades, made right as they come in, and what is worked out from them.
import { rangeAfter } from '@/components/candles/day-range'
import type { PairHeader } from '@/core/api/kline'
import { toPlainDecimal } from '@/core/format'

export interface Level {
  price: number
  quantity: number
}

/** The best offer of each side comes first. */
export interface Book {
  buys: readonly Level[]
  sells: readonly Level[]
}

export interface Trade {
  /** Milliseconds. */
  time: number
  price: number
  isBuy: boolean
  /** The one that is shown. */
  quantity: number
  /** What it adds to the day's worth, and to the day's amount. */
  worth: number
  amount: number
}

export const memberOf = (record: unknown, name: string): unknown => typeof record === 'object' && record ? Reflect.get(record, name) : undefined

const figuresOf = (rows: unknown): number[][] =>
  Array.isArray(rows) ? rows.filter(Array.isArray).map(row => row.map(figure => Number(figure ?? NaN))) : []

export const readLevels = (rows: unknown): Level[] =>
  figuresOf(rows).map(([price = NaN, quantity = NaN]) => ({ price, quantity })).filter(({ price, quantity }) => price > 0 && quantity >= 0)

export const readBook = (data: unknown): Book => ({ buys: readLevels(memberOf(data, 'buys')), sells: readLevels(memberOf(data, 'sells')) })

/** `timeUnit`: the milliseconds in one unit of the rows' times. */
export const readTrades = (rows: unknown, showsSecond: boolean, timeUnit = 1): Trade[] => figuresOf(rows)
  .map(([time = NaN, price = NaN, side, first = NaN, second = NaN]) =>
    ({ time: time * timeUnit, price, isBuy: side === 0, quantity: showsSecond ? second : first, worth: price * first, amount: second }))
  .filter(({ time, price }) => time > 0 && price > 0)

/** The header after a trade. What it didn't tell before, one trade doesn't tell either. */
export const afterTrade = (header: PairHeader, { price, worth, amount }: Trade): PairHeader => ({
  ...header,
  ...rangeAfter(header, header.price, price),
  price,
  volume: header.volume === undefined ? undefined : header.volume + (worth || 0),
  amount: header.amount === undefined ? undefined : header.amount + (amount || 0),
})

/** The stream may tell of trades that the load has brought too. Both have the newest first. */
export function isLoaded({ time, price, worth }: Trade, loaded: readonly Trade[]): boolean {
  const second = (milliseconds = 0) => Math.floor(milliseconds / 1000)
  const later = second(time) - second(loaded[0]?.time)
  return later < 0 || (later === 0 && loaded.some(known => second(known.time) === second(time) && known.price === price && known.worth === worth))
}

/** Each level with the sum of all up to it, cut to four decimals. */
export function withTotals<L extends Level>(levels: readonly L[]): (L & { total: number })[] {
  let sum = 0
  return levels.map((level) => {
    sum += level.quantity
    // as on paper: 0.7 and 0.1 are no less than 0.8
    return { ...level, total: Math.floor(Number((sum * 1e4).toPrecision(14))) / 1e4 }
  })
}

/** Writes the figures of a column with the decimals of its longest, so that their points stand in line. */
export function columnWriter(figures: readonly number[]): (figure: number) => string {
  const decimals = Math.min(12, Math.max(0, ...figures.map(figure => toPlainDecimal(figure).split('.')[1]?.length ?? 0)))
  return figure => Number.isFinite(figure) ? figure.toFixed(decimals) : '--'
}
