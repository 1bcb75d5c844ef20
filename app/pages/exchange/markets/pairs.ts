// The four lists of an exchange, each made into pairs.
import { coinPath } from '@/components/coins/coin'
import { fundEntry, optionPair, pairName, spotPair, ageText, type Pair } from '@/components/pairs/pair'
import { rowsOf } from '@/core/api/envelope'
import type { ExchangePairRow, FuturesMarketGroup, FuturesPairRow, OptionPairRow } from '@/core/api/exchange-markets'
import type { ExchangeEtfRow } from '@/core/api/markets'
import { $removeRate } from '@/core/pairs'
import { $updateTime, fromNow } from '@/core/time'

/**
 * The spread comes first, so the id, place, label, mark and isExcluded written after it win over
 * whatever spotPair returned. A type of 1 gives the mining mark, while other types leave the mark
 * undefined.
 */
export const exchangeSpotPair = (row: ExchangePairRow, exchange: string, place: number): Pair => ({
  ...spotPair(row, row.coincode, exchange), id: `${row.coincode} ${row.symbol_pair}`, place,
  label: { to: coinPath(row.coincode), logo: row.logo, name: pairName(row.pair1, row.pair2), note: row.name || row.name_en },
  mark: row.type === 1 ? 'mining' : undefined, isExcluded: false,
})

/**
 * Renames the fields of a contract's row to those of a Pair. A missing title becomes an empty text
 * before $removeRate gets it.
 */
const contractPair = (row: FuturesPairRow): Pair => ({
  id: row.tickerid, label: { to: coinPath(row.code), logo: row.logo, name: pairName(row.pair1, row.pair2), note: $removeRate(row.title ?? '') },
  code: row.code, price: row.price, change: row.changerate, turnover: row.amount, openInterest: row.open_interest,
  updated: ageText(row.refreshtime, fromNow), hasKline: row.showkline,
})

export function contractGroup({ symbol, price, fundsrate, martkets }: FuturesMarketGroup) {
  // The group itself brings a symbol and a price but no coin code, so the code is taken from its
  // first contract. A group without contracts leaves the code undefined.
  const pairs = rowsOf(martkets).map(contractPair)
  return { symbol, coin: { code: pairs[0]?.code, price }, fundingRate: fundsrate, pairs }
}

/**
 * Follows from what contractGroup returns, so a field added there reaches the users of this type
 * as well.
 */
export type ContractGroup = ReturnType<typeof contractGroup>

export const exchangeOptionPair = (row: OptionPairRow): Pair =>
  ({ ...optionPair(row), id: row.tickerid, label: { to: coinPath(row.code), logo: row.logo, name: pairName(row.symbol), note: row.name } })

export function exchangeFundPair(row: ExchangeEtfRow, exchange: string, place: number): Pair {
  // Row and fundEntry get the same id, made of exchange, symbol and market in this order.
  const id = [exchange, row.symbol, row.market].join('_')
  // The figures come by position, so the order of these names is their whole meaning. A row
  // without data leaves all five undefined.
  const [updated, price, ownPrice, quantity, turnover] = row.data ?? []
  return {
    id, place, label: { to: coinPath(row.code), logo: row.logo, name: pairName(row.symbol, row.market), note: row.name },
    price, ownPrice, quantity, turnover, updated: ageText(updated, $updateTime), entry: fundEntry(id), isFollowed: row.isfocus,
  }
}
