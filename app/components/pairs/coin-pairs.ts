// The four lists of a coin, each made into pairs. `first` is the number of a page's first row.
import { uniqBy } from 'es-toolkit'
import { exchangePath } from '@/components/exchanges/exchange'
import { rowsOf } from '@/core/api/envelope'
import type { CoinEtfRow, CoinOptionRow, CoinPairRow, CoinPairs } from '@/core/api/markets'
import { $updateTime } from '@/core/time'
import { ageingText, ageText, fundEntry, optionPair, pairName, spotPair, type Pair } from './pair'

const labelOf = (row: CoinPairRow) =>
  ({ to: exchangePath(row.exchange_code), logo: row.logo, name: row.name_zh || row.name, note: pairName(row.pair1, row.pair2) })

const coinSpotPair = (row: CoinPairRow): Pair =>
  ({ ...spotPair(row, row.coin_code, row.exchange_code), id: row.tickerid, label: labelOf(row), grade: row.tarvolin, hasKline: row.showkline })

function promotedPair(row: CoinPairRow): Pair {
  const pair = coinSpotPair(row)
  // An empty or missing url leaves the link to the exchange in place. Of several ads the last one
  // counts: [7, 8] gives 8.
  return { ...pair, label: { ...pair.label, to: row.url || pair.label.to }, promotion: { url: row.url, adId: rowsOf(row.ads).at(-1) } }
}

/** A promoted market stands first, without a number, and only there. */
export function coinSpotPairs({ markets, top_markets }: CoinPairs, first: number): Pair[] {
  const [top] = rowsOf(top_markets)
  // uniqBy keeps the first of equal tickerids, so the promoted row at the front pushes its twin
  // out of the markets, and slice then takes the promoted row itself away. Without one, the
  // markets stay as they came.
  const rows = top ? uniqBy([top, ...rowsOf(markets)], row => row.tickerid).slice(1) : rowsOf(markets)
  // Numbers are given once the twin is gone, so they have no gap: with first at 101 the rows get
  // 101, 102 and so on.
  const pairs = rows.map((row, at) => ({ ...coinSpotPair(row), place: first + at, leads: top && at < 3 }))
  return top ? [promotedPair(top), ...pairs] : pairs
}

export const coinFuturesPair = (row: CoinPairRow): Pair => ({
  id: row.tickerid, code: row.coin_code, label: labelOf(row), price: row.price, change: row.changerate,
  turnover: row.volume, openInterest: row.open_interest, updated: ageingText(row.update_time), hasKline: row.showkline,
})

export const coinOptionPair = (row: CoinOptionRow): Pair => ({
  id: `${row.platform} ${row.title}`, label: { to: exchangePath(row.platform), logo: row.logo, name: row.platform_name, note: row.title },
  ...optionPair(row),
})

export function coinFundPair(row: CoinEtfRow, place: number): Pair {
  const id = row.tickerid ?? ''
  // The part before the first underscore is skipped: a_eth_usdt gives eth and usdt.
  const [, base, quote] = id.split('_')
  // The figures come by position, so the order of these names matters. Without data all five are
  // undefined, and ageText then gives no time.
  const [updated, grade, price, quantity, turnover] = row.data ?? []
  return {
    id, place, label: { to: exchangePath(row.platform), logo: row.logo, name: row.platform_name, note: pairName(base, quote) },
    grade, price, quantity, turnover, updated: ageText(updated, $updateTime), entry: fundEntry(id), isFollowed: row.isfocus,
  }
}
