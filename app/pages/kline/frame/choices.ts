import { isInterval } from '@/components/candles/intervals'
import { useKept } from '@/core/use-kept'

export const engines = [{ value: 'base', text: '基本版' }, { value: 'pro', text: '专业版' }] as const
export type Engine = typeof engines[number]['value']

const isEngine = (text: unknown): text is Engine => engines.some(({ value }) => value === text)

/** How the user last had the chart. */
export const useChartChoices = () => ({
  engine: useKept('klineVersion', isEngine, 'base'),
  interval: useKept('klineIntervals', isInterval, 'D'),
})
