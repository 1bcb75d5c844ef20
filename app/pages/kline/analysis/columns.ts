// The three tables of the full analysis.
import { h, type VNodeChild } from 'vue'
import type { Column } from '@/components/table/column'
import type { AverageRow, IndicatorRow, PivotRow } from '@/core/api/kline-analysis'
import { toPlainDecimal, type Numeric } from '@/core/format'
import { Signal } from './signal'
import { figureOf } from './verdicts'

/** Levels lie close together: every digit counts. */
const inFull = (value: Numeric) => figureOf(value) === 0 ? '0' : toPlainDecimal(value)

const name: Column<{ name?: string }> = { title: '名称', width: 120, kind: 'text', value: row => row.name }
const column = <Row>(title: string, value: (row: Row) => VNodeChild, width = 110): Column<Row> => ({ title, width, align: 'right', kind: 'own', value })
const average = (signal: number | undefined, value: Numeric) => h('span', { class: 'average' }, [h(Signal, { value: signal }), inFull(value)])

export const pivotColumns: Column<PivotRow>[] = [
  name,
  ...(['s3', 's2', 's1', 'p', 'r1', 'r2', 'r3'] as const).map(level => column<PivotRow>(level.toUpperCase(), row => inFull(row[level]))),
]

export const indicatorColumns: Column<IndicatorRow>[] = [
  name,
  column('数值', row => inFull(row.value), 90),
  column('操作', row => h(Signal, { value: row.operate }), 80),
]

export const averageColumns: Column<AverageRow>[] = [
  name,
  column('标准(SMA)', row => average(row.sdesc, row.standard), 220),
  column('移动(EMA)', row => average(row.mdesc, row.move), 220),
]
