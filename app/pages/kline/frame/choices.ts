import { shallowRef, watch } from 'vue'
import { isInterval } from '@/components/candles/intervals'
import { localStore } from '@/core/storage'

export const engines = [{ value: 'base', text: '基本版' }, { value: 'pro', text: '专业版' }] as const
export type Engine = typeof engines[number]['value']

const isEngine = (text: unknown): text is Engine => engines.some(({ value }) => value === text)

function useKept<T extends string>(key: string, isValid: (text: unknown) => text is T, byDefault: NoInfer<T>) {
  const kept = localStore.getItem(key)
  const choice = shallowRef<T>(isValid(kept) ? kept : byDefault)
  watch(choice, value => localStore.setItem(key, value))
  return choice
}

/** How the user last had the chart. */
export const useChartChoices = () => ({
  engine: useKept('klineVersion', isEngine, 'base'),
  interval: useKept('klineIntervals', isInterval, 'D'),
})
