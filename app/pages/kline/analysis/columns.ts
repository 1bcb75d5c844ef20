// The three tables of the full analysis.
import { h, type VNodeChild } from 'vue'
import type { Column } from '@/components/table/column'
import type { AverageRow, IndicatorRow, PivotRow } from '@/core/api/kline-analysis'
import { toPlainDecimal } from '@/core/format'
import { columnWriter } from '../book/orders'
import { Signal } from './signal'

/** Every digit counts, and 0 is a value like any other. */
const inFull = (value?: number) => value === 0 ? '0' : toPlainDecimal(value)

const name: Column<{ name: string }> = { title: '名称', width: 120, kind: 'text', value: row => row.name }
const column = <Row>(title: string, value: (row: Row) => VNodeChild, width = 110): Column<Row> => ({ title, width, align: 'right', kind: 'own', value })
const average = (signal: number | undefined, price: string) => h('span', { class: 'average' }, [h(Signal, { value: signal }), price])
const levels = ['s3', 's2', 's1', 'p', 'r1', 'r2', 'r3'] as const

/** Writes the prices of a table with the same decimals, so that their points stand in line. */
function priceWriter(prices: (number | undefined)[]) {
  // A missing price counts as 0 here and so asks for no decimals. The longest fraction sets the
  // rest: 1.5 beside 0.125 is written 1.500. The function returned turns a missing price, and 0 as
  // well, into NaN, which comes out as '--'.
  const write = columnWriter(prices.map(price => price ?? 0))
  return (price?: number) => write(price || NaN)
}

export function pivotColumns(rows: readonly PivotRow[]): Column<PivotRow>[] {
  // One writer serves the seven levels of every row, and its decimals are fixed here. Columns must
  // be built anew for new rows, or longer fractions would be rounded to the old length.
  const write = priceWriter(rows.flatMap(row => levels.map(level => row[level])))
  return [name, ...levels.map(level => column<PivotRow>(level.toUpperCase(), row => write(row[level])))]
}

/**
 * No shared writer is needed, so these columns don't depend on the rows: indicators differ in
 * scale, and each value keeps its own digits.
 */
export const indicatorColumns: Column<IndicatorRow>[] = [
  name,
  column('数值', row => inFull(row.value), 90),
  column('操作', row => h(Signal, { value: row.operate }), 80),
]

export function averageColumns(rows: readonly AverageRow[]): Column<AverageRow>[] {
  // Both averages go into one writer, so that the two columns agree in their decimals too.
  const write = priceWriter(rows.flatMap(({ standard, move }) => [standard, move]))
  return [
    name,
    column('标准(SMA)', row => average(row.sdesc, write(row.standard)), 220),
    column('移动(EMA)', row => average(row.mdesc, write(row.move)), 220),
  ]
}
