import { computed, shallowRef, toValue, watch, type MaybeRefOrGetter } from 'vue'
import { useInterval } from '@/core/use-interval'

/** What is left until a moment (ms), each unit rounded down; nothing once it has come. */
export function timeLeft(end: number, now: number) {
  const left = Math.max(0, Math.floor((end - now) / 1000)) || 0
  return { days: Math.floor(left / 86_400), hours: Math.floor(left / 3600) % 24, minutes: Math.floor(left / 60) % 60, seconds: left % 60 }
}

/** The same by the clock, which is read every second until then. */
export function useTimeLeft(end: MaybeRefOrGetter<number>) {
  const now = shallowRef(Date.now())
  const tick = () => { now.value = Date.now() }
  watch(() => toValue(end), tick)
  useInterval(tick, () => toValue(end) > now.value ? 1000 : 0)
  return computed(() => timeLeft(toValue(end), now.value))
}
