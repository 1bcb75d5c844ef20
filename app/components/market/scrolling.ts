import { onScopeDispose, ref } from 'vue'
import { useFrame } from '@/store'

const PIN_FROM = 300
const STILL_AFTER = 500

/** What the scrolling of the page means for a list: whether it goes on, and whether the list's bar is pinned. */
export function useScrolling() {
  const isScrolling = ref(false)
  const isPinned = ref(false)
  let timer: ReturnType<typeof setTimeout> | undefined

  function follow({ target }: Event) {
    isScrolling.value = true
    clearTimeout(timer)
    timer = setTimeout(() => isScrolling.value = false, STILL_AFTER)
    if (target instanceof HTMLElement && target.matches('.app_container')) isPinned.value = target.scrollTop >= PIN_FROM
  }

  // the container's scroll events don't bubble
  window.addEventListener('scroll', follow, { capture: true, passive: true })
  onScopeDispose(() => {
    clearTimeout(timer)
    window.removeEventListener('scroll', follow, { capture: true })
  })

  return { isScrolling, isPinned }
}

/** Whether live prices stand still: while the page scrolls, and while the flash news are refreshed. */
export function useStillness(): () => boolean {
  const { isScrolling } = useScrolling()
  const frame = useFrame()
  return () => isScrolling.value || frame.newsRefreshing
}
