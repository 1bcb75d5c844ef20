import { onScopeDispose, readonly, ref, toValue, type MaybeRefOrGetter } from 'vue'

/** Longest time in ms that a busy page can hold back one more piece. */
const PATIENCE = 1000

/**
 * How many of a page's pieces are there: the first ones at once, each other one in an idle moment after the first paint.
 */
export function useGradually(all: MaybeRefOrGetter<number>, first = 0) {
  const count = ref(first)
  let next = 0

  function wait() {
    next = requestIdleCallback(() => {
      count.value += 1
      if (count.value < toValue(all)) wait()
    }, { timeout: PATIENCE })
  }

  wait()
  onScopeDispose(() => cancelIdleCallback(next))
  return readonly(count)
}
