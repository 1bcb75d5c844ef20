import type { ChartTheme } from './theme'
import { tooltip, tooltipMarkup } from './tooltip'
import type { ChartOption } from './use-chart'

/** Part of a whole. */
export interface Slice {
  name: string
  value: number
  colour: string
}

export interface RingLook {
  /** What the slices are parts of. */
  title: string
  /** Inner and outer radius, in px or in per cent of the chart's half size; an inner one of 0 makes a pie. */
  radius?: [inner: number | string, outer: number | string]
}

export const ring = (slices: readonly Slice[], theme: ChartTheme, { title, radius = ['50%', '92%'] }: RingLook): ChartOption => ({
  tooltip: tooltip(theme, {
    // at the far edge: neither the slice nor the text in the middle is covered
    position: ([, y], _slices, _tip, _slice, { contentSize: [width, height], viewSize: [chartWidth, chartHeight] }) =>
      [(chartWidth - width) / 2, y < chartHeight / 2 ? chartHeight - height : 0],
    formatter: at => [at].flat().map(({ name, value, percent }) =>
      tooltipMarkup(title, [{ name, value: `${value} (${percent}%)` }])).join(''),
  }),
  series: [{
    type: 'pie',
    radius,
    label: { show: false },
    data: slices.map(({ name, value, colour }) => ({ name, value, itemStyle: { color: colour } })),
  }],
})
