import { parseRows, valueAt, type TimeRow } from '@/components/charts/time-rows'
import { amountText } from '@/core/amount'
import { initialUnits } from '@/core/units'

/** The places of a row's values. */
export const [PRICE, IN_BITCOIN, VALUE, TURNOVER] = [0, 1, 2, 3]

/** The rows of a reply. A text that can't be read throws, so that its load counts as failed. */
export const trendRows = (text: string, code: string) =>
  parseRows(text).map(([time, price, inBitcoin, value, turnover]): TimeRow => [time, price, code === 'bitcoin' ? 1 : inBitcoin, value, turnover])

export const dollars = (num: number | null) => num === 0 ? '$0' : amountText({ num, unit: 'usd', type: 3 }, initialUnits)

/** What stands at the top, the middle and the foot of the turnover's bars between two times. */
export function turnoverLabels(rows: readonly TimeRow[], [from, to]: readonly [number, number] = [-Infinity, Infinity]): string[] {
  const most = rows.reduce((most, row) => row[0] >= from && row[0] <= to ? Math.max(most, valueAt(row, TURNOVER) ?? 0) : most, 0)
  return most ? [most, most / 2, 0].map(dollars) : []
}
