import { onScopeDispose, readonly, shallowRef } from 'vue'

/** Counts the times that the window has come back after it was hidden for `least` milliseconds or more. */
export function useAbsences(least: number) {
  const count = shallowRef(0)
  let hiddenSince = document.hidden ? Date.now() : Infinity

  function follow() {
    if (!document.hidden && Date.now() - hiddenSince >= least) count.value++
    hiddenSince = document.hidden ? Date.now() : Infinity
  }

  document.addEventListener('visibilitychange', follow)
  onScopeDispose(() => document.removeEventListener('visibilitychange', follow))
  return readonly(count)
}
