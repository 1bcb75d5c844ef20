import { onBeijingClock } from '@/core/time'

/** Two days, both included. */
export type DayRange = readonly [first: Date, last: Date]

/** From the midnight so many days before today until now, on Beijing's clock: the service's last day is today in China. */
export function lastDays(count: number, now = Date.now()): DayRange {
  const today = new Date(onBeijingClock(now))
  return [new Date(today.getFullYear(), today.getMonth(), today.getDate() - count), today]
}
