// Values over time as lines, areas and bars.
import type { GridComponentOption, MarkLineComponentOption, YAXisComponentOption } from 'echarts'
import { uniq } from 'es-toolkit'
import { $chartColorArr } from '@/core/chart-colours'
import { formatDates } from '@/core/time'
import { DAY, dayMarks, figure, labelledSlider, legend, slider, timeAxis, valueAxis, type AxisLook } from './axes'
import type { ChartOption } from './kit'
import { legible, type ChartTheme } from './theme'
import { valueAt, type TimeRow } from './time-rows'
import { drawSeries, type TimeSeries } from './time-series'
import { awayFromPointer, tooltip, tooltipMarkup, type Told } from './tooltip'

export type { TimeRow, TimeSeries }

export interface TimeLook {
  /** One for each value of a row, in their order. */
  series: readonly TimeSeries[]
  /** An axis is there when a series uses it. With bars or a stack it begins at 0, unless told. */
  axes?: Partial<Record<'left' | 'right' | 'outer', AxisLook>>
  legend?: boolean
  /** The names of the legend, where their order isn't that of the series. */
  legendOrder?: readonly string[]
  /** The names that are switched off in the legend at first. */
  legendOff?: readonly string[]
  /** Pattern of the times beside the slider's handles; without one they tell none. */
  sliderTime?: string
  /** A slider under the plot; `wheel` lets wheel and drag in the plot zoom as well. The window of a `fixed` one keeps its width. */
  slider?: boolean | 'wheel' | 'fixed'
  /** Without a slider: wheel and drag in the plot zoom, down to a span of so many milliseconds. */
  wheelDownTo?: number
  /** The times that the slider shows, until the user moves it. */
  zoom?: readonly [from: number, to?: number]
  /** Pattern of the time axis; without one it suits the span, `false` leaves the labels out. */
  axisTime?: string | false
  /** Pattern of the tooltip's time; the day, unless told. */
  tipTime?: string
  /** The tooltip stands in the upper corner away from the pointer, where it covers least of a small plot. */
  tipAside?: boolean
  /** Room beside the plot in px, where no axis makes it for the first or the last date. */
  sideRoom?: number
  /** Changes or adds to the lines of the tooltip. */
  tip?: (told: Told[], row: TimeRow) => Told[]
  /** Moments that get an upright line. */
  marks?: readonly { time: number, label: string }[]
}

/** A zoom shows at least this: between two days stands nothing but the same date, again and again. */
const CLOSEST = 2 * DAY

/** A series with all that its definition leaves open, and its place in the rows. */
type Drawn = ReturnType<typeof settle>[number]

const settle = ({ series, axes }: TimeLook) => series.map((one, place) => {
  const { axis = 'left', colour = $chartColorArr[place % $chartColorArr.length] ?? '' } = one
  const axisLook = axis === 'own' ? undefined : axes?.[axis]
  return { ...one, place, axis, axisLook, colour, axisId: axis === 'own' ? `own ${place}` : axis, write: one.write ?? axisLook?.write ?? figure }
}).filter(({ hidden }) => !hidden)

export function timeChart(rows: readonly TimeRow[], theme: ChartTheme, look: TimeLook): ChartOption {
  const drawn = settle(look).map(one => ({ ...one, colour: legible(one.colour, theme) }))
  const pattern = look.axisTime || undefined
  const marks = dayMarks(rows.map(([moment]) => moment), pattern)
  const time = timeAxis(theme, pattern, marks)
  const zoom = { startValue: look.zoom?.[0], endValue: look.zoom?.[1], minValueSpan: look.slider === 'wheel' ? CLOSEST : undefined }
  return {
    animation: false,
    grid: gridOf(look),
    xAxis: { ...time, axisLabel: { ...time.axisLabel, show: look.axisTime !== false } },
    yAxis: valueAxes(drawn, theme),
    axisPointer: { lineStyle: { color: theme.muted } },
    legend: look.legend ? { ...legend(theme, look.legendOff), data: look.legendOrder?.filter(name => drawn.some(one => one.name === name)) } : undefined,
    dataZoom: look.slider ? [{ ...timeSlider(theme, look), ...zoom }, ...look.slider === 'wheel' ? [{ type: 'inside', ...zoom }] : []] : wheelZoom(look),
    sketchedInDrag: Boolean(look.wheelDownTo),
    dayMarks: marks,
    tooltip: rowTooltip(rows, drawn, theme, look),
    series: drawn.map((one, at) => ({
      ...drawSeries(one, one.colour, rows.map(row => [row[0], plotted(valueAt(row, one.place), one)])),
      yAxisId: one.axisId,
      markLine: at === 0 && look.marks ? markLines(look.marks, theme) : undefined,
    })),
  }
}

