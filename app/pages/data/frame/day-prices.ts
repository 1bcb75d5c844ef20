// A day is its text, yyyy-MM-dd: it sorts as days do, and no time zone can move it.
import { uniqBy } from 'es-toolkit'
import { valueAt, type TimeRow } from '@/components/charts/time-rows'
import { formatDates } from '@/core/time'

export interface DayPrice {
  day: string
  /** In US dollars. */
  price: number
}

/** The first price of each day. */
export const dayPrices = (rows: readonly TimeRow[]): DayPrice[] => uniqBy(rows.flatMap((row) => {
  const price = valueAt(row, 0)
  return price === null || !Number.isFinite(row[0]) ? [] : [{ day: formatDates(row[0]), price }]
}), ({ day }) => day)

/** A day as a number: its midnight in Greenwich. */
export const timeOfDay = (day: string) => Date.parse(day)
export const dayOfTime = (time: number) => new Date(time).toISOString().slice(0, 10)
