/** Two days, both included. */
export type DayRange = readonly [first: Date, last: Date]

/** From the midnight so many days before today until now. */
export function lastDays(count: number, now = Date.now()): DayRange {
  const today = new Date(now)
  return [new Date(today.getFullYear(), today.getMonth(), today.getDate() - count), today]
}
