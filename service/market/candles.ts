import { between, seedOf } from './noise'
import { pairPriceAt, pairVolumeAt } from './pairs'
import type { Pair } from './pairs'

export interface Candle {
  /** Seconds. */
  time: number
  open: number
  high: number
  low: number
  close: number
  /** What changed hands, in coins. */
  amount: number
}

const STEPS = 12

/** The candle of a pair that began at a time, as far as it has come. */
export function candleAt(pair: Pair, time: number, seconds: number, now: number): Candle {
  const end = Math.min(time + seconds, now)
  const prices = Array.from({ length: STEPS + 1 }, (_, step) => pairPriceAt(pair, time + (end - time) * step / STEPS))
  const close = prices[STEPS] ?? 0
  const volume = pairVolumeAt(pair, time) * (end - time) / 86400 * between(0.4, 1.6, seedOf(pair.id), time)
  return { time, open: prices[0] ?? close, high: Math.max(...prices), low: Math.min(...prices), close, amount: volume / close }
}
