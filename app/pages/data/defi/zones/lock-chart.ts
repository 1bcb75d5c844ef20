// The locked value over all time, with a pin on each day of an important event.
import { moneyIn } from '@/components/charts/by-name'
import type { ChartOption } from '@/components/charts/kit'
import type { ChartTheme } from '@/components/charts/theme'
import { timeChart } from '@/components/charts/time-chart'
import { converted } from '@/core/amount'
import { isLockupPoint, type LendingPoint, type LockupPoint } from '@/core/api/defi'
import { rowsOf, type List } from '@/core/api/envelope'
import { formatDates, onBeijingClock } from '@/core/time'
import type { UnitCode, UnitList } from '@/core/units'

/** What a day of the chart and an event of the history have in common. The time is in ms. */
export interface Dated { time: number, title: string }

/** The title is empty on a day without an event; `locked` is in US dollars. */
export interface LockDay extends Dated { locked: number }

export const readDays = (points: List<LendingPoint | LockupPoint>): LockDay[] =>
  rowsOf(points).filter(isLockupPoint).map(([time, locked, , , , title]) => ({ time: onBeijingClock(time * 1000), locked, title: title ?? '' }))

export const isSameEvent = (one: Dated, other: Dated) => one.title === other.title && formatDates(one.time) === formatDates(other.time)

const FIRST_SHOWN = 365
const PIN = 'path://M12 2a7 7 0 0 0-7 7c0 5.2 7 13 7 13s7-7.8 7-13a7 7 0 0 0-7-7m0 4.4a2.6 2.6 0 0 1 0 5.2 2.6 2.6 0 0 1 0-5.2'

export function lockChart(days: readonly LockDay[], theme: ChartTheme, unit: UnitCode, units: UnitList): ChartOption {
  const rows = days.map(({ time, locked, title }) => [time, converted({ num: locked }, unit, units) || null, title] as const)
  const option = timeChart(rows, theme, {
    series: [{ name: '锁仓价值', colour: theme.accent, kind: 'area', grounded: true, write: moneyIn(unit, units, unit) }],
    axes: { left: { title: `单位(${units[unit][0]})` } },
    slider: 'wheel',
    // open at its end: the time of the last row moves with each refresh, and would undo the reader's zoom
    zoom: [days.slice(-FIRST_SHOWN)[0]?.time ?? 0],
    axisTime: 'yyyy-MM-dd',
    tipTime: 'yyyy-MM-dd hh:mm',
    tip: (told, [, , title]) => title ? [...told, { name: '事件:', value: String(title), colour: theme.accent }] : told,
  })
  option.series.push({
    type: 'line', color: theme.accent, z: 5, lineStyle: { width: 0 },
    symbol: PIN, symbolSize: [14, 20], symbolOffset: [0, -12], showAllSymbol: true,
    data: rows.map(([time, value, title]) => [time, title ? value : null]),
  })
  return option
}
