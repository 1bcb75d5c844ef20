/*
 * Declares the columns of the full tables for listed pairs, sales and mining, fed by the rows that
 * offers.ts prepares. Small helpers supply the shared layout, and each column adds its title, kind
 * and value. Sales and mining begin with the same market columns, then go their own way. Columns
 * of kind 'own' build their content through the cell functions, while the others hand over a plain
 * figure or text.
 */
import { inUnit } from '@/components/coins/columns'
import type { Column, ColumnOf } from '@/components/table/column'
import { amountText } from '@/core/amount'
import { format, type Numeric } from '@/core/format'
import { stampText } from '@/core/time'
import { coinCell, minedMark, pledgeCell, priceText } from './cells'
import type { ListedPair, Mined, Sale } from './offers'

/**
 * The exact type 'right' has to survive the spreads, as a plain string would not fit a column's
 * align.
 */
const right = { width: 120, align: 'right' } as const
const coin = { title: '币种', width: 150, kind: 'own' } as const

/** A column that is ordered by the figure it shows. */
const sorted = <Row>(value: (row: Row) => Numeric) => ({ ...right, value, sort: value })

/**
 * Looks the stage up among 0, 1 and 2, which narrows a plain number to those three. A stage of 2
 * comes back as 2, and a stage of 3 matches none and gives undefined.
 */
const progress = <Row>(stageOf: (row: Row) => number): ColumnOf<Row, 'progress'> =>
  ({ title: '进展', width: 100, align: 'right', kind: 'progress', value: row => [0, 1, 2].find(stage => stage === stageOf(row)) })

/**
 * Volume is the one column here with a sort. The price goes through priceText, so 0 reads "--".
 */
export const pairColumns: readonly Column<ListedPair>[] = [
  { ...coin, value: pair => coinCell(pair, Boolean(pair.tickertype)) },
  { ...right, title: '最新价($)', kind: 'text', value: pair => priceText(pair.price) },
  { ...right, title: '24H涨幅', kind: 'change', value: pair => pair.change_percent },
  { ...sorted((pair: ListedPair) => pair.volume), title: '24H额($)', kind: 'count' },
  { ...right, title: '上币时间', kind: 'text', value: pair => stampText(pair.change_time) },
]

/**
 * Typed for either kind of row, so it may read only what Sale and Mined have in common. That is
 * why both can spread it.
 */
const market: readonly Column<Sale | Mined>[] = [
  { ...coin, value: row => coinCell(row) },
  { ...sorted((row: Sale | Mined) => row.price), title: inUnit('全球指数'), kind: 'amount' },
  { ...sorted((row: Sale | Mined) => row.changerate_day_usd), title: '24H涨幅', kind: 'change' },
]

export const saleColumns: readonly Column<Sale>[] = [
  ...market,
  {
    ...right, width: 136, title: inUnit('发售价格'), kind: 'own', sort: sale => sale.issueprice,
    // A cell of its own making has to format the amount itself, with the unit and units handed to
    // it. Sorting uses the bare issueprice, so neither unit nor mark affects the order.
    value: (sale, { unit, units }) => minedMark(amountText({ num: sale.issueprice, unit }, units), sale.type),
  },
  { ...sorted((sale: Sale) => sale.totalsupply), title: '发行总量', kind: 'count' },
  { ...sorted((sale: Sale) => sale.publicoffering), title: '发售数量', kind: 'count' },
  { ...right, title: '发售占比', kind: 'change', value: sale => sale.publicshare },
  { ...right, title: inUnit('硬顶金额'), kind: 'amount', value: sale => sale.hardcapamount },
  { ...right, title: '开始时间', kind: 'text', value: sale => stampText(sale.presaletime) },
  progress(sale => sale.progress),
]

/**
 * With a limit of 4, four pledged coins get no tip, and a fifth brings the tip with the whole
 * list.
 */
export const miningColumns: readonly Column<Mined>[] = [
  ...market,
  { ...right, title: '发行总量', kind: 'own', value: mined => minedMark(format(mined.totalsupply), mined.type), sort: mined => mined.totalsupply },
  { ...sorted((mined: Mined) => mined.circulatingsupply), title: '流通量', kind: 'count' },
  { ...right, title: '质押币种', width: 160, kind: 'own', value: mined => pledgeCell(mined.pledges, 4) },
  { ...right, title: '开始时间', kind: 'text', value: mined => stampText(mined.begintime) },
  progress(mined => mined.process),
]
