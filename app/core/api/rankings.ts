// The big lists of coins and contracts, and what is searched for.
import type { List, PageSize, PerPage } from './envelope'

/** What the search box finds: code, name, Chinese name, symbol, type (1 coin, 2 exchange) and logo file. */
export type SearchRow = [code: string, name: string, name_zh: string | undefined, symbol: string | undefined, type: number, logo?: string]

export interface HotSearch {
  code: string
  name: string
  fullname: string
  logo: string
  current_price_usd: number
  change_percent: number
}

/** A coin of the big rankings; amounts in US dollars, changes in per cent. */
export interface CoinRankRow {
  code: string
  /** The symbol. */
  name: string
  fullname: string
  logo: string
  /** From 999999 on the coin has no rank. */
  rank: number
  current_price_usd: number
  vol_usd: number
  supply: number
  market_value_usd: number
  turnoverrate: number
  change_percent: number
  changerate_utc8: number
  changerate_utc: number
  /** Prices of seven days, joined by ",". */
  kline_data: string
  /** Came out of another coin. */
  isifo: boolean
  ismineable: boolean
  /** Leads its sector. */
  istap?: boolean
  /** Only in the list of record prices: the highest and the lowest one, when they were, and the fall since the highest. */
  high_price?: number
  high_time?: string
  low_price?: number
  low_time?: string
  drop_ath?: number
}

/** A coin that is searched for; amounts in US dollars, changes in per cent. */
export interface HotSearchRow {
  code: string
  /** The symbol. */
  name: string
  native_name: string
  logo: string
  price: number
  volume: number
  marketcap: number
  marketcap_total: number
  supply: number
  changerate: number
  changerate_utc8: number
  changerate_utc: number
  /** Heat, 0 to 3. */
  star_level?: number
  /** Places that the coin went up since yesterday. */
  uprankno: number
  /** The latest news from the front line about the coin; empty for none. */
  intelligence: string
}

/** A futures contract; amounts in US dollars unless told, changes in per cent. */
export interface FuturesContractRow {
  tickerid: string
  /** Names the contract's type: cw, nw, cq, nq or swap. */
  org_tickerid: string
  symbol: string
  /** What the contract is priced in. */
  market: string
  title: string
  logo: string
  code: string
  platform_name_cn: string
  price: number
  /** The exchange's own price, in `market`. */
  last: number
  percent_change: number
  changerate_utc8: number
  changerate_utc: number
  volume: number
  /** What changed hands, in coins. */
  amount: number
  high: number
  low: number
  /** The contract has a K-line page. */
  show_kline: boolean
}

/** A coin that rose (`type` 1 to 3) or fell (4 to 6) most in an hour, a day or a week. */
export interface Mover {
  type: number
  code: string
  symbol: string
  logo: string
  price_cny: number
  change_percent: number
}

/** A coin by its turnover of a day; both figures in US dollars. */
export interface VolumeRow {
  code: string
  /** The symbol. */
  name: string
  logo: string
  price: number
  volumn: number
}

export interface Rankings {
  /** A category (`type`), or all coins in the order of a field. */
  currenciesList: { sends: PageSize & { type?: number, sortfield?: string, asc?: string }, data: List<CoinRankRow>, maxpage: number }
  coinFutures: {
    sends: PerPage & { exchangecode?: string }
    data: { list: List<FuturesContractRow>, exchangelist: List<{ platform: string, platform_name: string }>, total_pages: number }
  }
  v2searchList: { data: List<SearchRow> }
  hotSearchList: { sends: PageSize, data: List<HotSearch> }
  newHotSearch: { sends: PerPage, data: { list: List<HotSearchRow> } }
  sideMaxchange: { sends: PageSize, data: List<Mover> }
  sideVolList: { sends: PageSize & { time_type: number }, data: List<VolumeRow> }
}
