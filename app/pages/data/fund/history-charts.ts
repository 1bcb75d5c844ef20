// A trust's past. Its amounts stay in US dollars, whatever the reader's currency.
import { dayAxis, dollars, figure } from '@/components/charts/axes'
import type { ChartOption } from '@/components/charts/kit'
import type { ChartTheme } from '@/components/charts/theme'
import { timeChart, type TimeLook, type TimeRow } from '@/components/charts/time-chart'
import { fromSeconds, valueAt } from '@/components/charts/time-rows'
import { drawSeries, type TimeSeries } from '@/components/charts/time-series'
import type { CostRow } from '@/core/api/fund'
import { changeBetween } from '@/core/change'
import { percentText, rounded } from '@/core/format'
import { formatDates } from '@/core/time'
import { exactText } from './figures'

const GREEN = '#4DB790'
const SKY = '#79C5F7'

const byDay = { legend: true, axisTime: 'yyyy-MM-dd' }
const priceAxis = { title: '指数($)' }
const priceText = (price: number) => `$${price < 1 ? figure(price) : exactText(price)}`

export const holdingLook = (symbol: string): TimeLook => ({
  ...byDay,
  series: [
    { name: `${symbol}全球指数`, colour: GREEN, dense: true, write: priceText },
    { name: `${symbol}持仓量`, colour: SKY, kind: 'area', axis: 'right', dense: true, write: exactText },
  ],
  axes: { left: priceAxis, right: { title: '持仓量' } },
})

export const sharePriceLook: TimeLook = {
  ...byDay,
  series: [{ name: '二级市场GBTC价格', colour: GREEN, write: priceText }, { name: '灰度GBTC价格', colour: '#0B69EF', write: priceText }],
  axes: { left: priceAxis },
  // The premium runs from the second series, the trust's own price, to the first, its price on the
  // market. With 12 on the market and 10 of its own it is (12 - 10) / 10, told as 20.00%. Both
  // come from the row and not from `told`, so this line doesn't depend on which series are
  // switched on.
  tip: (told, row) => [...told, { name: '溢价率', value: percentText(changeBetween(valueAt(row, 1), valueAt(row, 0))) }],
}

/** Value, cost and average cost are drawn; the coins held follow them, for the tooltip. */
export const costRows = (rows: readonly CostRow[]) => fromSeconds(rows.map(([time, held, ...drawn]): TimeRow => [time, ...drawn, held]))
/**
 * A place among the values after the time, counted from zero. `costRows` turns [time, held, value,
 * cost, average] into [time, value, cost, average, held]; one more drawn value would move the
 * coins on.
 */
const HELD = 3

function valueAndCost(symbol: string, shape: Partial<TimeSeries>) {
  const series = [{ ...shape, name: `${symbol}持仓价值`, colour: GREEN, write: dollars }, { ...shape, name: `${symbol}预估持仓成本`, colour: SKY, write: dollars }]
  // Lines are matched by name, since `told` may lack a series and a line's place in it then proves
  // nothing.
  const tip: TimeLook['tip'] = (told, row) =>
    told.map(line => series.some(({ name }) => name === line.name) ? { ...line, value: `${line.value}(${rounded(valueAt(row, HELD))})` } : line)
  return { ...byDay, series, tip }
}

/**
 * The average cost is added after `valueAndCost` has made its tooltip, so its line gets no coins
 * in brackets.
 */
export function costLook(symbol: string): TimeLook {
  const look = valueAndCost(symbol, { kind: 'area', axis: 'right' })
  return {
    ...look,
    series: [...look.series, { name: `${symbol}预估持仓均价`, colour: '#FF9512', write: price => `$${price.toFixed(4)}` }],
    axes: { left: priceAxis, right: { title: '价值($)', fromZero: true } },
  }
}

/** Periods differ in length, so each has a place of its own under its first day, not one on a line of time. */
export function costBars(rows: readonly TimeRow[], theme: ChartTheme, symbol: string): ChartOption {
  // The spread of `timeChart` must stay first below: its time axis and series give way to ones
  // that place each row by its index.
  const look = { ...valueAndCost(symbol, { kind: 'bar' }), axes: { left: priceAxis } }
  return {
    ...timeChart(rows, theme, look),
    xAxis: dayAxis(theme, rows.map(([time]) => formatDates(time))),
    series: look.series.map((one, place) => ({ ...drawSeries(one, one.colour, rows.map((row, at) => [at, valueAt(row, place)])), barMaxWidth: 16 })),
  }
}
