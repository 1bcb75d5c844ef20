// A dozen lines over ten years can't be drawn anew within a frame. While the user drags the plot, a sketch of them is.
import type { ECharts } from 'echarts/core'
import type { ChartOption } from './kit'

/** Of the chart's width for each point of the sketch, in px. */
const SPACING = 6

/** Every so many points, so that about `room` of them are in sight when a `share` of all is. Both ends stay: the zoom is measured from them. */
export function thinned(points: readonly unknown[], share: number, room: number) {
  const step = Math.ceil(points.length * share / room)
  return points.filter((_, at) => at % step === 0 || at === points.length - 1)
}

const isWheelOrDrag = (event: unknown): event is { batch: [{ start: number, end: number }] } =>
  typeof event === 'object' && event !== null && 'batch' in event

/** Wherever it happens: the library misses a release after a quick move out of the chart. */
function onRelease(action: () => void) {
  const done = new AbortController()
  done.signal.addEventListener('abort', action)
  for (const name of ['pointerup', 'pointercancel']) addEventListener(name, () => done.abort(), { signal: done.signal })
}

/** What is drawn while a `share` of the plot is in the reader's hand: fewer points, and no tooltip. */
export const sketchOf = ({ series }: ChartOption, share: number, width: number) => ({
  series: series.map(({ data }) => ({ data: Array.isArray(data) ? thinned(data, share, width / SPACING) : data })),
  tooltip: { trigger: 'none' },
} as const)

/** Calls back at a press in the zoomed plot, with the share of all points that is in sight, and without one at the release. */
export function onPlotDrag(chart: ECharts, follow: (share?: number) => void) {
  let share = 1
  chart.on('datazoom', (event) => {
    if (isWheelOrDrag(event)) share = (event.batch[0].end - event.batch[0].start) / 100
  })
  chart.getZr().on('mousedown', ({ offsetX, offsetY, which }) => {
    if (share === 1 || which !== 1 || !chart.containPixel('grid', [offsetX, offsetY])) return
    follow(share)
    onRelease(() => chart.isDisposed() || follow())
  })
}
