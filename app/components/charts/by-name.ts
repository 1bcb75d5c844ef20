// Rows that hold a value for each of some names, mostly exchanges: drawn as lines, or as one stacked bar a day.
import { sum } from 'es-toolkit'
import { amountText, converted } from '@/core/amount'
import { rowsOf, type List } from '@/core/api/envelope'
import { $chartColorArr } from '@/core/chart-colours'
import type { UnitCode, UnitList } from '@/core/units'
import type { Write } from './axes'
import { fromSeconds, valueAt, type TimeRow } from './time-rows'
import type { TimeSeries } from './time-series'

export interface NamedRows {
  /** One for each value of a row, in their order. */
  names: string[]
  rows: TimeRow[]
}

/** From the service's names and its rows, whose times are in seconds. A missing name keeps its place, or the values would slip. */
export const namedRows = (names: List<string> | undefined, rows: List<TimeRow> | undefined): NamedRows =>
  ({ names: (names ?? []).map(name => name ?? ''), rows: fromSeconds(rows) })

export const platformRows = (platforms: List<{ platform_name: string }> | undefined, rows: List<TimeRow> | undefined) =>
  namedRows(platforms?.map(platform => platform?.platform_name), rows)

interface Drawing extends Omit<TimeSeries, 'name' | 'colour' | 'hidden'> {
  /** Go to the drawn names in their order, and begin anew when they run out. */
  colours?: readonly string[]
  isDrawn?: (name: string) => boolean
}

export const stackedBars = { kind: 'bar', stacked: true } as const

/** A series for each name, all drawn alike. */
export function seriesByName(names: List<string> | undefined, { colours = $chartColorArr, isDrawn = () => true, ...shape }: Drawing = {}): TimeSeries[] {
  const drawn = rowsOf(names).filter(name => name && isDrawn(name))
  return rowsOf(names).map(name => drawn.includes(name)
    ? { ...shape, name, colour: colours[drawn.indexOf(name) % colours.length] }
    : { name, hidden: true })
}

/** The sum of a row's values; missing when it has none. */
export function totalOf(row?: TimeRow): number | undefined {
  const values = row?.slice(1).flatMap((_, place) => valueAt(row, place) ?? [])
  return values?.length ? sum(values) : undefined
}

/** Rows of US dollars in a currency, whose axis then has round steps. While its rate is missing, so are the values. */
export function rowsIn(unit: UnitCode, units: UnitList, rows: readonly TimeRow[]): TimeRow[] {
  const rate = converted({ num: 1 }, unit, units) || NaN
  return rows.map(row => [row[0], ...row.slice(1).map((_, place) => (valueAt(row, place) ?? NaN) * rate)])
}

/** Writes amounts in a currency, with its sign. They are US dollars, unless told. */
export const moneyIn = (unit: UnitCode, units: UnitList, from?: UnitCode): Write => num => num ? amountText({ num, from, unit, type: 3 }, units) : '0'
