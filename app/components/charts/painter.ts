import type { ECharts } from 'echarts/core'
import { isEqual, omit, pick } from 'es-toolkit'
import { DAY } from './axes'
import type { ChartOption } from './kit'
import { agreeing } from './marks'
import { onPlotDrag, sketchOf } from './sketch'

const WINDOW = ['start', 'end', 'startValue', 'endValue'] as const
const windowsOf = (option?: ChartOption) => option?.dataZoom?.map(zoom => pick(zoom, WINDOW))

/** What a zoom shows: in per cent of the whole, and in values of its axis. */
type Window = Record<typeof WINDOW[number], number>

/** The windows that a chart shows at present, one for each of its zooms. Dear during a drag: the library copies all data to tell. */
export function shownWindows(chart: ECharts): Window[] {
  const { dataZoom } = chart.getOption()
  return Array.isArray(dataZoom) ? dataZoom : []
}

/** Shows the tooltip at a point of the first series. A zoom that hides the point's `value` on its axis moves there first. */
export function showPoint(chart: ECharts, place: number, value: number) {
  const [shown] = shownWindows(chart)
  if (shown && (value < shown.startValue || value > shown.endValue)) {
    const half = (shown.endValue - shown.startValue) / 2
    chart.dispatchAction({ type: 'dataZoom', startValue: value - half, endValue: value + half })
  }
  chart.dispatchAction({ type: 'showTip', seriesIndex: 0, dataIndex: place })
}

const hasChoices = (event: unknown): event is { name: string, selected: Record<string, boolean> } =>
  typeof event === 'object' && event !== null && 'selected' in event

/**
 * Gives the function that draws on a chart; no option empties it. Each option replaces the one before whole.
 * Only the user's zoom and choices in the legend stay, until an option asks for others than the one before it did.
 * A zoom goes with the period in which it was made too.
 */
export function painter(chart: ECharts) {
  let before: ChartOption | undefined
  let lastPeriod: unknown
  let zoomed: Window[] = []
  let hasMoved = false
  let chosen: Record<string, boolean> = {}
  let marked: number[] | undefined
  let pointer: { x: number, y: number } | undefined

  chart.getZr().on('mousemove', ({ offsetX, offsetY }) => { pointer = { x: offsetX, y: offsetY } })
  chart.getZr().on('globalout', () => { pointer = undefined })
  onPlotDrag(chart, (share) => {
    if (!before?.sketchedInDrag) return
    if (share) chart.dispatchAction({ type: 'hideTip' })
    const { series, tooltip } = before
    chart.setOption(share ? sketchOf(before, share, chart.getWidth()) : { series: series.map(({ data }) => ({ data })), tooltip })
  })
  chart.on('datazoom', () => {
    hasMoved = true
    markDays()
    tellPointed()
  })
  chart.on('legendselectchanged', (event) => {
    if (!hasChoices(event)) return
    if (event.name === before?.alwaysShown) chart.dispatchAction({ type: 'legendSelect', name: event.name })
    else chosen[event.name] = event.selected[event.name] ?? true
  })

  /** The fewer days are in sight, the more of them have room for a label. */
  function markDays() {
    const [shown] = before?.dayMarks ? shownWindows(chart) : []
    if (!shown) return
    const customValues = before?.dayMarks?.((shown.endValue - shown.startValue) / DAY + 1)
    if (isEqual(customValues, marked)) return
    marked = customValues
    chart.setOption({ xAxis: { axisLabel: { customValues } } })
  }

  /** Another day may have come under a resting pointer, or the tooltip gone from under it. */
  function tellPointed() {
    if (pointer && before?.tooltip?.trigger === 'axis') chart.dispatchAction({ type: 'showTip', ...pointer })
  }

  return (option?: ChartOption, period?: unknown) => {
    if (hasMoved) zoomed = shownWindows(chart)
    hasMoved = false
    if (!option) return chart.clear()
    const { dataZoom, legend } = option
    if (period !== lastPeriod || !isEqual(windowsOf(option), windowsOf(before))) zoomed = []
    lastPeriod = period
    chosen = Object.fromEntries(Object.entries(chosen).filter(([name]) => legend?.selected?.[name] === before?.legend?.selected?.[name]))
    before = option
    chart.setOption({
      ...option,
      ...agreeing(chart, option),
      dataZoom: dataZoom?.map((zoom, at) => zoomed[at] ? { ...omit(zoom, WINDOW), ...pick(zoomed[at], ['start', 'end']) } : zoom),
      legend: legend && { ...legend, selected: { ...legend.selected, ...chosen } },
    }, { notMerge: true })
    marked = option.dayMarks?.()
    markDays()
    tellPointed()
  }
}
