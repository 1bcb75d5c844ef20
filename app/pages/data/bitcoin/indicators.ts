// What the charts of the hoarding indicator and of the cumulative gain show.
import { dollars, type Write } from '@/components/charts/axes'
import type { TimeLook } from '@/components/charts/time-chart'
import { fromSeconds, type TimeRow } from '@/components/charts/time-rows'
import type { List } from '@/core/api/envelope'
import { asSent, rounded } from '@/core/format'

/** Below the first it is time to buy the bottom, up to the second to buy steadily. */
export const BOTTOM = 0.45
/**
 * From here up neither advice holds. Both levels are also drawn as lines, so a change here moves
 * those too.
 */
export const STEADY = 1.2

/**
 * Repeats the two levels in every row, which draws them as level lines across the whole chart. The
 * cells after the time must keep the order of the series in `hoardingLook`: STEADY comes fifth and
 * BOTTOM sixth.
 */
export const withLevels = (rows: List<TimeRow>) =>
  fromSeconds(rows).map(([time, ahr999, index, valuation, cost]): TimeRow => [time, ahr999, index, valuation, cost, STEADY, BOTTOM])

const inFull: Write = price => `$${asSent(price)}`

/**
 * The left axis is logarithmic and so can't reach 0, hence its floor of 0.01. Names in `legendOff`
 * must match those of the series to the letter.
 */
export const hoardingLook: TimeLook = {
  series: [
    { name: 'ahr999', colour: '#F5A622', smooth: true },
    { name: 'BTC全球指数', colour: '#4A90E2', axis: 'right', write: inFull },
    { name: '指数增长估值', colour: '#7DC855', axis: 'right', write: inFull },
    { name: '200日定投成本', colour: '#E56651', axis: 'right', write: inFull },
    { name: '定投线', colour: '#8085E9', write: String },
    { name: '抄底线', colour: '#F15C80', kind: 'area', grounded: true, write: String },
  ],
  axes: { left: { log: true, downTo: 0.01 } },
  legend: true,
  legendOff: ['指数增长估值', '200日定投成本'],
}

/**
 * Gains are percentages on the left axis, while the index has the right one to itself, since its
 * dollars would flatten them.
 */
export const gainLook: TimeLook = {
  series: [
    { name: 'BTC全球指数', colour: '#F5A622', axis: 'right', write: dollars },
    { name: '7日累计涨幅', colour: '#4A90E2' },
    { name: '30日累计涨幅', colour: '#7DC855' },
    { name: '60日累计涨幅', colour: '#E56651' },
    { name: '90日累计涨幅', colour: '#214F94' },
  ],
  axes: { left: { write: gain => `${rounded(gain)}%`, fromZero: true } },
  legend: true,
  legendOff: ['7日累计涨幅', '30日累计涨幅', '90日累计涨幅'],
}
