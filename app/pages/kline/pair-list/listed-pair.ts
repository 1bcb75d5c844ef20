import { readPairId } from '@/components/candles/pair-id'
import type { KlineMarketRow } from '@/core/api/kline-lists'
import type { WatchRow } from '@/core/api/watch-list'
import type { ChangeBasis } from '@/core/change'
import { $replacePairsTitle } from '@/core/pairs'

/** A pair in one of the lists beside the chart. */
export interface ListedPair {
  id: string
  /** BTC/USDT */
  name: string
  /** Its exchange and its kind of contract; `hint` says the same under the pointer. */
  detail: string
  hint: string
  /** In US dollars. */
  price?: number
  changes: Record<ChangeBasis, number | undefined>
}

const joined = (by: string, ...texts: (string | undefined)[]) => texts.filter(Boolean).join(by)

function listed(id: string, row: KlineMarketRow | WatchRow, detail: string): ListedPair {
  return {
    id, name: joined('/', $replacePairsTitle(row.symbol), row.market?.toUpperCase()) || '--',
    detail, hint: joined('-', row.platform_name, row.title), price: row.price,
    changes: { '24H': row.changerate, 'UTC8': row.changerate_utc8, 'UTC0': row.changerate_utc },
  }
}

/** `by` stands between the exchange and the kind. */
export const marketPair = (row: KlineMarketRow, by: string) => listed(row.org_tickerid, row, joined(by, row.platform_name, row.title))

/** Those entries of a group that have a chart. The id tells the kind: a symbol may hold "cw" or "swap" by chance. */
export const chartedPairs = (rows: readonly WatchRow[]) =>
  rows.filter(row => row.show_kline).map(row => listed(row.code, row, joined(' ', row.platform_name, readPairId(row.code ?? '')?.label)))
