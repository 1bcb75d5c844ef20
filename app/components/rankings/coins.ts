import { changesOf, coinPath, type Coin } from '@/components/coins/coin'
import { coinColumns, inUnit } from '@/components/coins/columns'
import type { Column } from '@/components/table/column'
import type { BoardRow, DayChanges } from '@/core/api/boards'
import { rowsOf, type List } from '@/core/api/envelope'
import { placeColumn } from './ranking'

/** What a list may tell of a coin. Each family of endpoints has a name of its own for the change over 24 hours. */
interface ListedRow extends Omit<BoardRow, 'price'>, Partial<DayChanges> {
  price?: number
  native_name?: string
  change_percent?: number
  changerate?: number
  change_rate?: number
  change?: number
}

const unknown = { price: 0, move: 0, marketValue: 0, volume: 0, supply: 0 }

/** The rows of a board as coins, each with what the board tells besides. */
export const coinsOf = <Row extends ListedRow>(rows: List<Row>) => rowsOf(rows).map((row, at) => ({
  ...unknown,
  ...row,
  place: at + 1,
  fullname: row.native_name || row.name || '',
  changes: changesOf(row.change_percent ?? row.changerate ?? row.change_rate ?? row.change, row.changerate_utc8, row.changerate_utc),
}))

/** What boards say of every coin. */
export const boardColumns = {
  place: placeColumn,
  name: coinColumns.name,
  price: { ...coinColumns.price, width: 135, kind: 'amount' },
  change: coinColumns.change,
  /** A box has room for the symbol alone. */
  symbol: {
    title: '币种', width: 110, kind: 'name',
    value: ({ code, symbol, logo, fullname }) => ({ to: coinPath(code), name: symbol, logo, title: fullname || symbol }),
  },
} satisfies Record<string, Column<Coin>>

/** A price that comes in yuan. */
export const yuanPrice = {
  title: '全球指数(¥)', width: 115, align: 'right', kind: 'amount', unit: 'local', value: coin => coin.price_cny,
} satisfies Column<{ price_cny: number }>

/** The last 24 hours. */
export const dayColumns = {
  volume: { title: inUnit('24H额'), width: 105, align: 'right', kind: 'amount', value: (row: { volume: number }) => row.volume },
  high: { title: inUnit('24H高'), width: 115, align: 'right', kind: 'amount', value: (row: { high: number }) => row.high },
  low: { title: inUnit('24H低'), width: 115, align: 'right', kind: 'amount', value: (row: { low: number }) => row.low },
} satisfies Record<string, Column<{ volume: number, high: number, low: number }>>
