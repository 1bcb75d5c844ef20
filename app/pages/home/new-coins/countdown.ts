const MINUTE = 60_000

/** How long it is until a time in seconds, in days, hours and minutes; nothing once it is past. */
export function timeLeft(time: number, now: number): [count: number, unit: string][] {
  const left = time * 1000 - now
  if (!(left > 0)) return []
  const minutes = Math.floor(left / MINUTE)
  return [[Math.floor(minutes / 1440), '天'], [Math.floor(minutes / 60) % 24, '时'], [minutes % 60, '分']]
}
