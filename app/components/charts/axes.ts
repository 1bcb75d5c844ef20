// Axes, legend and slider of charts over time, in the colours of the theme.
import type { DataZoomComponentOption, LegendComponentOption, XAXisComponentOption, YAXisComponentOption } from 'echarts'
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

const DAY = 86_400_000
const lettering = ({ text, font }: ChartTheme) => ({ color: text, fontFamily: font, fontSize: 12 })

const byZoom = { year: '{yyyy}', month: '{yyyy}-{MM}', day: '{MM}-{dd}', hour: '{HH}:{mm}', minute: '{HH}:{mm}' }

/** Marks that stood closer than a pattern can tell would read alike. */
const finestStep = (pattern: string) => pattern.includes('h') ? 0 : pattern.includes('d') ? DAY : 31 * DAY

/** Without a pattern (of `formatDates`) the labels tell years, months, days or hours, as the span asks. */
export const timeAxis = (theme: ChartTheme, pattern?: string) => ({
  type: 'time',
  minInterval: pattern ? finestStep(pattern) : undefined,
  axisLine: { onZero: false, lineStyle: { color: theme.line } },
  axisTick: { show: false },
  axisLabel: { ...lettering(theme), hideOverlap: true, textMargin: [0, 8], formatter: pattern ? (time: number) => formatDates(time, pattern) : byZoom },
} satisfies XAXisComponentOption)

/** Beyond so many days the library's own marks, by weeks and months, read better. */
const FEW_DAYS = 100
const MOST_UNLIKE = 15

/**
 * Where the labels of a short daily series may stand: under its points, of which every n-th finds room.
 * The library counts days anew from each month's first, and from the reader's midnight.
 */
export function dailyMarks(times: number[], pattern: string) {
  const isDaily = times.length <= FEW_DAYS && times.every((time, at) => Math.round((time - (times[at - 1] ?? time - DAY)) / DAY) === 1)
  if (!isDaily || finestStep(pattern) !== DAY) return undefined
  // labels of unlike widths, 9-30 and 10-1, would be thinned unevenly: they are few from the start
  const step = pattern.includes('dd') ? 1 : Math.ceil(times.length / MOST_UNLIKE)
  return times.filter((_, at) => at % step === 0)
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
  /** Its labels stand in the plot, on their lines. */
  inside?: boolean
  /** Steps are whole numbers: counts, ranks. */
  whole?: boolean
  /** No step is finer than this. */
  finest?: number
  /** The least value is at the top: ranks. */
  inverse?: boolean
  log?: boolean
  /** Its fixed ends, with `steps` equal steps between them. */
  ends?: readonly [least: number, most: number]
  /** Its ends are the least and the greatest value in sight. */
  tight?: boolean
  /** Its fixed lower end. */
  downTo?: number
  /** About how many steps it has. */
  steps?: number
}

export function valueAxis(theme: ChartTheme, side: 'left' | 'right', look: AxisLook = {}): YAXisComponentOption {
  const { title, write = figure, fromZero, inside, whole, finest, inverse, log, steps = 4 } = look
  const onItsLine = { inside, verticalAlign: 'bottom', margin: 2, lineHeight: 16, textBorderColor: theme.ground, textBorderWidth: 3 } as const
  const common = {
    position: side,
    min: look.tight ? 'dataMin' : look.downTo,
    inverse,
    // labels in the plot lie over the series
    z: inside ? 4 : 0,
    splitNumber: steps,
    max: look.tight ? 'dataMax' : look.upTo,
    name: title,
    nameLocation: inverse ? 'start' : 'end',
    nameGap: inside ? 22 : 14,
    nameTextStyle: { ...lettering(theme), align: side === 'left' === !inside ? 'right' : 'left' },
    axisLine: { show: Boolean(look.colour), onZero: false, lineStyle: { color: look.colour } },
    axisTick: { show: false },
    splitLine: { lineStyle: { color: faded(theme.muted, 0.16) } },
    axisLabel: { ...lettering(theme), hideOverlap: true, formatter: (value: number) => write(value), ...inside && onItsLine },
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
  textStyle: { ...lettering(theme), fontSize: 11 }, labelFormatter: value => Number.isFinite(value) ? write(value) : '',
})
