// Axes, legend and slider of charts over time, in the colours of the theme.
import type { DataZoomComponentOption, LegendComponentOption, XAXisComponentOption, YAXisComponentOption } from 'echarts'
import { range } from 'es-toolkit'
import { format, toPlainDecimal } from '@/core/format'
import { formatDates } from '@/core/time'
import { faded, type ChartTheme } from './theme'

/** Makes the text of a value. */
export type Write = (value: number) => string

/** A value with Chinese units; 0 is one too, and a tiny one keeps its digits: 0.0000000034. */
export const figure: Write = value =>
  value && Math.abs(value) < 1 ? toPlainDecimal(value.toPrecision(6)) : format(value, false, false, true)

/** For amounts that stay in US dollars, whatever the reader's currency. */
export const dollars: Write = value => `$${figure(value)}`

export const DAY = 86_400_000
const lettering = ({ text, font }: ChartTheme) => ({ color: text, fontFamily: font, fontSize: 12 })

const byZoom = { year: '{yyyy}', month: '{yyyy}-{MM}', day: '{MM}-{dd}', hour: '{HH}:{mm}', minute: '{HH}:{mm}' }

/** Marks that stood closer than a pattern can tell would read alike. */
const finestStep = (pattern: string) => pattern.includes('h') ? 0 : pattern.includes('d') ? DAY : 31 * DAY

/** Beyond so many days the library's own marks, by weeks and months, read better. */
const FEW_DAYS = 100
/** Where labels don't fit, the library leaves some out. Among more marks than these it does so unevenly. */
const MOST_MARKS = 8

/** Where the labels of days stand while so many of them are in sight. */
export type DayMarks = (inSight?: number) => number[]

/**
 * The labels of a short daily series stand at every n-th day from its first, also where a day is missing.
 * The library counts days anew from each month's first, and from the reader's midnight.
 */
export function dayMarks(times: readonly number[], pattern = 'MM-dd'): DayMarks | undefined {
  const [first = NaN] = times
  const days = times.map(time => Math.round((time - first) / DAY))
  const count = (days.at(-1) ?? 0) + 1
  // most days are there, and each once
  const isDaily = count <= FEW_DAYS && count < 2 * times.length && new Set(days).size === times.length
  if (!isDaily || finestStep(pattern) !== DAY) return undefined
  return (inSight = count) => range(0, count, Math.ceil(inSight / MOST_MARKS)).map(day => new Date(first).setDate(new Date(first).getDate() + day))
}

/**
 * The axis of a series, with labels at these days if there are any.
 * Without a pattern (of `formatDates`) the labels tell years, months, days or hours, as the span asks.
 */
export function timeAxis(theme: ChartTheme, pattern?: string, marks?: DayMarks) {
  const written = pattern ?? (marks && 'MM-dd')
  return {
    type: 'time',
    minInterval: pattern ? finestStep(pattern) : undefined,
    axisLine: { onZero: false, lineStyle: { color: theme.line } },
    axisTick: { show: false },
    axisLabel: {
      ...lettering(theme), hideOverlap: true, textMargin: [0, 8], customValues: marks?.(),
      formatter: written ? (time: number) => formatDates(time, written) : byZoom,
    },
  } satisfies XAXisComponentOption
}

/** One place for each of some days (yyyy-MM-dd), however far apart they lie. */
export const dayAxis = (theme: ChartTheme, days: string[], write = (day: string) => day) => ({
  type: 'category',
  data: days,
  axisLine: { onZero: false, lineStyle: { color: theme.line } },
  axisTick: { show: false },
  axisLabel: { ...lettering(theme), textMargin: [0, 8], formatter: (day: string) => write(day) },
} satisfies XAXisComponentOption)

export interface AxisLook {
  /** Stands above it: 单位($). */
  title?: string
  write?: Write
  /** Draws its line, in the colour of the series that it measures. */
  colour?: string
  /** Whether it holds 0, or is fitted to its values. */
  fromZero?: boolean
  /** Its fixed upper end: 100 for shares; or its greatest value. */
  upTo?: number | 'dataMax'
  /** Its end lies so far above its greatest value, or its highest stack. */
  headroom?: number
  /** Steps are whole numbers: counts, ranks. */
  whole?: boolean
  /** No step is finer than this. */
  finest?: number
  /** The least value is at the top: ranks. */
  inverse?: boolean
  log?: boolean
  /** Its fixed ends, with `steps` equal steps between them. */
  ends?: readonly [least: number, most: number]
  /** Takes the steps of another axis, whose lines are enough. */
  inStep?: boolean
  /** Its fixed lower end. */
  downTo?: number
  /** About how many steps it has. */
  steps?: number
}

