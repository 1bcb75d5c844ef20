import { triggerRef, watch } from 'vue'
import { useRoute } from 'vue-router'
import { isInterval } from '@/components/candles/intervals'
import { useEntryChoice, useKept } from '@/core/use-kept'

export const engines = [{ value: 'base', text: '基本版' }, { value: 'pro', text: '专业版' }] as const
export type Engine = typeof engines[number]['value']

const isEngine = (text: unknown): text is Engine => engines.some(({ value }) => value === text)

/** How the user last had the chart. */
export const useChartChoices = () => ({
  engine: useKept('klineVersion', isEngine, 'base'),
  interval: useKept('klineIntervals', isInterval, 'D'),
})

/** A choice that stays from pair to pair: each has an entry of its own in the window's history, which takes it over. */
export function useDeskChoice<T>(name: string, byDefault: T) {
  const choice = useEntryChoice(name, byDefault)
  const route = useRoute()
  watch(() => route.params.kline, id => id && triggerRef(choice))
  return choice
}
