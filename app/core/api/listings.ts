// Coming and new coins. Amounts are in US dollars, changes in per cent, times in seconds.
import type { DayChanges } from './boards'
import type { List, PageSize, PerPage } from './envelope'

interface NewCoinRow {
  code: string
  symbol: string
  name?: string
  native_name?: string
  logo: string
  issueprice?: number
  /** In coins. */
  totalsupply: number
  platform: string
  platform_name: string
  redirect_url?: string
}

/** A coin that came to an exchange. */
export interface ListingRow extends NewCoinRow, DayChanges {
  price: number
  changerate: number
  /** 0 newly listed, 1 sold by the exchange before. */
  newcointype: number
  /** Seconds; 0 while nobody knows the day. */
  onlinetime: number
  /** No other exchange had it before. */
  isfirst: boolean
}

/** What boxes tell of it. */
export type ListedCoin = Pick<ListingRow, 'code' | 'symbol' | 'logo' | 'platform' | 'platform_name' | 'onlinetime' | 'isfirst'>

/** A coin that an exchange sells before it trades it. */
export interface SaleRow extends NewCoinRow {
  publicoffering: number
  publicshare: number
  hardcapamount: number
  /** 0 while nobody knows. */
  presaletime: number
  /** 0 to come, 1 running, any other ended. */
  progress: number
}

/** A coin that is on the market since less than 30 days. */
export interface FreshCoin {
  code: string
  /** The symbol. */
  name: string
  full_name: string
  full_name_zh?: string
  logo: string
  price_cny: number
  /** In US dollars, as the volume. */
  price: number
  vol_usd: number
  change_percent: number
  changerate_utc8: number
  changerate_utc: number
  /** The supply. */
  circualing: number
  /** As it is shown. */
  time: string
}

/** A coin that an exchange hands out to those who pledge others. */
export interface MiningRow {
  code: string
  logo: string
  name: string
  platform_name: string
  price: number
  change_percent: number
  totalsupply: number
  circualting: number
  /** The coins to pledge. */
  pledge_coin?: string
  starttime: number
  /** 0 to come, 1 running, 2 ended; anything else is unknown. */
  progress_status: number
  link?: string
}

/** A project that has no coin yet. */
export interface ProjectRow {
  native_name: string
  /** 0 when nobody knows. */
  foundtime: number
  type?: string
  desc?: string
  publish_desc?: string
  /** What the community expects of it, 0 to 5. */
  hot?: number
  link?: string
}

/** Part of a coin's supply, and for whom it is. */
export interface Share {
  name: string
  percent?: number
}

/** A coin that was issued lately, or will be soon. */
export interface IssueRow {
  /** Empty while the coin has no page. */
  code?: string
  symbol: string
  native_name?: string
  name: string
  /** 0 while nobody knows. */
  starttime: number
  /** Figures or words, such as a span; missing or 0 while nobody knows. The second is in yuan. */
  publish_price?: number | string
  publish_price_cny?: number | string
  hot?: number
  mode?: string
  link?: string
  proportioning: List<Share>
  exchanges: List<{ platform: string, platform_name: string, logo: string }>
  highlight?: string
  desc?: string
}

export interface Listings {
  coinNewcoinrank_top: { sends: PerPage & { isieo: number }, data: { list: List<ListedCoin> } }
  /** Either of the two totals may be missing. */
  coinNewcoinrank_list: {
    sends: PerPage & { platformrank: number }
    data: { page: number, total_pages?: number, total_count?: number, list: List<ListingRow> }
  }
  coinNewcoinrank_ieo_list: { sends: PerPage & { progress: number }, data: { list: List<SaleRow> } }
  sideNewCoin: { sends: PageSize, data: List<FreshCoin> }
  newaddmining: { sends: PerPage, data: { list: List<MiningRow> } }
  newcoin_todopublish: { sends: PerPage, data: { list: List<ProjectRow> } }
  newcoinList: { sends: { page: number, pre_page: number }, data: { list: List<IssueRow> } }
}