/** Steps of another axis may begin one too low: below 0, where the values come near it. Such an axis begins at 0. */
const footInStep = ({ min, max }: { min: number, max: number }) => min >= 0 && min < max / 3 ? 0 : undefined

export function valueAxis(theme: ChartTheme, side: 'left' | 'right', look: AxisLook = {}): YAXisComponentOption {
  const { title, write = figure, fromZero, whole, finest, inverse, log, inStep, headroom, steps = 4 } = look
  const common = {
    position: side,
    min: look.downTo ?? (inStep ? footInStep : undefined),
    alignTicks: inStep,
    inverse,
    splitNumber: steps,
    max: headroom ? ({ max }: { max: number }) => max + headroom : look.upTo,
    name: title,
    nameLocation: inverse ? 'start' : 'end',
    nameGap: 14,
    nameTextStyle: { ...lettering(theme), align: side === 'left' ? 'right' : 'left' },
    axisLine: { show: Boolean(look.colour), onZero: false, lineStyle: { color: look.colour } },
    axisTick: { show: false },
    splitLine: { show: !inStep, lineStyle: { color: faded(theme.muted, 0.16) } },
    axisLabel: { ...lettering(theme), hideOverlap: true, formatter: (value: number) => write(value) },
  } as const
  if (look.ends) return { ...common, type: 'value', min: look.ends[0], max: look.ends[1], interval: (look.ends[1] - look.ends[0]) / steps }
  return log ? { ...common, type: 'log' } : { ...common, type: 'value', scale: !fromZero, minInterval: whole ? 1 : finest }
}

/** One row at the top left; entries that don't fit are paged. Those named in `off` begin switched off. */
export const legend = (theme: ChartTheme, off: readonly string[] = []): LegendComponentOption => ({
  type: 'scroll', top: 0, left: 0, padding: 0, selected: Object.fromEntries(off.map(name => [name, false])),
  icon: 'circle', itemWidth: 12, itemHeight: 12, itemGap: 20, inactiveColor: theme.muted,
  // a paged legend is clipped to its line, and Chinese characters reach above one of 12 px
  textStyle: { ...lettering(theme), lineHeight: 16 },
  pageTextStyle: lettering(theme), pageIconSize: 10, pageIconColor: theme.text, pageIconInactiveColor: theme.line,
})

/** The closest that a zoom comes to so many points: eight of them stay in view. */
export const closest = (points: number) => ({ minSpan: Math.min(100, 800 / points) })

/** A strip of 28 px along the bottom edge. */
export function slider({ accent, line, ground, muted }: ChartTheme): DataZoomComponentOption {
  const shadow = (color: string) => ({ lineStyle: { color, width: 1, opacity: 0.7 }, areaStyle: { color, opacity: 0.12 } })
  const handle = (borderColor: string) => ({ color: ground, borderColor, borderWidth: 1 })
  return {
    type: 'slider', left: 6, right: 10, bottom: 6, height: 28, brushSelect: false, showDetail: false,
    borderColor: line, backgroundColor: 'transparent', fillerColor: faded(accent, 0.08),
    dataBackground: shadow(muted), selectedDataBackground: shadow(accent),
    handleSize: '80%', handleStyle: handle(muted), emphasis: { handleStyle: handle(accent), handleLabel: { show: false } },
  }
}

/** A slider whose handles tell where they stand, with room for that at both its ends. */
export const labelledSlider = (theme: ChartTheme, write: Write, room = 48): DataZoomComponentOption => ({
  ...slider(theme), left: room, right: room + 4, showDetail: true, handleLabel: { show: true }, emphasis: { handleStyle: { borderColor: theme.accent } },
  // within the slider they stand on its line
  textStyle: { ...lettering(theme), fontSize: 11, backgroundColor: theme.ground, padding: [0, 3] }, labelFormatter: value => Number.isFinite(value) ? write(value) : '',
})
