import { onScopeDispose, readonly, shallowRef, toValue, watch, type MaybeRefOrGetter } from 'vue'
import { useInterval } from './use-interval'

/** Once anything gets through again, all that has failed is asked for within this time. */
const SOON = 5000
/** A connection that held for so long was a good one. */
const STEADY = 60_000
/** Twice the longest wait: only after that is it known that all came back. */
const RECOVERED = 300_000

/** For each thing that has failed, what makes it hurry. */
const waiting = new Set<(isAnew?: boolean) => void>()
/** Failures since anything got through. One may have a reason of its own. */
let failures = 0
/** When things last began to get through again, and within what time all that had failed was then asked for. */
let recovery = -Infinity
let soon = SOON

function gotThrough() {
  const isRecovery = failures > 1
  failures = 0
  if (!isRecovery) return
  const now = performance.now()
  // where some get through and others don't, every answer looks like a recovery: there is ever less of a hurry
  soon = now - recovery > RECOVERED ? SOON : 2 * soon
  recovery = now
  for (const hurry of waiting) hurry()
}

/** There is another way to the service: all that has failed is asked for soon. */
export function retryAnew() {
  recovery = -Infinity
  soon = SOON
  for (const hurry of waiting) hurry(true)
}
globalThis.addEventListener?.('online', retryAnew)

/**
 * When to ask again for what has failed. Each wait is twice as long as the last, so that a service in trouble can get up,
 * and no two clients keep in step; but all ask soon once anything gets through again.
 * `plan` hears in how many milliseconds to ask; its last word counts.
 */
function retries(plan: (wait: number) => void, first = 15_000, longest = 120_000) {
  let wait = first
  /** When it is asked for again; before any failure, since when it may have been under way. */
  let due = performance.now()

  function planIn(time: number) {
    due = performance.now() + time
    plan(time)
  }

  function hurry(isAnew = false) {
    // the first try may come before a network really works: the waits are short again
    if (isAnew) wait = first
    const time = soon * Math.random()
    if (performance.now() + time < due) planIn(time)
  }

  return {
    fail() {
      // it was already under way when others got through again, and tells nothing new
      const isOvertaken = recovery > due
      if (!isOvertaken) failures++
      waiting.add(hurry)
      planIn(wait * (0.75 + Math.random() / 2))
      wait = Math.min(2 * wait, longest)
      if (isOvertaken) hurry()
    },

    /** It has come, or nobody wants it any more. */
    reset() {
      wait = first
      due = performance.now()
      waiting.delete(hurry)
    },
  }
}

/** When to ask again for what a component shows: `wait` is 0 unless it has failed. */
export function useRetry(first?: number) {
  const wait = shallowRef(0)
  const { fail, reset } = retries((time) => { wait.value = time }, first)
  let isGone = false
  onScopeDispose(() => {
    isGone = true
    reset()
  })

  /** Takes each outcome: whether it got through, or nothing when there was nothing to ask. */
  function settle(isThrough?: boolean) {
    if (isGone) return
    if (isThrough === false) return fail()
    reset()
    wait.value = 0
    if (isThrough) gotThrough()
  }
  return { wait: readonly(wait), settle }
}

/** Asks at a period, 0 for never; after a failure, as for all that has failed. `ask` tells what `settle` takes. */
export function usePolling(ask: () => Promise<boolean | undefined>, period: MaybeRefOrGetter<number>, first?: number) {
  const { wait, settle } = useRetry(first)
  watch(() => toValue(period) > 0, isOn => isOn || settle())
  useInterval(async () => settle(await ask()), () => toValue(period) && (wait.value || toValue(period)))
}

/** For a connection that is made anew after each loss, until it is stopped. */
export function reconnects(connect: () => void) {
  let timer: ReturnType<typeof setTimeout> | undefined
  let aliveSince = Infinity
  const { fail, reset } = retries((time) => {
    clearTimeout(timer)
    timer = setTimeout(connect, time)
  }, 3000, 30_000)

  return {
    /** Something has come over it: a service in trouble may accept a connection and drop it. */
    heard() {
      if (aliveSince < Infinity) return
      aliveSince = performance.now()
      gotThrough()
    },

    lost() {
      if (performance.now() - aliveSince >= STEADY) reset()
      aliveSince = Infinity
      fail()
    },

    stop() {
      clearTimeout(timer)
      aliveSince = Infinity
      reset()
    },
  }
}
