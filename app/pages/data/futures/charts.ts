// The charts of the last 30 days.
import { dollars, type Write } from '@/components/charts/axes'
import { namedRows, seriesByName, stackedBars } from '@/components/charts/by-name'
import type { ChartOption, Series } from '@/components/charts/kit'
import type { ChartTheme } from '@/components/charts/theme'
import { timeChart, type TimeLook, type TimeRow } from '@/components/charts/time-chart'
import { fromSeconds } from '@/components/charts/time-rows'
import type { Told } from '@/components/charts/tooltip'
import type { LiquidationDays, OrderSizeDay } from '@/core/api/futures-data'
import { $chartColorArr } from '@/core/chart-colours'
import { percentText } from '@/core/format'
import { onBeijingClock } from '@/core/time'

const LONG = '#7DC855'
const SHORT = '#E56651'

/** Open interest or volume by exchange, always in dollars. */
export const trendLook = (names: string[]): TimeLook => ({
  series: seriesByName(names, { ...stackedBars, colours: $chartColorArr.slice(0, 5), write: dollars, barWidth: 8 }),
  axes: { left: { title: '单位($)', steps: 2, upTo: 'dataMax' } },
  axisTime: 'yyyy-MM-dd',
  legend: true,
  slider: 'fixed',
})

/** One way to divide each day's liquidations. */
export type Split = (days: LiquidationDays) => Pick<TimeLook, 'series'> & { rows: TimeRow[] }

/**
 * Names and colours go by place, so both must keep the order of the values after each time: long
 * first, then short.
 */
export const bySide: Split = ({ jd30 }) =>
  ({ rows: fromSeconds(jd30), series: seriesByName(['多单', '空单'], { ...stackedBars, colours: [LONG, SHORT] }) })

export const byExchange: Split = ({ jd30e }) => {
  const { names, rows } = namedRows(jd30e?.exchanges, jd30e?.kline)
  return { rows, series: seriesByName(names, stackedBars) }
}

/** Liquidations in the reader's currency, which has that sign. */
export const splitLook = (series: TimeLook['series'], sign: string, write: Write): TimeLook =>
  ({ series, axes: { left: { title: `单位(${sign})`, write, whole: true } }, axisTime: 'MM-dd', tipTime: 'yyyy-MM-dd hh:mm', legend: true })

/** The first two lend their names and colours to the legend, which explains the colours of all bubbles. */
const sizes = [
  { key: 'b', name: '爆仓多单占比>50%', colour: LONG, label: '大单爆仓总额' },
  { key: 'm', name: '爆仓空单占比>50%', colour: SHORT, label: '中单爆仓总额' },
  { key: 's', name: '小单多', colour: LONG, label: '小单爆仓总额' },
] as const
/**
 * The keys stay literal types through `as const`, which lets `bubbles` and `toldOf` read a day's
 * figures by them.
 */
type Size = typeof sizes[number]

/**
 * Exactly half counts as short, and so does a share that is missing.
 */
const sideColour = (longShare = 0) => longShare > 50 ? LONG : SHORT

/**
 * The price rows, the bubbles and the tooltip's search all take their times from here. They must
 * go on doing so, or bubbles would leave the price line and the tooltip would find no day.
 */
const timeOf = (seconds: number) => onBeijingClock(seconds * 1000)

/**
 * The root makes a bubble's area, not its width, grow with the amount: 100,000,000 gives 10,000 /
 * 500 = 20 px, a quarter of that gives 10 px. A missing amount becomes "-", which ECharts takes as
 * no point. The series colour serves the legend, while each bubble has its own by the long share.
 */
const bubbles = (days: readonly OrderSizeDay[], { key, name, colour }: Size): Series => ({
  type: 'scatter', name, color: colour, yAxisId: 'right',
  data: days.map(({ time, [key]: figures }) => ({
    value: [timeOf(time), figures?.[0] ?? '-'], symbolSize: Math.sqrt(figures?.[0] ?? 0) / 500, itemStyle: { color: sideColour(figures?.[1]) },
  })),
})

/**
 * `day` may be undefined and each figure may be missing. An amount of 0 is still written, as only
 * null and undefined become "--".
 */
function toldOf(day: OrderSizeDay | undefined, { key, label }: Size, write: Write): Told {
  const [amount, long, short] = day?.[key] ?? []
  return { name: label, colour: sideColour(long), value: [amount == null ? '--' : write(amount), `多 ${percentText(long)}`, `空 ${percentText(short)}`].join('\u2003') }
}

/** Liquidations by the size of their orders, as bubbles along the coin's price. Only the tooltip is in the reader's currency. */
export function sizeChart(days: readonly OrderSizeDay[], theme: ChartTheme, symbol: string, write: Write): ChartOption {
  const index = { name: `${symbol}全球指数`, colour: theme.text, write }
  const chart = timeChart(days.map(({ time, price }) => [timeOf(time), price]), theme, {
    series: [index, ...sizes.map(({ name }) => ({ name, axis: 'right' as const }))],
    axes: { left: { title: '价格($)', steps: 3, whole: true }, right: { title: '爆仓($)', steps: 3, whole: true, fromZero: true } },
    axisTime: 'MM-dd',
    legend: true,
    legendOrder: [index, ...sizes.slice(0, 2)].map(({ name }) => name),
    // What the chart tells of the sizes is dropped, because their series have no values in the
    // time rows. The three lines are made anew from the day with the same time.
    tip: (told, [time]) => [
      ...told.filter(({ name }) => name === index.name),
      ...sizes.map(size => toldOf(days.find(day => timeOf(day.time) === time), size, write)),
    ],
  })
  // Of the time chart's series only the price line is kept; the three for the sizes were there for
  // their names and axis, and the bubbles take their places. The legend can't be clicked, since
  // its two entries stand for colours that bubbles of every size may have.
  return { ...chart, legend: { ...chart.legend, selectedMode: false }, series: [...chart.series.slice(0, 1), ...sizes.map(size => bubbles(days, size))] }
}
