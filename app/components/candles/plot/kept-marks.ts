import { isPlainObject } from 'es-toolkit'
import { onScopeDispose } from 'vue'
import { cookieStore } from '@/core/storage'
import type { CandleChart, Mark } from './candle-chart'

const KEY = 'klineMarks'

const isMark = (value: unknown): value is Mark => isPlainObject(value) && typeof value.name === 'string' && Array.isArray(value.points)

/** Brings back what was drawn on a pair before the window was reloaded. It ends with the chart: another pair begins without marks. */
export function keepMarksOverReload(chart: CandleChart, pairId: string) {
  const kept = cookieStore.get(KEY)
  cookieStore.set(KEY, undefined)
  if (isPlainObject(kept) && kept.pairId === pairId && Array.isArray(kept.marks)) chart.draw(kept.marks.filter(isMark))

  const keep = () => cookieStore.set(KEY, { pairId, marks: chart.marks })
  window.addEventListener('pagehide', keep)
  onScopeDispose(() => window.removeEventListener('pagehide', keep))
}
