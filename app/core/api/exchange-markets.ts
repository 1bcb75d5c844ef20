// What is traded on an exchange. Amounts are in US dollars, changes and shares in per cent, times in seconds.
import type { List, PageSize, Paged } from './envelope'
import type { MarketPairRow, OnCoin, OptionFigures } from './markets'

/** A pair in an exchange's list: names and logo are those of its coin. */
export interface ExchangePairRow extends MarketPairRow {
  coincode: string
  name?: string
  name_en: string
  logo: string
}

export interface FuturesPairRow extends Omit<OnCoin, 'name'> {
  tickerid: string
  pair1: string
  pair2: string
  /** The contract's name; it may hold a leverage part. */
  title?: string
  price: number
  changerate?: number
  /** The day's turnover. */
  amount: number
  open_interest: number
  refreshtime: number
  showkline?: boolean
}

/** The contracts on one coin, with its index price and the funding rate of the perpetual one. */
export interface FuturesMarketGroup {
  symbol: string
  price: number
  fundsrate?: number
  martkets: List<FuturesPairRow>
}

export interface OptionPairRow extends OnCoin, OptionFigures {
  tickerid: string
  symbol: string
}

export interface ExchangeMarkets {
  /** `pair2` is a quote currency, empty for all; `pairs` are all that the exchange has. */
  exchangePairMarket: {
    sends: PageSize & { code: string, token: string, tickertype: 0, pair2: string }
    data: { markets: List<ExchangePairRow>, pairs: List<string>, total_pages: number }
  }
  exchangeFuturesMarket: { sends: { exchangecode: string, page: number, pageSize: number }, data: Paged<FuturesMarketGroup> }
  exchangeOptionsMarket: { sends: { exchangecode: string, page: number, per_page: number }, data: Paged<OptionPairRow> }
}
