import { computed } from 'vue'
import { useGradually } from '@/core/use-gradually'

/** About what a window holds. */
const STEP = 15

/** The rows that are drawn so far: a long list laid out at once would hold up the press on its tab. */
export function useDrawn<Row>(all: () => readonly Row[] | undefined) {
  const count = useGradually(() => all()?.length ?? 0, STEP, STEP)
  return computed(() => all()?.slice(0, count.value) ?? [])
}
