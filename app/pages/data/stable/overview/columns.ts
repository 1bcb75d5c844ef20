/*
 * Builds the table of stable coins from rows whose figures come as a bare list, read by place.
 * Small helpers make the columns that differ only in title and place, and a row without the list
 * gives undefined figures instead of an error.
 */
import { h } from 'vue'
import type { Column } from '@/components/table/column'
import type { StableCoinRow } from '@/core/api/stable-coins'
import { format } from '@/core/format'
import { logoCell } from '../records'

/** The figures are shown as they come: each title names its unit. */
const amount = (title: string, place: number): Column<StableCoinRow> =>
  ({ title, width: 140, align: 'right', kind: 'amount', value: ({ data }) => data?.[place] })

const supplyChange = (title: string, place: number): Column<StableCoinRow> => ({
  title, width: 140, align: 'right', kind: 'own',
  // A missing figure counts as 0 for the colour, and only one above 0 gets the green class.
  value: ({ data }) => h('span', { class: (data?.[place] ?? 0) > 0 ? 'textGreen' : 'textRed' }, format(data?.[place])),
})

export const columns: Column<StableCoinRow>[] = [
  { title: '币种', width: 140, kind: 'own', value: ({ logo, symbol }) => logoCell(logo, symbol) },
  amount('场外均价(¥)', 1),
  { title: '溢价率', width: 140, align: 'right', kind: 'change', value: ({ data }) => data?.[2] },
  amount('当前流通量', 3),
  amount('流通市值($)', 4),
  supplyChange('1日流通变化', 5),
  supplyChange('7日流通变化', 6),
  supplyChange('30日流通变化', 7),
]
