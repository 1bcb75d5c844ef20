// Loans or deposits over time, a line for each platform.
import { sum } from 'es-toolkit'
import { moneyIn, rowsIn } from '@/components/charts/by-name'
import type { TimeLook, TimeRow } from '@/components/charts/time-chart'
import { fromSeconds, valueAt } from '@/components/charts/time-rows'
import type { Told } from '@/components/charts/tooltip'
import type { LendingPoint } from '@/core/api/defi'
import { rowsOf } from '@/core/api/envelope'
import { fractionText } from '@/core/format'
import type { UnitCode, UnitList } from '@/core/units'

export type LendingPeriod = '1month' | '3month' | '1year'

/** A row holds the platforms' values in the reader's currency, and behind them the service's total. `label` names the sum in the tooltip. */
export function lendingChart(points: readonly LendingPoint[], label: string, unit: UnitCode, units: UnitList): { rows: TimeRow[], look: TimeLook } {
  const write = moneyIn(unit, units, unit)
  const names = rowsOf(points[0]?.data).map(([, name]) => name)

  /** The sum is that of the lines that show; a share is of all of them. */
  function tip(told: Told[], row: TimeRow): Told[] {
    const total = valueAt(row, names.length)
    const valueOf = ({ name }: Told) => valueAt(row, names.indexOf(name))
    const shareOf = (value: number | null) => fractionText((value ?? NaN) / (total ?? NaN))
    const known = told.map(valueOf).filter(value => value !== null)
    return [
      { name: `${label}:`, value: known.length ? write(sum(known)) : '--' },
      ...told.map(line => ({ ...line, name: `${line.name}:`, value: `${line.value}  占比 : ${shareOf(valueOf(line))}` })),
    ]
  }

  return {
    rows: rowsIn(unit, units, fromSeconds(points.map(({ time, data, volume }) => [time, ...names.map((_, place) => data?.[place]?.[2]), volume]))),
    look: {
      series: names.map(name => ({ name, kind: 'area', write })),
      axes: { left: { title: `单位(${units[unit][0]})`, fromZero: true } },
      legend: true,
      axisTime: 'M-d',
      tip,
    },
  }
}
