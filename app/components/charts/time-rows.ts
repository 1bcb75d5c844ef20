import { rowsOf, type List } from '@/core/api/envelope'
import { fitted } from '@/core/api/shape'
import type { Numeric } from '@/core/format'
import { onBeijingClock } from '@/core/time'

/** A moment in milliseconds, then one value for each series. Rows stand oldest first. */
export type TimeRow = readonly [time: number, ...values: Numeric[]]

/** What a row has for the series at a place; `null` for what is no number. */
export function valueAt(row: TimeRow | undefined, place: number): number | null {
  const value = Number.parseFloat(String(row?.[place + 1]))
  return Number.isFinite(value) ? value : null
}

const isRow = (row: unknown): row is TimeRow => Array.isArray(row) && Number.isFinite(row[0])

const DAY = 86_400_000

/** Rows of which the chart tells the day alone stand where the reader's clock shows their date in China. */
export const rowsOnBeijingClock = (rows: TimeRow[]): TimeRow[] => rows.map(([time, ...values]) => [onBeijingClock(time), ...values])

/** Rows that lie a day apart, or more, tell of days. The last one may be of today so far. */
export function onDays(rows: TimeRow[]): TimeRow[] {
  const [first, last] = [rows[0], rows.at(-1)]
  const areDays = first && last && (last[0] - first[0]) / (rows.length - 1) > DAY / 2
  return areDays ? rowsOnBeijingClock(rows) : rows
}

/** Rows that the service sends as a text, "[1,2],[3,4]", without those that have no time. A broken text throws. */
export function parseRows(text: string, toDays = onDays): TimeRow[] {
  const parsed: unknown[] = JSON.parse(`[${text}]`)
  // no contract reaches into a text, where figures may be texts as well
  return toDays(parsed.map(row => fitted(row, { '*': 'n' })).filter(isRow))
}

/** Rows that the service sends with their times in seconds, in whichever order, without those that have no time. */
export const fromSeconds = (rows: List<TimeRow> | undefined): TimeRow[] =>
  onDays(rowsOf(rows).filter(isRow).map(([time, ...values]): TimeRow => [time * 1000, ...values]).sort(([one], [other]) => one - other))

/** Lists of [time, value], each with times of its own, as rows with a column for each list. */
export function joinRows(lists: readonly (readonly TimeRow[])[]): TimeRow[] {
  const columns = lists.map(list => new Map(list.map(([time, value]) => [time, value])))
  const times = new Set(lists.flat().map(([time]) => time))
  return [...times].sort((one, other) => one - other).map(time => [time, ...columns.map(column => column.get(time))])
}
