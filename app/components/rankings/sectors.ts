import type { Column } from '@/components/table/column'
import type { SectorRow } from '@/core/api/concepts'
import { rowsOf, type List } from '@/core/api/envelope'

/** What the service files under no sector; it has no page of its own. */
const OTHERS = '其它'

export const sectorPath = (id: string) => id === OTHERS ? '/' : `/concept/${encodeURIComponent(id)}.html`

export const sectorsOf = <Row extends Pick<SectorRow, 'id'>>(rows: List<Row>) =>
  rowsOf(rows).map((row, at) => ({ ...row, code: row.id, place: at + 1 }))

/** A sector's name, leading to its page. */
export const sectorName = {
  title: '概念名称', width: 106, kind: 'name', value: (row: { id: string, name: string }) => ({ to: sectorPath(row.id), name: row.name }),
} satisfies Column<{ id: string, name: string }>
