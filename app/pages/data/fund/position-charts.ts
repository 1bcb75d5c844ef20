import { sortBy } from 'es-toolkit'
import type { ChartOption } from '@/components/charts/kit'
import { ring, type Slice } from '@/components/charts/ring'
import type { ChartTheme } from '@/components/charts/theme'
import type { TrustPosition } from '@/core/api/fund'
import { changeBetween } from '@/core/change'
import { withSign } from '@/core/format'
import { quantityText } from './figures'

/** One for each trust that can be shown. */
const colours = [
  '#0B69EF', '#4A94EA', '#64C0FC', '#05BF7C', '#3DDF82', '#F98210', '#FAC23F', '#C288FD', '#A048EF', '#6A11BA',
  '#F15C80', '#E56651', '#2BB3C0', '#8A9198', '#9BBB3C',
]

/** Each coin's part of the whole value, in per cent. Without a whole there are none. */
export const sharesOf = (positions: readonly TrustPosition[], total?: number): Slice[] => !total ? [] : positions.map(({ coinsymbol, contractvalue }, place) => (
  { name: coinsymbol, value: (contractvalue ?? NaN) / total * 100, colour: colours[place], amount: withSign('$', quantityText(contractvalue)) }
))

/** The list under it tells all that a tooltip could. */
export function shareRing(slices: readonly Slice[], theme: ChartTheme): ChartOption {
  const { series } = ring(slices, theme, { title: '基金持仓占比', radius: [37.5, 67.5] })
  return { series: series.map(one => ({ ...one, silent: true })) }
}

interface MonthChange { name: string, change: number }

/** In per cent, the greatest fall first. A trust that held nothing then has no change. */
export const monthChanges = (positions: readonly TrustPosition[]): MonthChange[] => sortBy(positions.flatMap((position) => {
  const change = changeBetween(position.lastvalue_30day, position.contractvalue)
  return change === undefined ? [] : { name: position.coinsymbol, change: Number(change.toFixed(2)) }
}), ['change'])

export function changeBars(changes: readonly MonthChange[], theme: ChartTheme): ChartOption {
  const values = changes.map(({ change }) => change)
  // with falls among them, every label stands on the free side of the zero line
  const hasFall = values.some(change => change < 0)
  const labelRoom = hasFall ? 60 : 0
  return {
    animation: false,
    grid: { top: 0, bottom: 0, left: labelRoom + 48, right: 64, outerBoundsMode: 'none' },
    xAxis: { type: 'value', show: false, min: Math.min(0, ...values), max: Math.max(0, ...values) },
    yAxis: {
      type: 'category',
      data: changes.map(({ name }) => name),
      axisLine: { lineStyle: { color: theme.line } },
      axisTick: { show: false },
      axisLabel: { color: theme.text, fontFamily: theme.font, interval: 0, margin: labelRoom + 8 },
    },
    series: [{
      type: 'bar',
      name: '每月的涨幅变化率',
      barMaxWidth: 16,
      silent: true,
      data: values.map((value) => {
        const color = value < 0 ? theme.fall : theme.rise
        const position = hasFall && value > 0 ? 'left' : 'right'
        const formatter = `${value > 0 ? '+' : ''}${value}%`
        return { value, itemStyle: { color }, label: { show: value !== 0, position, formatter, color, fontFamily: theme.font, fontSize: 13, fontWeight: 'bold' } }
      }),
    }],
  }
}
