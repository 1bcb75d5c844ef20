import type { TimeRow } from '@/components/charts/time-rows'
import { rowsOf, type List } from '@/core/api/envelope'
import type { Numeric } from '@/core/format'

/** The day 20211110 as its local midnight, so that it reads the same in every zone; NaN for what is no day. */
export const timeOfDay = (day: Numeric) => /^\d{8}$/.test(String(day)) ? Date.parse(String(day).replace(/(....)(..)(..)/, '$1-$2-$3T00:00')) : NaN

/** Figures of one day each, as the rows of a chart. */
export const dailyRows = <Day extends { updatedate: number }>(days: List<Day> | undefined, values: (day: Day) => Numeric[]) =>
  rowsOf(days).map((day): TimeRow => [timeOfDay(day.updatedate), ...values(day)]).filter(([time]) => !Number.isNaN(time))
