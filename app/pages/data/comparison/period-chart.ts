// A coin's daily prices, with the marked period on them.
import type { MarkPointComponentOption, YAXisComponentOption } from 'echarts'
import { merge } from 'es-toolkit'
import { closest, dayAxis, dollars, slider, valueAxis } from '@/components/charts/axes'
import type { ChartOption } from '@/components/charts/kit'
import { faded, type ChartTheme } from '@/components/charts/theme'
import { fading } from '@/components/charts/time-series'
import { tooltip, tooltipMarkup } from '@/components/charts/tooltip'
import { asSent, withSign } from '@/core/format'
import { timeOfDay, type DayPrice } from '../frame/day-prices'
import { extremes, priceOn, type Period } from './period'

const NAME = '美元价格'
const PIN = 35
/** Room beside the plot for half a pin; at the right for the prices as well. */
const sides = { left: 40, right: 76 }
/** Room above the line for a pin and a label. */
const HEADROOM = 1.3

type Marks = NonNullable<MarkPointComponentOption['data']>

/** `shown` are the first and the last day in view, until the user zooms; without them, the last tenth. */
export function periodChart(prices: readonly DayPrice[], theme: ChartTheme, period: Period, shown?: readonly [string, string]): ChartOption {
  const { start, end } = period.last ? period : {}
  const zoom = { ...shown ? { startValue: shown[0], endValue: shown[1] } : { start: 90, end: 100 }, ...closest(prices.length) }
  return {
    animation: false,
    grid: { ...sides, top: 20, bottom: 70, outerBoundsMode: 'none' },
    xAxis: { ...dayAxis(theme, prices.map(({ day }) => day)), boundaryGap: prices.length === 1 },
    yAxis: priceAxes(theme),
    dataZoom: [{ ...slider(theme), ...sides, ...zoom }, { type: 'inside', ...zoom }],
    tooltip: tooltip(theme, {
      trigger: 'axis',
      transitionDuration: 0,
      axisPointer: { type: 'cross', label: { show: false }, crossStyle: { color: theme.muted }, lineStyle: { color: theme.muted } },
      formatter: (at) => {
        const point = prices[[at].flat()[0]?.dataIndex ?? -1]
        return point ? tooltipMarkup(point.day, [{ name: NAME, colour: theme.accent, value: dollars(point.price) }]) : ''
      },
    }),
    series: [{
      type: 'line', name: NAME, color: theme.accent, data: prices.map(({ price }) => price),
      symbol: 'circle', showSymbol: prices.length === 1, lineStyle: { width: 1.3 }, areaStyle: { color: fading(theme.accent), opacity: 1 },
      emphasis: { disabled: true },
      markArea: { silent: true, itemStyle: { color: faded(theme.muted, 0.14) }, data: start && end ? [[{ xAxis: start }, { xAxis: end }]] : [] },
      markPoint: {
        silent: true,
        data: [...pin('start', priceOn(prices, start)), ...pin('end', priceOn(prices, end)), ...start && end ? lowAndHigh(prices, start, end, theme) : []],
      },
    }],
  }
}

function priceAxes(theme: ChartTheme): YAXisComponentOption[] {
  const axis = valueAxis(theme, 'right', { write: dollars, fromZero: true })
  // the labels keep clear of a pin on the last day
  const axisLabel = { margin: PIN / 2, showMaxLabel: false }
  return [
    { ...merge(axis, { axisLabel }), min: 0, max: ({ max }) => max * HEADROOM, alignTicks: true },
    // lends the prices its four equal steps, whatever the zoom makes their top
    { type: 'value', position: 'left', min: 0, max: 4, interval: 1, axisLabel: { show: false }, splitLine: { show: false } },
  ]
}

const pin = (name: 'start' | 'end', at?: DayPrice): Marks =>
  at ? [{ name, coord: [at.day, at.price], symbol: `image:///images/ic_${name}.svg`, symbolSize: PIN, symbolOffset: [0, '-50%'] }] : []

function lowAndHigh(prices: readonly DayPrice[], start: string, end: string, theme: ChartTheme): Marks {
  const { low, high } = extremes(prices, start, end)
  if (!low || !high) return []
  const middle = (timeOfDay(start) + timeOfDay(end)) / 2
  const mark = (name: string, { day, price }: DayPrice, down: number): Marks[number] => ({
    name: `${name} ${withSign('$', asSent(price))}`, coord: [day, price], symbol: 'circle', symbolSize: 10,
    itemStyle: { color: theme.ground, borderColor: theme.accent, borderWidth: 2 },
    // it runs into the period, whose ends may be those of the plot
    label: {
      formatter: '{b}', offset: [0, down], align: timeOfDay(day) < middle ? 'left' : 'right',
      color: theme.text, fontFamily: theme.font, fontSize: 12, fontWeight: 500, textBorderColor: theme.ground, textBorderWidth: 3,
    },
  })
  const isUnderPin = high.day === start || high.day === end
  return [mark('阶段低点', low, 20), mark('阶段高点', high, isUnderPin ? -PIN - 10 : -20)]
}
