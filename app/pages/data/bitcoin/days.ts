import type { TimeRow } from '@/components/charts/time-rows'
import type { DayRange } from '@/components/controls/day-range'
import { onBeijingClock } from '@/core/time'

const DAY = 86_400_000

/** Two moments, in ms. */
export type Span = readonly [from: number, to: number]

export function spanOf(rows: readonly TimeRow[] = []): Span | undefined {
  const [first, last] = [rows[0], rows.at(-1)]
  return first && last && [first[0], last[0]]
}

/** From a year ago until so many days ago, where a chart of days has them. */
export function lastYear(daysBack = 0): Span {
  const now = new Date(onBeijingClock(Date.now()))
  return [new Date(now).setFullYear(now.getFullYear() - 1), now.getTime() - daysBack * DAY]
}

/** From the start of the first day to the start of the last; one day alone makes no span. */
export function spanOfDays([first, last]: DayRange): Span | undefined {
  const start = (day: Date) => new Date(day).setHours(0, 0, 0, 0)
  return start(first) === start(last) ? undefined : [start(first), start(last)]
}

/** `day` is its start, which may lie before the span's first moment. */
export const isOutside = (day: Date, [from, to]: Span) => day.getTime() < from - DAY || day.getTime() > to
