// Ethereum's figures over time.
import { figure, type AxisLook, type Write } from '@/components/charts/axes'
import type { TimeLook, TimeSeries } from '@/components/charts/time-chart'
import { valueAt, type TimeRow } from '@/components/charts/time-rows'
import { $formatting, asSent, format, grouped } from '@/core/format'

const index: TimeSeries = { name: 'ETH全球指数', colour: '#43484D', write: price => `$${asSent(price)}` }
/**
 * `more` is spread last, so it can replace the defaults: `stacked` swaps `format` for
 * `wholeOrCents`.
 */
const bar = (name: string, colour: string, more?: Partial<TimeSeries>): TimeSeries => ({ name, colour, kind: 'bar', axis: 'right', write: format, ...more })

/**
 * 9000000 becomes 9,000,000, while a fraction keeps two places and gets no separators: 1234.5
 * becomes 1234.50.
 */
const wholeOrCents: Write = value => Number.isInteger(value) ? grouped(value) : value.toFixed(2)
const stacked = { stacked: true, write: wholeOrCents }
const TOTAL = 'ETH总锁定量'

/**
 * The order of the series is that of the values in a row, and `tip` counts on it: place 1 is the
 * total.
 */
export const lockLook: TimeLook = {
  series: [
    { ...index, write: wholeOrCents },
    { name: TOTAL, hidden: true },
    bar('ETH2.0 Pos锁仓量', '#7DC855', stacked),
    bar('ETH-DeFi锁仓量', '#F5A622', stacked),
    bar('灰度ETH锁仓量', '#4A90E2', stacked),
  ],
  axes: { left: { title: '指数($)', write: String }, right: { title: '锁仓量', write: $formatting, downTo: 0, headroom: 100_000 } },
  legend: true,
  axisTime: 'yyyy-MM-dd',
  tip(told, row) {
    const total = valueAt(row, 1)
    return [...told, { name: TOTAL, value: total === null ? '--' : wholeOrCents(total) }]
  },
}

const besideIndex = (steps: number, ...bars: TimeSeries[]): TimeLook => ({
  series: [index, ...bars],
  axes: { left: { title: '指数($)', write: String, steps }, right: { title: 'ETH数量', steps } },
  legend: true,
  axisTime: 'yyyy-MM-dd',
})

export const burnLook = besideIndex(3, bar('ETH销毁', '#4A90E2'))

export const inflationLook: TimeLook = {
  ...besideIndex(2, bar('ETH日增发', '#4A90E2'), bar('ETH日销毁', '#F5A622')),
  // A missing figure becomes NaN, since null would count as 0 in the subtraction. Issuance of 1200
  // and burning of 1500 give -300; with either unknown the tip says "--".
  tip: (told, row) => [...told, { name: 'ETH日净增发', value: format((valueAt(row, 1) ?? NaN) - (valueAt(row, 2) ?? NaN)) }],
}

const roundedDown: Write = value => grouped(Math.floor(value))
const MINUTE = 'yyyy-MM-dd hh:mm'

/**
 * `ends` goes to the axis; the times are spread over the look last, so an `axisTime` given here
 * replaces the date pattern.
 */
function smallBars(name: string, unit: string, write: Write, { ends, ...times }: Pick<TimeLook, 'axisTime' | 'tipTime'> & Pick<AxisLook, 'ends'> = {}): TimeLook {
  return {
    series: [{ name, colour: '#5399EB', kind: 'bar', write: value => write(value) + unit }],
    axes: { left: { title: unit, write: figure, steps: 3, ends } },
    axisTime: 'yyyy-MM-dd',
    ...times,
  }
}

export const gasLook = smallBars('Gas均价', 'Gwei', gwei => gwei.toFixed(2))
export const minerLook = smallBars('矿工费', 'ETH', roundedDown, { tipTime: MINUTE })

/** The queue is long and changes little, so its axis begins just under the lowest bar. */
export function pendingLook(rows: readonly TimeRow[]): TimeLook {
  const counts = rows.flatMap(row => valueAt(row, 0) ?? [])
  // Counts of 5000 and 5600 give a foot of 4800; a lowest count under 200 gives 0. Without counts
  // the minimum is Infinity, which goes unused because `ends` is then undefined.
  const foot = Math.max(0, Math.min(...counts) - 200)
  // The top is at least 3 above the foot, which matters when all counts are tiny: counts of 0 give
  // an axis from 0 to 3 rather than one without height.
  const ends = counts.length ? [foot, Math.max(...counts, foot + 3)] as const : undefined
  return smallBars('待打包数', 'Txn', roundedDown, { axisTime: 'hh:mm', tipTime: MINUTE, ends })
}
