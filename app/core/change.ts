import type { Numeric } from './format'

/** From when a change in price is counted: the last 24 hours, or midnight of a time zone. */
export type ChangeBasis = '24H' | 'UTC8' | 'UTC0'

type BasisTexts = readonly [title: string, menuEntry: string, shortTitle: string, tag: string]

export const changeBases: Readonly<Record<ChangeBasis, BasisTexts>> = {
  '24H': ['24H涨幅', '24H涨幅(本站默认)', '24H涨幅', '24H涨幅'],
  'UTC8': ['今日涨幅 UTC+8', '今日涨幅 (北京时间 UTC+8)', '今日涨幅', 'UTC+8'],
  'UTC0': ['今日涨幅 UTC+0', '今日涨幅 (世界标准时间 UTC+0)', '今日涨幅', 'UTC+0'],
}

/** A change in per cent, or one for each basis, in the order of the bases. */
export type Change = Numeric | readonly Numeric[]

export const basesInOrder: readonly ChangeBasis[] = ['24H', 'UTC8', 'UTC0']

/** The signed text of a change: +12.35%, -2.10%, 0%, "--" for what nobody knows, nothing for the empty text. */
export function changeText(change: Change, basis: ChangeBasis = '24H'): string {
  const value = change && typeof change === 'object' ? change[basesInOrder.indexOf(basis)] : change
  if (value === '') return ''
  const number = Number(value ?? NaN)
  return Number.isNaN(number) ? '--' : roundedText(number)
}

/** In per cent; missing when either figure is, or when there was nothing before. */
export const changeBetween = (before?: number | null, now?: number | null) => before && now != null ? (now - before) / before * 100 : undefined

/** A fall keeps its two decimals however small or large it is. */
function roundedText(change: number): string {
  const m = Math.abs(change)
  const isLarge = m >= 10_000
  if (m < 0.01) return change < 0 ? '0.00%' : '0%'
  if (change < 0) return `-${(isLarge ? Math.trunc(m) : m).toFixed(2)}%`
  return `+${isLarge ? Math.trunc(m) : m.toFixed(2)}%`
}
