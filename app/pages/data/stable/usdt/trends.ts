// The charts of USDT over time.
import { uniqBy } from 'es-toolkit'
import type { AxisLook } from '@/components/charts/axes'
import type { TimeRow } from '@/components/charts/time-chart'
import { fromSeconds, valueAt } from '@/components/charts/time-rows'
import type { DataOf } from '@/core/api'
import { rowsOf, type List } from '@/core/api/envelope'
import type { StablePeriod, UsdtAddBurnPoint } from '@/core/api/stable-coins'
import { $formatPrice, asSent, format, rounded } from '@/core/format'
import type { Call } from '@/core/request'
import { defineTrend, shortPeriods, timePatterns, type Plotted } from '../trend'

const ORANGE = '#F5A622'
const BLUE = '#4A90E2'
/**
 * Also the colour of the upper bars in the exchange flows, so a change shows there too.
 */
export const GREEN = '#7DC855'

/** An axis from the least of some values, in four steps of whole hundredths: its labels have two decimals. */
function fitted(title: string, values: (number | null)[]): AxisLook {
  // Nulls must go first: Math.min would count them as 0 and pull the axis down to it.
  const known = values.filter(value => value !== null)
  const least = Math.floor(Math.min(...known) * 100)
  // From 7.10 to 7.47 there are 37 hundredths; a quarter is 9.25, rounded up to 10, so the axis
  // ends at 7.50. The least step of 1 keeps it from having no length when all values are equal.
  const step = Math.max(1, Math.ceil((Math.max(...known) * 100 - least) / 4))
  // With nothing known, the least and the step aren't finite numbers, so no ends are given.
  return { title, write: value => value.toFixed(2), ends: known.length ? [least / 100, (least + 4 * step) / 100] : undefined }
}

/** A price or an index of 0 is a missing one. */
const quoted = (row: TimeRow, place: number) => valueAt(row, place) || null

export function plotIndices({ kline, data }: DataOf<'usdttend'>, period: StablePeriod): Plotted {
  // Rows are the same if their joined text is the same, time included, and the first one stays.
  // The places given to quoted count from behind the time and skip 2, the premium; in the new row
  // the dollar index stands at 3, counted with the time.
  const rows = uniqBy(fromSeconds(kline), String).map(row => [row[0], quoted(row, 0), quoted(row, 1), quoted(row, 3)] as const)
  return {
    rows,
    time: data?.[0],
    look: {
      ...timePatterns(period),
      legend: true,
      series: [
        { name: 'USDT场外均价', colour: ORANGE, write: asSent },
        { name: 'USD汇率', colour: BLUE, write: asSent },
        { name: '美元指数', colour: GREEN, write: asSent, axis: 'right' },
      ],
      axes: { left: fitted('价格(¥)', rows.flatMap(([, price, rate]) => [price, rate])), right: fitted('美元指数', rows.map(row => row[3])) },
    },
  }
}

/**
 * Reads the same reply as plotIndices but takes the premium and the BTC index. The premium isn't
 * passed through quoted, because 0 is a real premium.
 */
const plotPremium = ({ kline, data }: DataOf<'usdttend'>, period: StablePeriod): Plotted => ({
  rows: fromSeconds(kline).map(row => [row[0], valueAt(row, 2), quoted(row, 4)]),
  time: data?.[0],
  look: {
    ...timePatterns(period),
    legend: true,
    series: [
      { name: 'USDT溢价率', colour: ORANGE, write: value => `${rounded(value)}%`, axis: 'right' },
      { name: 'BTC全球指数', colour: BLUE, write: value => `$${asSent(value)}` },
    ],
    axes: { left: { title: '价格', steps: 2 }, right: { title: '溢价率', steps: 2 } },
  },
})

const whole = (value: number) => format(Math.trunc(value))

const plotTransfers = (rows: DataOf<'usdttransfer'>, period: StablePeriod): Plotted => ({
  rows: fromSeconds(rows),
  time: rowsOf(rows).at(-1)?.[0],
  look: {
    ...timePatterns(period),
    legend: true,
    series: [
      { name: '转账数量', colour: ORANGE, kind: 'area', write: whole },
      { name: '转账次数', colour: BLUE, kind: 'area', write: whole, axis: 'right' },
    ],
    axes: { left: { title: '转账数量', steps: 3, fromZero: true }, right: { title: '转账次数', steps: 3, fromZero: true } },
  },
})

/**
 * Expects the total as the first entry of a day's list, and in each pair the burnt amount before
 * the issued one.
 */
export function plotAddBurn(kline: List<UsdtAddBurnPoint>): Plotted {
  // Keyed by the service's time, so the tooltip can find a day again. If a time comes twice, the
  // later list replaces the earlier one.
  const days = new Map(rowsOf(kline).map(({ time, list }) => [time, rowsOf(list)]))
  const count = (amount?: number) => $formatPrice(amount) || '--'
  return {
    // the service's own time comes last, for the tooltip: the first one is moved to the reader's clock
    rows: fromSeconds([...days].map(([time, [total]]) => [time, total?.data?.[0], total?.data?.[1], time])),
    look: {
      axisTime: 'MM-dd',
      legend: true,
      legendOrder: ['增发', '销毁'],
      series: [{ name: '销毁', colour: '#858A90', kind: 'bar', stacked: true }, { name: '增发', colour: GREEN, kind: 'bar', stacked: true }],
      axes: { left: { title: '单位(个)' } },
      // Place 2 is the unmoved time, behind the burnt and issued amounts. NaN is no day's key, so
      // a row without that time gets no lines. The first entry is named as the total, whatever its
      // own name.
      tip: (_, row) => (days.get(valueAt(row, 2) ?? NaN) ?? []).map(({ name, data }, place) =>
        ({ name: place ? name : '总计', value: `增发：${count(data?.[1])} 销毁：${count(data?.[0])}` })),
    },
  }
}

const head = { dated: 'figures', periods: shortPeriods('7日') } as const
/**
 * Shared by the two trends that draw different figures from one kind of reply.
 */
const askRates = (call: Call, period: StablePeriod) => call('usdttend', {}, { tail: [period] })

export const indices = defineTrend({ ...head, title: 'USDT相关指数走势', ask: askRates, plot: plotIndices })
export const premium = defineTrend({ ...head, title: 'USDT溢价相关走势', ask: askRates, plot: plotPremium })
/**
 * The coin must stand before the period in the tail, unlike in askRates, which sends the period
 * alone.
 */
export const transfers = defineTrend({
  ...head, title: 'USDT链上转账数据', ask: (call, period) => call('usdttransfer', {}, { tail: ['USDT', period] }), plot: plotTransfers,
})
