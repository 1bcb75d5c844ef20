// What the endpoints of the ranking boards and sectors answer. Amounts are in US dollars, changes in per cent, unless told.
import type { ConceptCoinRow } from './replies'

/** A coin in a board; each board adds what it ranks by. */
export interface BoardRow {
  code: string
  symbol: string
  name?: string
  native_name?: string | null
  logo: string
  /** Missing where nobody trades it yet. */
  price?: number
  /** The change over 24 hours: each family of endpoints has a name of its own for it. */
  change_percent?: number
  changerate?: number
  change_rate?: number
  change?: number
  changerate_utc8?: number
  changerate_utc?: number
  /** What changed hands in 24 hours, of the supply. */
  turnover?: number
}

interface DayFigures {
  volume: number
  high: number
  low: number
}

interface ListedCoinRow extends BoardRow {
  /** How many exchanges have the coin: of all, of the first 10, of the first 30. */
  platformcount: number
  platformcount_top10: number
  platformcount_top30: number
}

interface IcoRow extends BoardRow {
  ico_price: number
  /** In yuan. */
  amout_cny: number
  /** First and last day of the sale; 1990-01-01 when nobody knows. */
  begindate: string
  enddate: string
  changeRate_sinceico: number | null
}

interface SocialRow extends BoardRow {
  allfocus: number
  /** How many came in the last seven days. */
  weekfocus: number
  /** Year-month-day hours:minutes:seconds. */
  updatetime: string
}

interface RepositoryRow extends BoardRow {
  people: number
  allsubmit: number
  monthsubmit: number
  updatetime: string
}

/** How the largest holders' share of a coin changed. */
interface PositionRow extends BoardRow {
  changerate: number
  change: number
  change_week: number
  change_month: number
  /** As it is shown. */
  chip_concentration: string
}

/** How the number of addresses that hold a coin changed. */
interface AddressRow extends BoardRow {
  address: number
  address_week: number
  address_month: number
  address_count: number
}

export interface ExchangeRow {
  code: string
  name: string
  name_zh?: string | null
  logo: string
  /** Grade and popularity, 0 to 10. */
  tarvolin?: number
  ratings?: number
  star?: number
  assets: number
  pair_num: number
  changerate: number
  volume: number
}

interface NewCoinRow extends BoardRow {
  issueprice: number
  /** In coins. */
  totalsupply: number
  platform: string
  platform_name: string
  redirect_url?: string | null
}

/** A coin that came to an exchange. */
export interface ListingRow extends NewCoinRow {
  /** 0 newly listed, 1 sold by the exchange before. */
  newcointype: number
  /** Seconds; 0 while nobody knows the day. */
  onlinetime: number
  isfirst: number
}

/** A coin that an exchange sells before it trades it. */
export interface SaleRow extends NewCoinRow {
  publicoffering: number
  publicshare: number
  hardcapamount: number
  presaletime: number
  /** 0 to come, 1 running, 2 ended. */
  progress: number
}

/** A sector as the lists show it. */
export interface SectorRow {
  id: string
  name: string
  change_percent: number
  rise_count: number
  drop_count: number
  total_coin: number
  /** The coins that rose and fell most, and their changes. */
  best: string
  best_percent: number
  worst: string
  worst_percent: number
}

/** A coin that rose or fell most, with its sector. */
export interface SectorMover {
  coincode: string
  coinsymbol: string
  logo_small: string
  rate: number
  nativename: string
  tagname: string
}

export interface BoardReplies {
  coinMaxchange: (BoardRow & DayFigures)[]
  rankingCoinvol: { list: (BoardRow & DayFigures & { volume_week: number, volume_month: number })[] }
  sideChangeHandList: (BoardRow & DayFigures & { turnover_percent: number | null })[]
  rankingCoinonexchange: { list: ListedCoinRow[] }
  onShellList: (BoardRow & { volume: number, plat_num: number })[]
  popularity: (BoardRow & { subscription_num: number, update_time?: string })[]
  rankingIcorank: IcoRow[]
  rankingSocial: { list: SocialRow[] }
  githubHot: RepositoryRow[]
  largePosition: { list: PositionRow[] }
  addressRank: AddressRow[]
  exchangeVolList: ExchangeRow[]
  coinNewcoinrank_top: { list: ListingRow[] }
  coinNewcoinrank_list: { page: number, total_pages: number, list: ListingRow[] }
  coinNewcoinrank_ieo_list: { list: SaleRow[] }

  rankingConcept: { list: (SectorRow & { change_week_percent: number })[] }
  /** `volum_24h` is in yuan. */
  conceptList: (SectorRow & { marketcap: number, volum_24h: number })[]
  coinrisefall: SectorMover[]
  /** What each sector has of all trading, in per cent. */
  conceptVolchar: { name: string, percent: number }[]
  newConceptDetal: SectorRow & {
    average_percent: number
    content: string
    subtypelist?: { subtypeid: string, subtypename: string }[]
  }
  conceptCoin: { list: ConceptCoinRow[] }
}
