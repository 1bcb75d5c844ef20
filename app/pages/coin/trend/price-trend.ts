// A coin's price with its turnover below it, and two lines to hold against it.
import type { TooltipComponentOption, YAXisComponentOption } from 'echarts'
import { partition } from 'es-toolkit'
import { closest, slider, timeAxis, valueAxis } from '@/components/charts/axes'
import type { ChartOption } from '@/components/charts/kit'
import { faded, type ChartTheme } from '@/components/charts/theme'
import { valueAt, type TimeRow } from '@/components/charts/time-rows'
import { drawSeries } from '@/components/charts/time-series'
import { tooltip, tooltipMarkup, type Told } from '@/components/charts/tooltip'
import { amountText, indexText } from '@/core/amount'
import { formatDateTimeMinute } from '@/core/time'
import { initialUnits, type UnitList } from '@/core/units'
import { dollars, IN_BITCOIN, PRICE, TURNOVER, VALUE } from './trend-rows'

const ORANGE = '#f98210'
export const lines = { 美元价格: { mark: 'var(--green)' }, BTC价格: { mark: ORANGE }, 流通市值: { mark: 'var(--blue)' } }
export type LineName = keyof typeof lines

interface TrendLook {
  shown: readonly LineName[]
  zoomable: boolean
  /** Asked when a tooltip shows, so that new rates draw nothing anew. */
  units: () => UnitList
}

/** Where the turnover's bars stand, in px. The labels of both panes stand right of them; left of them there is room for half a date. */
export const turnoverPane = (zoomable: boolean) => ({ left: 24, right: 88, bottom: zoomable ? 66 : 26, height: zoomable ? 68 : 120 })

const bitcoins = (num: number | null) => amountText({ num, from: 'btc', unit: 'btc' }, initialUnits)

const seriesIn = ({ rise, accent }: ChartTheme) => [
  { name: '美元价格', place: PRICE, colour: rise, write: dollars },
  { name: 'BTC价格', place: IN_BITCOIN, colour: ORANGE, write: bitcoins },
  { name: '流通市值', place: VALUE, colour: accent, write: dollars },
  { name: '成交额', place: TURNOVER, colour: faded(accent, 0.45), write: dollars },
] as const
type TrendSeries = ReturnType<typeof seriesIn>[number]

/** The library rounds tiny values away: they are drawn this many times larger, and told as they are. */
function magnified(rows: readonly TimeRow[], place: number) {
  const last = rows.map(row => valueAt(row, place) ?? 0).findLast(value => value > 0) ?? 1
  const scale = 10 ** Math.max(0, -Math.floor(Math.log10(last)))
  return { scale, points: rows.map((row): [number, number | null] => [row[0], (valueAt(row, place) ?? 0) * scale || null]) }
}

export function priceTrend(rows: readonly TimeRow[], theme: ChartTheme, look: TrendLook): ChartOption {
  const { shown, zoomable } = look
  // the price keeps its axis and its place in the tooltip when its line is off
  const drawn = seriesIn(theme).filter(({ name }) => name === '美元价格' || name === '成交额' || shown.includes(name))
  const pane = { ...turnoverPane(zoomable), outerBoundsMode: 'none' } as const
  const zoom = { xAxisIndex: [0, 1], startValue: rows[0]?.[0], endValue: rows.at(-1)?.[0], ...closest(rows.length) }
  const time = timeAxis(theme)
  return {
    animation: false,
    grid: [{ ...pane, top: 10, bottom: pane.bottom + pane.height + 22, height: 'auto' }, pane],
    xAxis: [0, 1].map(gridIndex => ({
      ...time, gridIndex, containShape: false, splitNumber: 7,
      axisLabel: { ...time.axisLabel, show: gridIndex === 1 }, axisPointer: { label: { show: false } },
    })),
    yAxis: valueAxes(rows, theme),
    axisPointer: { link: [{ xAxisIndex: 'all' }] },
    dataZoom: zoomable ? [{ ...slider(theme), left: pane.left, right: pane.right, realtime: false, ...zoom }, { type: 'inside', ...zoom }] : undefined,
    tooltip: trendTooltip(rows, drawn, theme, look),
    series: drawn.map(one => seriesOf(one, rows, look)),
  }
}

/** The price leads; the other lines stay thin and behind it. */
function seriesOf({ name, place, colour }: TrendSeries, rows: readonly TimeRow[], { shown }: TrendLook) {
  const { points } = magnified(rows, place)
  if (name === '成交额') return { ...drawSeries({ name, kind: 'bar' }, colour, points), xAxisIndex: 1, yAxisIndex: place }
  const isPrice = place === PRICE
  const isOn = shown.includes(name)
  return {
    ...drawSeries({ name, kind: isPrice && isOn ? 'area' : 'line' }, isOn ? colour : 'transparent', points),
    yAxisIndex: place, z: isPrice ? 3 : 2, lineStyle: isPrice ? { width: 1.75 } : { width: 1, opacity: 0.7 },
  }
}

/** Small prices keep their closing zeros: $0.0₉18 would look less than $0.0₉175. */
const axisPrice = (num: number) => num && num < 100 ? indexText({ num, unit: 'usd', type: 3 }, initialUnits) : dollars(num)

/** Steps finer than the last digit of a price would read alike. */
function finestStep(rows: readonly TimeRow[]) {
  const least = rows.reduce((least, row) => Math.min(least, valueAt(row, PRICE) || least), 0.1)
  return 10 ** (Math.floor(Math.log10(least)) - 3)
}

/** One for each place of a row. */
function valueAxes(rows: readonly TimeRow[], theme: ChartTheme): YAXisComponentOption[] {
  const { scale } = magnified(rows, PRICE)
  const write = (value: unknown) => axisPrice(Number(value) / scale)
  const unseen = { show: false, axisPointer: { show: false } }
  const label = { formatter: ({ value }: { value: unknown }) => write(value), backgroundColor: theme.accent, color: theme.ground, padding: [4, 5], margin: 3 }
  return [
    { ...valueAxis(theme, 'right', { write, steps: 5, finest: finestStep(rows) * scale }), axisPointer: { label } },
    { ...unseen, min: ({ min }) => min * 0.9, max: ({ max }) => max * 1.1 },
    { ...unseen, scale: true },
    { ...unseen, gridIndex: 1, min: 0, max: 'dataMax' },
  ]
}

const trendTooltip = (rows: readonly TimeRow[], drawn: TrendSeries[], theme: ChartTheme, { units }: TrendLook): TooltipComponentOption => tooltip(theme, {
  trigger: 'axis',
  transitionDuration: 0,
  axisPointer: { type: 'cross', lineStyle: { color: theme.muted }, crossStyle: { color: theme.muted } },
  // in the half that the pointer isn't in
  position: ([x], _points, _tip, _point, { contentSize: [width], viewSize: [chartWidth] }) => [x < chartWidth / 2 ? chartWidth - width - 100 : 20, 16],
  formatter: (at) => {
    const [pointed] = [at].flat()
    const row = rows[pointed?.dataIndex ?? -1]
    if (!row) return ''
    // the pane under the pointer is told first
    const told = partition(drawn, ({ name }) => name === pointed?.seriesName).flat().map(({ name, colour, place, write }): Told => ({ name, colour, value: write(valueAt(row, place)) }))
    const inYuan = { name: '人民币价格', colour: theme.line, value: amountText({ num: valueAt(row, PRICE), type: 3 }, units()) }
    return tooltipMarkup(formatDateTimeMinute(row[0]), told.toSpliced(1, 0, inYuan))
  },
})
