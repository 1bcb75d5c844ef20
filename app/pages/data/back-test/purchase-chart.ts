/*
 * Draws the purchases of a replayed plan as three lines over their days. One table of lines feeds
 * both the series and the tooltip, so names, colours and fields agree between them.
 */
import { dayAxis, legend, valueAxis } from '@/components/charts/axes'
import type { ChartOption } from '@/components/charts/kit'
import { legible, type ChartTheme } from '@/components/charts/theme'
import { tooltip, tooltipMarkup } from '@/components/charts/tooltip'
import { dollarText } from '@/core/format'
import { figureText, type Purchase } from './replay'

/**
 * `axis` is an index into `yAxis` below: quantities stand on the left at 0, both prices share the
 * right at 1.
 */
const lines = [
  { name: '定投数量', field: 'buynum', colour: '#43484D', dot: 6, axis: 0, write: figureText },
  { name: '定投均价', field: 'fixaverage', colour: '#4A90E2', dot: 3, axis: 1, write: dollarText },
  { name: '买入价格', field: 'buyPrice', colour: '#F5A622', dot: 6, axis: 1, write: dollarText },
] as const

function told(record: Purchase, theme: ChartTheme) {
  return lines.map(({ name, field, colour, write }) => {
    // Only the average cost can be null, while nothing is held yet.
    const value = record[field]
    return { name, colour: legible(colour, theme), value: value === null ? '--' : write(value) }
  })
}

/**
 * Days lose their year on the axis: 2021-03-08 reads 03-08.
 */
export const purchaseChart = (records: readonly Purchase[], theme: ChartTheme): ChartOption => ({
  animation: false,
  grid: { top: 34, bottom: 2, left: 2, right: 2, outerBoundsMode: 'same', outerBoundsContain: 'all' },
  legend: legend(theme),
  xAxis: dayAxis(theme, records.map(({ date }) => date), day => day.slice(5)),
  yAxis: [
    valueAxis(theme, 'left', { title: '数量' }),
    { ...valueAxis(theme, 'right', { title: '均价' }), max: 'dataMax', splitLine: { show: false } },
  ],
  tooltip: tooltip(theme, {
    trigger: 'axis',
    transitionDuration: 0,
    // `at` may be one point or a list; with no point the index falls to -1, which finds no record
    // and gives an empty tooltip.
    formatter: (at) => {
      const record = records[[at].flat()[0]?.dataIndex ?? -1]
      return record ? tooltipMarkup(record.date, told(record, theme)) : ''
    },
  }),
  series: lines.map(({ name, field, colour, dot, axis }) => ({
    type: 'line', name, color: legible(colour, theme), yAxisIndex: axis, data: records.map(record => record[field]),
    symbol: 'circle', symbolSize: dot, lineStyle: { width: 1.5 },
  })),
})
