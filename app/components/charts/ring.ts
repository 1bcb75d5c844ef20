import { percentText } from '@/core/format'
import type { ChartOption } from './kit'
import { palette, type ChartTheme } from './theme'
import { tooltip, tooltipMarkup } from './tooltip'

/** Part of a whole, in per cent. */
export interface Slice {
  name: string
  value: number
  /** Else that of its place in the palette. */
  colour?: string
  /** What it comes to, as it is shown; the tooltip tells it before the share. */
  amount?: string
  /** What the ring is divided by, where that isn't the value. */
  size?: number
}

/** Once the palette is used up, each place has a hue of its own. */
export const sliceColour = ({ colour }: Slice, place: number) => colour ?? palette[place] ?? `hsl(${place * 137.5 % 360}, 40%, 50%)`

/** The places of the slices that are largest. */
export function largestOf(slices: readonly Slice[]): number[] {
  const most = Math.max(...slices.map(({ value }) => value || 0))
  return slices.flatMap(({ value }, place) => (value || 0) === most ? [place] : [])
}

interface RingLook {
  /** What the slices are parts of. */
  title: string
  /** Inner and outer radius, in px or in per cent of the chart's half size; an inner one of 0 makes a pie. */
  radius?: [inner: number | string, outer: number | string]
  /** The places of the slices that stand out. */
  picked?: readonly number[]
}

const raised = { shadowBlur: 10, shadowColor: 'rgba(0, 0, 0, 0.3)' }

export const ring = (slices: readonly Slice[], theme: ChartTheme, { title, radius = ['56%', '90%'], picked }: RingLook): ChartOption => ({
  tooltip: tooltip(theme, {
    // at the far edge: neither the slice nor the text in the middle is covered
    position: ([, y], _slices, _tip, _slice, { contentSize: [width, height], viewSize: [chartWidth, chartHeight] }) =>
      [(chartWidth - width) / 2, y < chartHeight / 2 ? chartHeight - height : 0],
    formatter: at => [at].flat().map(({ name, dataIndex }) => {
      const { amount, value } = slices[dataIndex] ?? {}
      const share = percentText(value)
      return tooltipMarkup(title, [{
        name, value: amount ? `${amount} (${share})` : picked ? share : `${share.replace('%', '')} (${share})`,
      }])
    }).join(''),
  }),
  series: [{
    type: 'pie',
    radius,
    label: { show: false },
    itemStyle: { borderColor: theme.ground, borderWidth: 1 },
    emphasis: { itemStyle: raised },
    data: slices.map((slice, place) => ({
      name: slice.name,
      value: slice.size ?? slice.value,
      itemStyle: { color: sliceColour(slice, place), ...picked && (picked.includes(place) ? raised : { opacity: 0.4 }) },
    })),
  }],
})
