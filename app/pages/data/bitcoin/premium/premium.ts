// How far bitcoin's price on Coinbase stands above or below that on another exchange.
import { closest, labelledSlider, legend, timeAxis, valueAxis } from '@/components/charts/axes'
import type { ChartOption } from '@/components/charts/kit'
import type { ChartTheme } from '@/components/charts/theme'
import { valueAt, type TimeRow } from '@/components/charts/time-rows'
import { tooltip, tooltipMarkup } from '@/components/charts/tooltip'
import type { PremiumPeriod } from '@/core/api/bitcoin-indicators'
import { formatDates, formatDateTimeMinute } from '@/core/time'

/** Exchange → the place of its price in a row. */
const places = { Binance: 3, Huobipro: 4, OKEX: 2 }
/**
 * Follows the keys of `places`, so an exchange added there is accepted here too.
 */
export type Exchange = keyof typeof places

const INDEX = { name: 'BTC全球指数', colour: '#4A90E2' }

/** A row that lacks one of its three prices is left out; with `unfiltered` only the last one, which may still be in the making. */
export function premiumsOf(rows: readonly TimeRow[], exchange: Exchange, unfiltered = false) {
  // Places 0 and 1 are the index and Coinbase, whichever exchange is compared.
  const pricesOf = (row: TimeRow) => [0, 1, places[exchange]].map(place => valueAt(row, place))
  // Filtered, a 0 or null among the three prices drops the row. Unfiltered, rows before the last
  // stay whatever they lack, but the last needs all its cells filled, those of the other exchanges
  // included.
  const isUsable = (row: TimeRow, at: number) => unfiltered ? at < rows.length - 1 || row.every(Boolean) : pricesOf(row).every(Boolean)
  return rows.filter(isUsable).map((row) => {
    const [index = null, coinbase = null, other = null] = pricesOf(row)
    // Coinbase 98 against 100 gives -2. A missing index doesn't matter here, but without either of
    // the other two prices there is no premium, which then draws no bar.
    return { time: row[0], index, coinbase, other, premium: coinbase === null || other === null ? null : coinbase - other }
  })
}

export type Premium = ReturnType<typeof premiumsOf>[number]

/**
 * The minus follows the dollar sign: -2 reads "$-2.00".
 */
const price = (value: number | null) => value === null ? '--' : `$${value.toFixed(2)}`

const tell = ({ time, index, coinbase, other, premium }: Premium, exchange: Exchange) => tooltipMarkup(formatDateTimeMinute(time), [
  { name: `${INDEX.name}:`, colour: INDEX.colour, value: price(index) },
  { name: 'Coinbase BTC/USD:', value: price(coinbase) },
  { name: `${exchange} BTC/USDT:`, value: price(other) },
  { name: '价差:', value: price(premium) },
])

/** A slot for each point, so that a row which was left out leaves no gap between the bars. */
function slotAxis(points: readonly Premium[], theme: ChartTheme, pattern: string) {
  // Only the look is borrowed from the time axis; a real time axis would space the points by their
  // moments.
  const { axisLine, axisTick, axisLabel } = timeAxis(theme)
  const formatter = (time: string) => formatDates(time, pattern)
  return { type: 'category' as const, data: points.map(({ time }) => time), axisLine, axisTick, axisLabel: { ...axisLabel, formatter } }
}

/** Reaches as far below 0 as above, and doesn't follow the zoom. */
function premiumAxis(points: readonly Premium[], theme: ChartTheme) {
  // Premiums of -2 and 1 give a bound of 2. If the points have only premiums of 0 or none, the 1
  // keeps the axis from collapsing to no height.
  const bound = Math.max(...points.map(({ premium }) => Math.abs(premium ?? 0))) || 1
  // Half the bound as interval puts ticks at both ends, halfway and at 0. Labels lose their
  // fraction: a bound of 5 reads 5, 2, 0, -2, -5.
  return { ...valueAxis(theme, 'left', { title: '溢价($)', write: value => String(Math.trunc(value)) }), min: -bound, max: bound, interval: bound / 2 }
}

/**
 * Draws the premiums as bars on the visible axis and the index as a line on a hidden second one,
 * fitted to its own lowest and highest value.
 */
export function premiumChart(points: readonly Premium[], theme: ChartTheme, exchange: Exchange, period: PremiumPeriod): ChartOption {
  const timeAt = (slot: number, pattern: string) => formatDates(points[slot]?.time ?? NaN, pattern)
  // Opens on the last 30 percent unless `closest` says otherwise, as it is spread last. Slider and
  // inside zoom share these values so that they start alike.
  const zoom = { start: 70, end: 100, ...closest(points.length) }
  // Both sets of bars have a value or null for every point, which keeps them in line with the
  // slots. The shared stack puts them in one place instead of side by side; a premium of 0 counts
  // as positive.
  const bars = (name: string, color: string, isOwn: (premium: number) => boolean) => ({
    type: 'bar' as const, name, color, stack: '溢价', barMaxWidth: 4, data: points.map(({ premium }) => premium !== null && isOwn(premium) ? premium : null),
  })
  return {
    animation: false,
    alwaysShown: INDEX.name,
    legend: legend(theme),
    grid: { top: 30, bottom: 44, left: 2, right: 2, outerBoundsMode: 'same', outerBoundsContain: 'all' },
    xAxis: slotAxis(points, theme, period === '1y' ? 'MM-dd' : 'MM-dd hh:mm'),
    yAxis: [premiumAxis(points, theme), { show: false, min: 'dataMin', max: 'dataMax' }],
    dataZoom: [{ ...labelledSlider(theme, slot => timeAt(slot, period === '24h' ? 'yyyy-MM-dd\nhh:mm' : 'yyyy-MM-dd'), 72), ...zoom }, { type: 'inside', ...zoom }],
    tooltip: tooltip(theme, {
      trigger: 'axis',
      transitionDuration: 0,
      formatter: (at) => {
        // The parameter may be one item or a list. Without an index, -1 finds no point and the
        // tooltip stays empty.
        const point = points[[at].flat()[0]?.dataIndex ?? -1]
        return point ? tell(point, exchange) : ''
      },
    }),
    series: [
      { type: 'line', name: INDEX.name, color: INDEX.colour, yAxisIndex: 1, showSymbol: false, lineStyle: { width: 1.5 }, data: points.map(({ index }) => index) },
      bars('正溢价', '#7DC855', premium => premium >= 0),
      bars('负溢价', '#E56651', premium => premium < 0),
    ],
  }
}
