import type { Numeric } from '@/core/format'

export type Direction = 'descending' | 'ascending'

/** The rows in the order of a value; a missing one counts as the lowest, equals keep their places. */
export function ordered<Row>(rows: readonly Row[], value: (row: Row) => Numeric, direction: Direction): Row[] {
  const sign = direction === 'ascending' ? 1 : -1
  const keyed = rows.map(row => ({ row, key: sortKey(value(row)) }))
  return keyed.sort((a, b) => sign * compare(a.key, b.key)).map(({ row }) => row)
}

function sortKey(value: Numeric): number | string {
  if (value == null || value === '' || value === '--') return -Infinity
  const number = Number(value)
  return Number.isNaN(number) ? value : number
}

function compare(a: number | string, b: number | string): number {
  if (typeof a === 'number' && typeof b === 'number') return a === b ? 0 : a - b
  return String(a).localeCompare(String(b))
}
