import { shallowRef } from 'vue'
import { useInterval } from './use-interval'

const minutes = shallowRef(0)

/** The present moment. What is drawn from it is drawn anew every minute: ages and days stay true in a window that is open for days. */
export function now(): number {
  void minutes.value
  return Date.now()
}

/** Moves all that was drawn from `now`; the page runs it once. */
export const runClock = () => useInterval(() => { minutes.value++ }, 60_000)
