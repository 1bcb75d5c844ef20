/** Two days, both included. */
export type DayRange = readonly [first: Date, last: Date]

/** From the midnight so many days before today until now. */
export function lastDays(count: number): DayRange {
  const now = new Date()
  return [new Date(now.getFullYear(), now.getMonth(), now.getDate() - count), now]
}
