import type { ChangeBasis } from '@/core/change'

const HOUR = 3_600_000
const DAY = 24 * HOUR
const USUAL = 300_000
const SPREAD = 30_000

/** When the day of a basis begins, in UTC. One that counts 24 hours back has no such moment. */
const dayStarts: Partial<Record<ChangeBasis, number>> = { UTC8: 16 * HOUR, UTC0: 0 }

/** Milliseconds until a pair's header is asked for again: at the latest soon after its day begins, when its figures do so too, but not by all clients at once. */
export function headerWait(basis: ChangeBasis, now = Date.now()): number {
  const start = dayStarts[basis]
  if (start === undefined) return USUAL
  const untilDay = DAY - (now + DAY - start) % DAY
  return Math.min(USUAL, untilDay + SPREAD * Math.random())
}
