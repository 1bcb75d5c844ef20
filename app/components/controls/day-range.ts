import { now } from '@/core/clock'
import { onBeijingClock } from '@/core/time'

const HOUR = 3_600_000
const DAY = 24 * HOUR

/** The moment at which today began in China. */
export const startOfTodayInChina = () => Math.floor((now() + 8 * HOUR) / DAY) * DAY - 8 * HOUR

/** Two days, both included. */
export type DayRange = readonly [first: Date, last: Date]

/** From the midnight so many days before today until now, on Beijing's clock: the service's last day is today in China. */
export function lastDays(count: number, end = Date.now()): DayRange {
  const today = new Date(onBeijingClock(end))
  return [new Date(today.getFullYear(), today.getMonth(), today.getDate() - count), today]
}
