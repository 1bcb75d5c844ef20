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

/** From a press in the zoomed plot until its release, an option that is `sketchedInDrag` shows fewer points and no tooltip. */
export function sketchInDrag(chart: ECharts, shown: () => ChartOption | undefined) {
  let share = 1

  function drawInFull() {
    const option = shown()
    if (option && !chart.isDisposed()) chart.setOption({ series: option.series.map(({ data }) => ({ data })), tooltip: option.tooltip })
  }

  chart.on('datazoom', (event) => {
    if (isWheelOrDrag(event)) share = (event.batch[0].end - event.batch[0].start) / 100
  })
  chart.getZr().on('mousedown', ({ offsetX, offsetY, which }) => {
    const option = shown()
    if (!option?.sketchedInDrag || share === 1 || which !== 1 || !chart.containPixel('grid', [offsetX, offsetY])) return
    const series = option.series.map(({ data }) => ({ data: Array.isArray(data) ? thinned(data, share, chart.getWidth() / SPACING) : data }))
    chart.dispatchAction({ type: 'hideTip' })
    chart.setOption({ series, tooltip: { trigger: 'none' } })
    onRelease(drawInFull)
  })
}
