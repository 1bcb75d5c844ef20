/** Times of the market are in seconds. */
export const HOUR = 3600
export const DAY = 24 * HOUR

/** The last midnight in a time zone (hours east of Greenwich). */
export function midnight(time: number, zone: number): number {
  return Math.floor((time + zone * HOUR) / DAY) * DAY - zone * HOUR
}

/** This second. Whatever is asked within one agrees. */
export const secondNow = () => Math.floor(Date.now() / 1000)

/** The midnight before the service was started: prices then stood as the tables say, and wander from there. */
export const anchor = midnight(secondNow(), 0)

/** A day as `2021-11-10`, in Beijing. */
export function dateText(time: number): string {
  return new Date((time + 8 * HOUR) * 1000).toISOString().slice(0, 10)
}

/** A moment as `2021-11-10 08:30:00`, in Beijing. */
export function momentText(time: number): string {
  return new Date((time + 8 * HOUR) * 1000).toISOString().slice(0, 19).replace('T', ' ')
}

/** A day as the number 20211110, in Beijing. */
export const dayNumber = (time: number) => Number(dateText(time).replaceAll('-', ''))

/** This time of day on each of the last days, oldest first, and none before `since`. */
export const lastDays = (count: number, now: number, since: number) =>
  Array.from({ length: count }, (_, at) => now - (count - 1 - at) * DAY).filter(time => time >= since)
