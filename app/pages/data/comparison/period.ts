// How a period is marked on a price line, and what it has brought.
import { maxBy, minBy } from 'es-toolkit'
import { changeBetween } from '@/core/change'
import { timeOfDay, type DayPrice } from '../frame/day-prices'
import type { ChosenCoin } from './coin'

/** The start is never after the end. */
export interface Period {
  start?: string
  end?: string
  /** The day that was marked last. Without one the line bears no marks. */
  last?: string
  /** The last click has set the start. */
  awaitsEnd?: boolean
}

export function afterClick(period: Period, day: string): Period {
  const { start, end, last, awaitsEnd } = period
  if (day === last) return period
  if (!last || !start) return { start: day, last: day, awaitsEnd: true }
  const isEnd = awaitsEnd || !end ? day >= start : day > end
  return isEnd ? { start, end: day, last: day } : { start: day, end, last: day, awaitsEnd: true }
}

/** A single day is a period too, but none to mark. */
export const afterPick = ({ awaitsEnd }: Period, start: string, end: string): Period =>
  ({ start, end, awaitsEnd, last: start === end ? undefined : end })

/** Of several days with the same price, the earliest. */
export function extremes(prices: readonly DayPrice[], start: string, end: string) {
  const within = prices.filter(({ day }) => day >= start && day <= end)
  return { low: minBy(within, ({ price }) => price), high: maxBy(within, ({ price }) => price) }
}

export const priceOn = (prices: readonly DayPrice[], wanted?: string) => prices.find(({ day }) => day === wanted)

/** As it is stored: the days as their midnights in Greenwich, the prices in US dollars. */
export interface PeriodCompareRow extends ChosenCoin {
  startTime: number
  endTime: number
  startPrice: number
  endPrice: number
  /** In per cent; none from a price of 0. */
  changeRate: number | null
}

/** Nothing unless both days have a price. */
export function compareRow(coin: ChosenCoin, prices: readonly DayPrice[], { start, end }: Period): PeriodCompareRow | undefined {
  const [first, last] = [priceOn(prices, start), priceOn(prices, end)]
  if (!first || !last) return undefined
  const { code, symbol, name, fullname, logo } = coin
  return {
    code, symbol, name, fullname, logo,
    startTime: timeOfDay(first.day), endTime: timeOfDay(last.day), startPrice: first.price, endPrice: last.price,
    changeRate: changeBetween(first.price, last.price) ?? null,
  }
}
