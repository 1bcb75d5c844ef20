import type { Column } from '@/components/table/column'
import type { Numeric } from '@/core/format'

/** A column of figures by which its table can be sorted. */
export const sortedFigure = <Row>(
  title: Column<Row>['title'], kind: 'amount' | 'change' | 'count' | 'text', value: (row: Row) => Numeric, tip?: string,
): Column<Row> => ({ title, tip, kind, width: 140, align: 'right', value, sort: value })
