// What the service finds for a word. Amounts in US dollars, changes in per cent.
import type { List, Paged, PerPage } from './envelope'
import type { NewsItem } from './news'
import type { WalletRow } from './wallets'

export interface FoundCoin {
  coincode: string
  symbol: string
  coinname: string
  native_name?: string
  coinlogo?: string
  price: number
  volume: number
  market_value: number
  change_percent: number
  circulatingsupply?: number
  /** Share of all coins that circulates, in per cent. */
  circulationrate?: number
  /** The user follows it. */
  status?: boolean
}

export interface FoundExchange {
  platform: string
  platform_name: string
  platform_name_zh?: string
  platform_logo?: string
  /** Grade and popularity, from 0 to 10. */
  tarvolin: number
  hotindex: number
  assets: number
  pairs: number
  /** Names its kinds of trading: spot, futures, otc, mining. */
  labels_id?: string | List<string>
  /** Its country, and the flag. */
  area?: string
  arealogo?: string
  /** 4 after many complaints, 16 when it has closed. */
  risk_level?: number
  /** The user follows it. */
  status?: boolean
}

export interface FoundWallet extends Pick<WalletRow, 'native_name' | 'types' | 'keystorage' | 'oservice' | 'score'> {
  wallet_id: number | string
  wallet_name: string
  wallet_logo?: string
  is_decentration?: number
}

/** A page each of coins, exchanges and wallets. */
export interface Findings {
  coin_totalsize: number
  exchange_totalsize: number
  wallet_totalsize: number
  coinlist: List<FoundCoin>
  exchangelist: List<FoundExchange>
  walletlist: List<FoundWallet>
}

/** Title and summary are markup, in which the word has the class `keyword`. */
export interface FoundArticle extends Omit<NewsItem, 'username' | 'content' | 'source'> {
  author: string
}

export interface FoundTerm {
  id: number
  unonname: string
  /** Markup. */
  description: string
  /** Its categories, each followed by ",". */
  tagsname?: string
}

export interface HotExchange {
  platform: string
  platform_name: string
  logo: string
  volume: number
  /** In hundredths of a per cent. */
  changerate: number
  risk_level?: number
}

export interface Counted<Row> { total_count: number, list: List<Row> }

export interface Search {
  /** `code` is the word, `page` the page of the coins; `token` is empty without a login. */
  searchPage: {
    sends: { code: string, page: number, exchange_page: number, wallet_page: number, pagesize: number, token: string }
    body: Findings
    data: Findings
  }
  /** Channel 23 holds the news, 1 the notices of exchanges. */
  zvkMediaSearch: { sends: PerPage & { filter: string, channelid: 1 | 23 }, data: Counted<FoundArticle> }
  /** The flash news (channel 24) that hold the word `q`. */
  searchexplainList: { sends: PerPage & { q: string, channelid: 24 }, data: Paged<Pick<NewsItem, 'title' | 'summary' | 'issuetime' | 'source'>> }
  /** The word goes under both names. */
  zvkWikiSearch: { sends: PerPage & { filter: string, name: string }, data: Counted<FoundTerm> }
  hotExchange: { sends: Partial<PerPage>, data: List<HotExchange> }
}
