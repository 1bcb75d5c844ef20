/*
 * Turns the service's rows of futures contracts into Contract objects and declares the columns
 * that show them. contractOf renames the fields and joins the texts, and the columns then read
 * nothing but the finished Contract. Most amounts are in US dollars, while ownPrice and amount are
 * not, so their columns carry the unit 'local'.
 */
import { shownRange } from '@/components/candles/day-range'
import { changesOf, coinPath, type Priced } from '@/components/coins/coin'
import { inUnit, priceColumns } from '@/components/coins/columns'
import { klinePath } from '@/components/pairs/pair'
import type { Column } from '@/components/table/column'
import type { FuturesContractRow } from '@/core/api/rankings'
import { $getPairsType } from '@/core/pairs'

/** A futures contract; amounts in US dollars unless told. */
export interface Contract extends Priced {
  id: string
  place: number
  name: string
  title: string
  logo: string
  /** Exchange and kind: 币安 永续. */
  note: string
  /** The exchange's own price, in the currency that the contract is priced in. */
  ownPrice: number
  volume: number
  /** What changed hands in a day, in coins. */
  amount: number
  high: number
  low: number
  hasKline: boolean
}

/**
 * Empty texts are dropped before joining, so a contract without a market reads "BTC" and not
 * "BTC/".
 */
const joined = (sign: string, ...texts: string[]) => texts.filter(Boolean).join(sign)

/**
 * The move starts at 0, as a fresh row has no earlier price to compare with. The exchange's own
 * price comes from last, apart from the price in dollars.
 */
export const contractOf = (row: FuturesContractRow, place: number): Contract => ({
  id: row.tickerid,
  place,
  code: row.code,
  name: joined('/', row.symbol, row.market),
  title: row.title,
  logo: row.logo,
  note: joined(' ', row.platform_name_cn, $getPairsType(row.org_tickerid)),
  price: row.price,
  move: 0,
  ownPrice: row.last,
  changes: changesOf(row.percent_change, row.changerate_utc8, row.changerate_utc),
  volume: row.volume,
  amount: row.amount,
  high: row.high,
  low: row.low,
  hasKline: row.show_kline,
})

/**
 * One getter serves both display and sorting, so the order matches what is seen. The const
 * assertion keeps align and kind as exact values, which Column asks for.
 */
const figure = (title: string, width: number, value: (contract: Contract) => number | undefined) =>
  ({ title: inUnit(title), width, align: 'right', kind: 'movingAmount', value, sort: value }) as const

/**
 * Where a figure is in the local currency or in coins, the title after the spread replaces the one
 * that inUnit made. High and low come from shownRange and not straight from the contract.
 */
export const contractColumns: Column<Contract>[] = [
  { title: '#', width: 50, kind: 'place', value: contract => contract.place, sort: contract => contract.place },
  {
    title: '名称', width: 130, kind: 'name',
    value: ({ code, logo, name, note, title }) => ({ to: coinPath(code), logo, name, note, title }),
  },
  { ...priceColumns.livePrice, title: inUnit('最新价'), width: 132 },
  { ...figure('平台价', 110, contract => contract.ownPrice), title: '平台价', unit: 'local' },
  { ...priceColumns.change, width: 78 },
  figure('24H额', 86, contract => contract.volume),
  { ...figure('24H量', 76, contract => contract.amount), title: '24H量', unit: 'local', kind: 'amount' },
  figure('24H高', 116, contract => shownRange(contract).high),
  figure('24H低', 116, contract => shownRange(contract).low),
  {
    title: 'K线', width: 45, align: 'center', kind: 'icon',
    // The whole contract goes to klinePath, which decides on the target.
    value: contract => ({ to: klinePath(contract), icon: 'candle-stick-solid', label: 'K线' }),
  },
]
