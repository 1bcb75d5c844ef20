import { coinPath } from '@/components/coins/coin'
import type { Column } from '@/components/table/column'
import type { BoardRow } from '@/core/api/boards'
import { shortPercentText } from '@/core/format'

/** Symbol and name in one line. */
export const labelColumn = {
  title: '币种', width: 180, kind: 'name',
  value: ({ code, symbol, name, logo }: BoardRow) => ({ to: coinPath(code), name: name ? `${symbol}-${name}` : symbol, logo }),
} satisfies Column<BoardRow>

export const turnoverColumn = {
  title: '24H换手率', width: 95, align: 'right', kind: 'text', value: coin => shortPercentText(coin.turnover),
} satisfies Column<{ turnover: number }>

/** What a crowd sale has brought its buyers; a board adds the figure. */
export const gainColumn = {
  title: '收益率', tip: '收益率=（该币种当前价格-众筹价格）/众筹价格*100%', width: 130, align: 'right', kind: 'gain',
} as const
