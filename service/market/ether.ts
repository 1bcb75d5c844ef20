import { wander } from './noise'
import { anchor, DAY } from './time'

/** Ethers that stand as a stake: more every day. */
export function stakedAt(time: number): number {
  return Math.round(33241880 + (time - Date.UTC(2026, 0) / 1000) / DAY * 3100 + 20000 * wander(9, time))
}

/** What a unit of work on the chain costs, in Gwei. */
export function gasAt(time: number): number {
  return Math.round(12 * Math.exp(2 * (wander(12, time) - wander(12, anchor))))
}
