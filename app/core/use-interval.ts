import { onScopeDispose, toValue, watch, type MaybeRefOrGetter } from 'vue'

/** The period of most figures that are asked for again. */
export const FIVE_MINUTES = 300_000

/**
 * Repeats a task while its component lives, the next time counting from the end of the last.
 * A hidden window waits; shown again, it does at once what has fallen due. A period of 0 stops it.
 */
export function useInterval(task: () => unknown, period: MaybeRefOrGetter<number>) {
  let timer: ReturnType<typeof setTimeout> | undefined
  let due = Infinity
  let alive = true

  function arm() {
    clearTimeout(timer)
    const wait = alive ? toValue(period) : 0
    due = wait ? Date.now() + wait : Infinity
    if (wait) timer = setTimeout(runIfShown, wait)
  }

  async function runIfShown() {
    if (document.hidden) {
      // due now, even if the clock is set back before the window shows again
      due = 0
      return
    }
    due = Infinity
    try {
      await task()
    } finally {
      arm()
    }
  }

  // Timers of a hidden window run late, so the clock decides.
  function catchUp() {
    if (Date.now() < due) return
    clearTimeout(timer)
    void runIfShown()
  }

  watch(() => toValue(period), arm, { immediate: true })
  document.addEventListener('visibilitychange', catchUp)
  onScopeDispose(() => {
    alive = false
    clearTimeout(timer)
    document.removeEventListener('visibilitychange', catchUp)
  })
}
