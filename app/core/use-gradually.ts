import { computed, onScopeDispose, readonly, ref, toValue, watch, type MaybeRefOrGetter } from 'vue'

/** Longest time in ms that a busy page can hold back the next pieces. */
const PATIENCE = 1000

/**
 * How many pieces of something long are there: the first ones at once, `step` more in each idle moment.
 * So what lies below the fold never delays what is seen.
 */
export function useGradually(all: MaybeRefOrGetter<number>, first = 0, step = 1) {
  const count = ref(first)
  let next = 0

  function grow() {
    cancelIdleCallback(next)
    if (count.value >= toValue(all)) return
    next = requestIdleCallback(() => {
      count.value += step
      grow()
    }, { timeout: PATIENCE })
  }

  watch(() => toValue(all), grow, { immediate: true })
  onScopeDispose(() => cancelIdleCallback(next))

  return readonly(count)
}

/** The rows of a long list that are drawn so far. Unless told, as many come at a time as a window holds. */
export function useDrawn<Row>(all: () => readonly Row[] | undefined, first = 15, step = first) {
  const count = useGradually(() => all()?.length ?? 0, first, step)
  return computed(() => all()?.slice(0, count.value) ?? [])
}
