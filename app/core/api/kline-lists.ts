// The lists of pairs beside the chart. Prices are in US dollars, changes in per cent.
import type { List } from './envelope'

export interface KlineMarketRow {
  /** The pair's id, by which it is opened and followed. */
  org_tickerid: string
  symbol: string
  market: string
  /** The kind of contract, in words; empty for a spot pair. */
  title: string
  platform_name: string
  price?: number
  changerate?: number
  changerate_utc8?: number
  changerate_utc?: number
}

export interface ContractRow extends KlineMarketRow {
  /** A `value` of `futures_type`. */
  type: number
  /** The coin's code. */
  code: string
  /** The user follows it. */
  isfocus?: boolean
}

export interface KlineLists {
  futureHistory: { sends: { tickerids: readonly string[] }, data: List<KlineMarketRow> }
  hotFuture: { data: List<KlineMarketRow> }
  /** `type` 1: the exchanges that trade contracts. A `code` may go on behind a "_". */
  futureExchangeList: { sends: { type: 1 }, data: List<{ code?: string, name: string }> }
  /** The contracts of an exchange, or of all for an empty code. The kind 0 stands for all kinds. */
  exchangeFuturesList: {
    sends: { exchangecode: string, tickertype: -1 }
    data: { futures_market: List<ContractRow>, futures_type: List<{ value: number, title: string }> }
  }
}
