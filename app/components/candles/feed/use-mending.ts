import { debounce, throttle } from 'es-toolkit'
import { onScopeDispose } from 'vue'
import { isTakenBack, MINUTE, type Bar } from './bars'
import type { Place } from './minute-order'

/**
 * Asks again for what a push has spoilt that was from the future, or was taken back: at once, and a minute later,
 * because the service may lag behind its own pushes. However many there are, it asks once a minute. Takes each push with its place.
 */
export function useMending(ask: () => unknown) {
  const soon = throttle(ask, MINUTE)
  const later = debounce(soon, MINUTE)
  onScopeDispose(() => {
    later.cancel()
    soon.cancel()
  })
  return (minute: Bar, { before, isBack }: Place) => {
    if (!isBack && !(before && isTakenBack(before, minute))) return
    soon()
    later()
  }
}
