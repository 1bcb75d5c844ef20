// One line, area or row of bars of a chart over time.
import type { Write } from './axes'
import type { Series } from './kit'
import { faded } from './theme'

export interface TimeSeries {
  name: string
  /** Else that of its place among the series' colours. */
  colour?: string
  /** A line, unless told. */
  kind?: 'line' | 'area' | 'bar'
  /** The left one, unless told. `outer` is a second one at the right; `own` is unseen, and spreads the series over the plot's height. */
  axis?: 'left' | 'right' | 'outer' | 'own'
  /** Lies on top of the other stacked series of its axis. */
  stacked?: boolean
  /** Its value in the tooltip; else as its axis writes it. */
  write?: Write
  /** Switched off by a control outside the chart. */
  hidden?: boolean
  /** Its area reaches down to the foot of the plot, not to 0. */
  grounded?: boolean
  /** One of many long lines: thin, and drawn with no more points than the plot has pixels. */
  dense?: boolean
  /** Drawn over the series that follow it. */
  onTop?: boolean
  smooth?: boolean
  /** The greatest width of its bars in px. */
  barWidth?: number
  /** Runs on over rows without a value: for series whose times differ. */
  bridged?: boolean
}

type Point = [time: number, value: number | null]

export const fading = (colour: string) => ({
  type: 'linear' as const, x: 0, y: 0, x2: 0, y2: 1,
  colorStops: [{ offset: 0, color: faded(colour, 0.24) }, { offset: 1, color: faded(colour, 0) }],
})

/**
 * What keeps a dozen long lines quick under a drag. Of days that share a pixel all series keep the same one, with its true value,
 * so that the tooltip tells them all; the library's own samplings choose a day for each series, or make a value up.
 */
const lightly = (color: string, kind: TimeSeries['kind']) => ({
  sampling: (values: ArrayLike<number>) => values[Math.min(Math.round(values.length / 2), values.length - 1)] ?? NaN,
  lineStyle: { width: 1 },
  areaStyle: kind === 'area' ? { color, opacity: 0.2 } : undefined,
  emphasis: { disabled: true },
  silent: true,
})

export function drawSeries(series: TimeSeries, color: string, data: Point[]) {
  const { name, kind = 'line', axis = 'left', stacked, grounded, dense, onTop, smooth, bridged, barWidth = 24 } = series
  const common = { name, color, data, stack: stacked ? `${axis} ${kind}` : undefined }
  if (kind === 'bar') return { ...common, type: 'bar', barMaxWidth: barWidth, emphasis: { disabled: true } } satisfies Series

  // a value between two gaps makes no line: it needs a dot to be seen
  const has = (at: number) => data[at]?.[1] != null
  const isAlone = (at: number) => has(at) && !has(at - 1) && !has(at + 1)
  const hasDots = data.length === 1 || (!bridged && data.some((_, at) => isAlone(at)))
  const origin: 'start' | 'auto' = grounded ? 'start' : 'auto'
  const areaStyle = kind === 'area' ? { color: stacked ? faded(color, 0.4) : fading(color), opacity: 1, origin } : undefined
  return {
    ...common,
    type: 'line',
    smooth,
    smoothMonotone: 'x',
    connectNulls: bridged,
    symbol: 'circle',
    showSymbol: hasDots,
    symbolSize: hasDots ? (_, { dataIndex }) => isAlone(dataIndex) ? 5 : 0 : 5,
    lineStyle: { width: 1.5 },
    ...onTop && { z: 4 },
    areaStyle,
    // the library would lighten it under the pointer, and can't read a faded colour
    emphasis: { areaStyle },
    ...dense && lightly(color, kind),
  } satisfies Series
}
