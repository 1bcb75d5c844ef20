import { useScrolling } from '@/core/scroll'
import { useFrame } from '@/store'

/** Whether live prices stand still: while the page scrolls, and while the flash news are refreshed. */
export function useStillness(): () => boolean {
  const isScrolling = useScrolling()
  const frame = useFrame()
  return () => isScrolling.value || frame.newsRefreshing
}
