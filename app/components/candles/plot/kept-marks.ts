import { isPlainObject } from 'es-toolkit'
import { onBeforeUnmount } from 'vue'
import { cookieStore } from '@/core/storage'
import type { CandleChart, Mark } from './candle-chart'

const isMark = (value: unknown): value is Mark => isPlainObject(value) && typeof value.name === 'string' && Array.isArray(value.points)

/** Brings back what was last drawn under a name, if that was on the same pair: another pair begins without marks. */
export function keepMarks(chart: CandleChart, name: string, pairId: string) {
  const kept = cookieStore.get(name)
  cookieStore.set(name, undefined)
  if (isPlainObject(kept) && kept.pairId === pairId && Array.isArray(kept.marks)) chart.draw(kept.marks.filter(isMark))

  const keep = () => cookieStore.set(name, { pairId, marks: chart.marks })
  window.addEventListener('pagehide', keep)
  onBeforeUnmount(() => {
    keep()
    window.removeEventListener('pagehide', keep)
  })
}
