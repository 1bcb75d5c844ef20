/*
 * Brings the rows of the futures and options endpoints into one shape, House, so that both tables
 * can share their columns. A row first passes through houseOf for what all exchanges have, then
 * gets its own figures and kinds on top. columnsWith builds each table around the amounts that
 * differ.
 */
import { h } from 'vue'
import { inUnit } from '@/components/coins/columns'
import { exchangeColumns as c } from '@/components/exchanges/columns'
import KindTags, { type Kind } from '@/components/exchanges/KindTags.vue'
import { exchangeOf, type Exchange } from '@/components/exchanges/row'
import { shownPlace, type Column } from '@/components/table/column'
import type { DerivativesExchangeRow, FuturesExchangeRow, OptionsExchangeRow } from '@/core/api/derivatives'
import { rowsOf, type List } from '@/core/api/envelope'

/** An exchange with its futures, or with its options. */
interface House extends Exchange { inflow?: number, openInterest?: number, kinds: Kind[] }

const futuresKinds: Kind[] = [{ text: '永续', colour: '--green' }, { text: '交割', colour: '--blue' }]
const optionsKinds: Kind[] = [
  { text: '欧式', colour: '--green', tip: '欧式期权是指买入期权的一方必须在期权到期日当天才能行使的期权' },
  { text: '美式', colour: '--amber', tip: '美式期权是指可以在成交后有效期内任何一天被执行的期权' },
  { text: '其他', colour: '--blue' },
]

/**
 * The tags follow the order of the names in the row, and a name without an entry in `kinds` yields
 * no tag.
 */
const among = (kinds: Kind[], names?: List<string>) => rowsOf(names).flatMap(name => kinds.filter(({ text }) => text === name))
/**
 * These rows carry their rank and trend under other names, so both are moved to the fields
 * tarvolin and kline_data before exchangeOf reads the row.
 */
const houseOf = ({ rank, kline_trend, ...row }: DerivativesExchangeRow) => exchangeOf({ ...row, tarvolin: rank, kline_data: String(kline_trend) })

/**
 * The fields after the spread win, so `pairs` is the number of futures markets whatever houseOf
 * put there.
 */
export const futuresRows = ({ list }: { list: List<FuturesExchangeRow> }) => rowsOf(list).map((row): House => ({
  ...houseOf(row), inflow: row.netinflow, openInterest: row.openInterest, pairs: row.futuresmarkets, kinds: among(futuresKinds, row.futurestype),
}))

/**
 * A negative open interest is taken as unknown: -1 becomes undefined, while 0 stays 0. The
 * endpoint spells the field in lower case here, unlike that of the futures.
 */
export const optionsRows = ({ list }: { list: List<OptionsExchangeRow> }) => rowsOf(list).map((row): House => ({
  ...houseOf(row), openInterest: (row.openinterest ?? 0) < 0 ? undefined : row.openinterest, pairs: row.optionsmarkets, kinds: among(optionsKinds, row.optionstype),
}))

/**
 * The field is limited to the three amounts, so the same lookup can serve the cell and the
 * sorting.
 */
const amount = (title: string, field: 'volume' | 'inflow' | 'openInterest'): Column<House> =>
  ({ title: inUnit(title), width: 115, align: 'right', kind: 'amount', value: row => row[field], sort: row => row[field] })

/**
 * The columns around `amounts` are common to both tables; a change here alters futures and options
 * alike.
 */
const columnsWith = (amounts: Column<House>[], kindsTitle: string): Column<House>[] => [
  shownPlace(), c.name, c.grade, ...amounts,
  { ...c.pairs, title: '交易对', width: 80 },
  { title: kindsTitle, width: 110, align: 'right', kind: 'own', value: ({ kinds }) => h(KindTags, { kinds }) },
  // no change comes with these rows, so the line takes the colour of its own direction
  { ...c.week, title: '7天成交额趋势', value: ({ week }) => ({ prices: week.prices }) },
]

export const futuresColumns = columnsWith([c.volume, amount('24H净流入', 'inflow'), amount('BTC持仓', 'openInterest')], '期货类型')
export const optionsColumns = columnsWith([amount('成交额', 'volume'), amount('持仓额', 'openInterest')], '期权类型')
