// Where a coin is traded. Amounts are in US dollars, changes and shares in per cent, times in seconds, unless told.
import type { List, PageSize, PerPage } from './envelope'

/** What the lists of a coin and of an exchange tell alike of a pair. A figure that is 0 isn't known. */
export interface MarketPairRow {
  /** Base and quote, in any case; and both joined by "_". */
  pair1: string
  pair2: string
  symbol_pair: string
  price_usd: number
  /** In the quote currency; of a futures contract in US dollars. */
  price: number
  /** The day's trading: in coins, and as an amount. */
  vol: number
  volume: number
  /** Its share of the list's trading. */
  accounting?: number
  /** How long ago, as it is shown: 3分钟前. */
  update_time: string
  /** The user whose token came along follows it. */
  is_focus?: boolean
  /** 1 is mined by trading, -1 a futures pair. */
  type?: number
  /** It is left out of the totals. */
  exclude?: boolean
}

/** A pair in a coin's list: names and logo are those of its exchange. */
export interface CoinPairRow extends MarketPairRow {
  tickerid: string
  coin_code: string
  exchange_code: string
  name: string
  name_zh?: string
  logo: string
  /** The exchange's grade, from 0 to 10. */
  tarvolin?: number
  showkline?: boolean
  /** Of a promoted market: where its link leads, and the ids of its advertisements. */
  url?: string
  ads?: List<number>
  /** Of a futures contract. */
  changerate?: number
  open_interest?: number
}

export interface CoinPairs {
  markets: List<CoinPairRow>
  /** Promoted markets. */
  top_markets?: List<CoinPairRow>
  /** All quote currencies of the coin. */
  pairs: List<string>
  total_pages: number
}

interface OnExchange {
  /** The exchange's code. */
  platform: string
  platform_name: string
  logo: string
}

export interface OnCoin {
  /** The coin's code. */
  code: string
  name: string
  logo: string
}

export interface OptionFigures {
  /** The day's trading: as an amount, and in contracts. */
  volume: number
  turnover: number
  open_interest: number
  /** Its share of the list's open interest. */
  open_interest_ratio?: number
  exercisetime: number
  refreshtime: number
}

export interface CoinOptionRow extends OnExchange, OptionFigures { title: string }

export interface CoinEtfRow extends OnExchange {
  /** Exchange, symbol and market, joined by "_". */
  tickerid: string
  code: string
  isfocus?: boolean
  data: readonly [updated: number, grade: number, price: number, quantity: number, turnover: number] | null
}

export interface ExchangeEtfRow extends OnCoin {
  tickerid: string
  /** Base and quote. */
  symbol: string
  market: string
  isfocus?: boolean
  data: readonly [updated: number, price: number, ownPrice: number, quantity: number, turnover: number] | null
}

export interface Markets {
  /** `tickertype` is 0 for spot pairs, 1 for futures; `pair2` is a quote currency, empty for all. */
  coinMarketList1: { sends: PageSize & { code: string, token: string, tickertype: 0 | 1, pair2: string }, data: CoinPairs }
  coinOptionsMarket: { sends: { code: string, page: number, pageSize: number }, data: { list: List<CoinOptionRow>, total_pages: number } }
  /** Asked with the tail `4/coin/{code}/page` or `4/exchange/{code}/page`; the rows are named after the other side. */
  exchangeEtflist: { sends: PerPage, data: { list: List<CoinEtfRow | ExchangeEtfRow>, total_pages: number } }
}