const timeSlider = (theme: ChartTheme, { sliderTime, slider: kind }: TimeLook) =>
  sliderTime ? labelledSlider(theme, time => formatDates(time, sliderTime)) : { ...slider(theme), ...kind === 'fixed' && { zoomLock: true, handleSize: 0 } }

/** The browser tells of one move a frame; the library's own throttle would skip some of them. */
const wheelZoom = ({ wheelDownTo }: TimeLook) => wheelDownTo ? [{ type: 'inside', minValueSpan: wheelDownTo, throttle: 0 }] : undefined

/** A logarithmic axis has no place for 0 and less. */
const plotted = (value: number | null, { axisLook }: Drawn) => axisLook?.log && value !== null && value <= 0 ? null : value

/** The plot shrinks until all its labels fit. */
const gridOf = ({ series, legend, slider, marks, sideRoom = 2 }: TimeLook): GridComponentOption => ({
  top: (legend ? 30 : 2) + (marks ? 34 : 0),
  bottom: slider ? 44 : 2,
  left: series.some(({ axis }) => axis !== 'right') ? 2 : sideRoom,
  right: series.some(({ axis }) => axis === 'right') ? 2 : sideRoom,
  outerBoundsMode: 'same',
  outerBoundsContain: 'all',
})

function valueAxes(drawn: Drawn[], theme: ChartTheme): YAXisComponentOption[] {
  // an axis with a fixed end can't follow the steps of another
  const isRightFixed = drawn.some(({ axis, axisLook }) => axis === 'right' && axisLook?.upTo)
  const main = !isRightFixed && drawn.some(({ axis }) => axis === 'left') ? 'left' : 'right'
  return uniq(drawn.map(({ axisId }) => axisId)).map((id) => {
    const carried = drawn.filter(({ axisId }) => axisId === id)
    const look = { fromZero: carried.some(({ kind, stacked }) => kind === 'bar' || stacked), ...carried[0]?.axisLook }
    if (id === 'outer') return { ...valueAxis(theme, 'right', { ...look, inStep: true }), id, offset: 64 }
    if (id !== 'left' && id !== 'right') return { id, show: false, min: 'dataMin', max: 'dataMax' }
    return { ...valueAxis(theme, id, { ...look, inStep: id !== main }), id }
  })
}

const rowTooltip = (rows: readonly TimeRow[], drawn: Drawn[], theme: ChartTheme, { tipTime, tipAside, tip = told => told }: TimeLook) => tooltip(theme, {
  trigger: 'axis',
  transitionDuration: 0,
  position: tipAside ? awayFromPointer : undefined,
  formatter: (at) => {
    const points = [at].flat()
    const row = rows[points[0]?.dataIndex ?? -1]
    if (!row) return ''
    const shown = drawn.filter((_, index) => points.some(({ seriesIndex }) => seriesIndex === index))
    return tooltipMarkup(formatDates(row[0], tipTime), tip(shown.map(({ name, colour, place, write }) => {
      const value = valueAt(row, place)
      return { name, colour, value: value === null ? '--' : write(value) }
    }), row))
  },
})

const markLines = (marks: NonNullable<TimeLook['marks']>, { text, muted, font }: ChartTheme): MarkLineComponentOption => ({
  silent: true,
  symbol: 'none',
  lineStyle: { color: muted, type: 'solid' },
  label: { color: text, fontFamily: font, lineHeight: 15, formatter: '{b}' },
  data: marks.map(({ time, label }) => ({ xAxis: time, name: label })),
})
