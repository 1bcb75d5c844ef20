import type { TimeRow } from '@/components/charts/time-rows'
import { rowsOf, type List } from '@/core/api/envelope'
import type { Numeric } from '@/core/format'
import { timeOfDayNumber } from '@/core/time'

/** Figures of one day each, as the rows of a chart. */
export const dailyRows = <Day extends { updatedate: number }>(days: List<Day> | undefined, values: (day: Day) => Numeric[]) =>
  rowsOf(days).map((day): TimeRow => [timeOfDayNumber(day.updatedate), ...values(day)]).filter(([time]) => !Number.isNaN(time))
