// Open interest and volume: each exchange's share of the whole market.
import { namedRows, type NamedRows } from '@/components/charts/by-name'
import type { Column } from '@/components/table/column'
import type { DataOf } from '@/core/api'
import { rowsOf } from '@/core/api/envelope'
import { percentText } from '@/core/format'
import { sumOf } from './figures'

export interface ShareLine {
  name: string
  logo?: string
  /** The chosen coin's logo stands in for one of its own. */
  showsCoin?: boolean
  amount?: number
  change?: number
  share: string
}

export interface Shares { lines: ShareLine[], days: NamedRows }

const MARKET = '全网总计'

/**
 * 300 of 400 gives "75.00%". A missing amount or a total of 0 leads to NaN or Infinity, which
 * `percentText` writes as "--".
 */
const shareOf = (amount: number | undefined, total: number) => percentText(100 * (amount ?? NaN) / total)

export function readHoldings({ list, jd30 }: DataOf<'futuresHolding'>): Shares {
  const rows = rowsOf(list)
  // This list has no row for the market, so its total is added up here and put in front as a line.
  // An exchange without a figure counts as 0 in the total, but its own share stays "--".
  const total = sumOf(rows.map(({ vol }) => vol))
  const exchanges = rows.map(({ platform_name, logo, vol }) => ({ name: platform_name || '全部', logo, amount: vol, share: shareOf(vol, total) }))
  const market = { name: MARKET, showsCoin: true, amount: total, share: total ? '100%' : '--' }
  return { lines: rows.length ? [market, ...exchanges] : [], days: namedRows(jd30?.exchanges, jd30?.kline) }
}

export function readDeals({ list, jd30 }: DataOf<'futuresDeal'>): Shares {
  const rows = rowsOf(list)
  // The first row is the market's own and is skipped, or everything would count twice. With 500,
  // 300 and 200 the total is 300 + 200, and the first line's share is its 500 against that sum.
  const total = sumOf(rows.slice(1).map(({ data }) => data?.[1]))
  // Any row without a logo shows the coin's, whereas `readHoldings` does that only for the market
  // line.
  const lines = rows.map(({ platform_name, logo, data }) =>
    ({ name: platform_name || MARKET, logo, showsCoin: !logo, amount: data?.[1], change: data?.[2], share: shareOf(data?.[1], total) }))
  return { lines, days: namedRows(jd30?.exchanges, jd30?.kline) }
}

const figure = { width: 100, align: 'right' } as const

const exchange = (coinLogo: string): Column<ShareLine> =>
  ({ title: '交易所', width: 200, kind: 'name', value: ({ name, logo, showsCoin }) => ({ to: '', name, logo: showsCoin ? coinLogo : logo }) })

export const holdingColumns = (coinLogo: string): Column<ShareLine>[] => [
  exchange(coinLogo),
  { ...figure, title: '24H合约持仓($)', kind: 'amount', value: ({ amount }) => amount },
  { ...figure, title: '持仓占比', kind: 'text', value: ({ share }) => share },
]

export const dealColumns = (coinLogo: string): Column<ShareLine>[] => [
  exchange(coinLogo),
  { ...figure, title: '24H合约成交($)', kind: 'amount', value: ({ amount }) => amount },
  { ...figure, title: '24H成交涨幅', kind: 'change', value: ({ change }) => change },
  { ...figure, title: '成交占比', kind: 'text', value: ({ share }) => share },
]
