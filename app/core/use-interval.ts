import { getCurrentInstance, inject, onActivated, onDeactivated, onScopeDispose, provide, shallowRef, toValue, watch } from 'vue'
import type { InjectionKey, MaybeRefOrGetter } from 'vue'

/** The period of most figures that are asked for again. */
export const FIVE_MINUTES = 300_000

const SHOWN: InjectionKey<() => boolean> = Symbol('shown')
const always = () => true

/** For a tab that is kept by other means than `KeepAlive`: whatever repeats inside it waits while it is put away, as in a hidden window. */
export const provideShown = (isShown: () => boolean) => provide(SHOWN, isShown)

/** Whether the tab that a component stands in shows; outside such a tab it always does. */
export function useShown() {
  if (!getCurrentInstance()) return always
  const isTold = inject(SHOWN, always)
  const isActive = shallowRef(true)
  onActivated(() => { isActive.value = true })
  onDeactivated(() => { isActive.value = false })
  return () => isActive.value && isTold()
}

/**
 * Repeats a task while its component lives, the next time counting from the end of the last.
 * A hidden window or tab waits; shown again, it does at once what has fallen due. A period of 0 stops it.
 */
export function useInterval(task: () => unknown, period: MaybeRefOrGetter<number>) {
  const isShown = useShown()
  let timer: ReturnType<typeof setTimeout> | undefined
  let due = Infinity
  let alive = true

  /** A new period puts off nothing that was due before: one that changes often would never come to its end. */
  function arm(latest = Infinity) {
    clearTimeout(timer)
    const wait = alive ? toValue(period) : 0
    due = wait ? Math.min(latest, Date.now() + wait) : Infinity
    if (wait) timer = setTimeout(runIfShown, due - Date.now())
  }

  async function runIfShown() {
    if (document.hidden || !isShown()) {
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

  watch(() => toValue(period), () => arm(due), { immediate: true })
  watch(isShown, catchUp)
  document.addEventListener('visibilitychange', catchUp)
  onScopeDispose(() => {
    alive = false
    clearTimeout(timer)
    document.removeEventListener('visibilitychange', catchUp)
  })
}
