// What an exchange brings to the market, and its own token. Amounts are in US dollars, changes in per cent, times in seconds.
import type { List, PerPage } from './envelope'
import type { SaleRow } from './listings'

export interface ListedPairRow {
  /** eth_usdt */
  symbol_pair: string
  coincode: string
  name: string
  native_name?: string
  logo: string
  price?: number
  change_percent: number
  volume: number
  /** When it was listed. */
  change_time: number
  /** 0 spot, any other futures. */
  tickertype: number
}

interface Offered {
  logo: string
  /** The coin's price now, and its change of the day. */
  last_usd?: number
  changerate_day_usd?: number
  /** In coins. */
  totalsupply: number
  /** 1 when it is mined by trading. */
  type?: number
}

/** A coin that an exchange sells before it trades it. */
export type ExchangeSaleRow = Offered & Pick<SaleRow,
  | 'code' | 'symbol' | 'name' | 'native_name' | 'platform_name' | 'redirect_url'
  | 'issueprice' | 'publicoffering' | 'publicshare' | 'hardcapamount' | 'presaletime' | 'progress'>

/** A coin that an exchange hands out to those who pledge others. */
export interface ExchangeMiningRow extends Offered {
  coincode: string
  coinsymbol: string
  coinname: string
  nativename?: string
  jumpurl?: string
  circulatingsupply: number
  pledgelist?: List<{ coinsymbol?: string }>
  begintime: number
  /** 0 to come, 1 running, 2 ended; anything else is unknown. */
  process: number
}

export interface ExchangeToken {
  /** The coin's code; empty when the exchange has no token. */
  code?: string
  logo?: string
  symbol?: string
  price?: number
  changerate?: number
  /** Recent prices, joined by ",". */
  kline?: string
  /** When it was issued, at what price, and its change since. */
  onlinetime?: number
  issueprice?: number
  openprice_percent?: number
  /** Coins in circulation, burnt in all, and burnt the last time: counts or texts, as they are shown. */
  circulatingsupply?: number | string
  destorysum?: number | string
  latestdestory?: number | string
  latesttime?: number
}

export interface ExchangeOffers {
  exchangePaironShell: { sends: { platform: string }, data: { added_list: List<ListedPairRow> } }
  /** `progress` -1 asks for all, 3 for the latest. Without a code it is the list of all exchanges. */
  exchange_ieo: { sends: PerPage & { code: string, progress: -1 | 3 }, data: { list: List<ExchangeSaleRow>, total_count: number } }
  /** The latest come oldest first. */
  exchange_minimg: { sends: PerPage & { code: string, searchtype: 'all' | 'lastest' }, data: { dataList: List<ExchangeMiningRow>, total: number } }
  exchangeCoin: { sends: { platform: string }, data: ExchangeToken | null }
  /** Its times are milliseconds; `platformRank` is rows of a time and that day's rank, as JSON. */
  exchangeVolChart: { sends: { name: string, begintime?: number, endtime: number }, data: { platformRank: string }, body: { code: number, platformRank: string } }
}
