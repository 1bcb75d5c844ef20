// The ranking boards. Amounts are in US dollars, changes in per cent, unless told.
import type { List, PageSize, PerPage } from './envelope'

/** A coin in a board; each board adds what it ranks by. */
export interface BoardRow {
  code: string
  symbol: string
  name?: string
  logo: string
  price: number
}

/** Where a coin's Chinese name comes too. */
interface NamedRow extends BoardRow {
  native_name?: string
}

/** The changes since midnight in the two zones. */
export interface DayChanges {
  changerate_utc8: number
  changerate_utc: number
}

interface DayFigures {
  volume: number
  high: number
  low: number
}

/** A coin that rose or fell, over the chosen period. */
interface MoverRow extends NamedRow, DayFigures {
  change_percent: number
  /** What changed hands in 24 hours, of the supply. */
  turnover: number
}

interface VolumeRow extends MoverRow, DayChanges {
  volume_week: number
  volume_month: number
}

export interface TurnoverRow extends NamedRow, DayFigures, DayChanges {
  change_rate: number
  turnover_percent?: number
}

interface ListedCoinRow extends NamedRow, DayChanges {
  changerate: number
  /** How many exchanges have the coin: of all, of the first 10, of the first 30. */
  platformcount: number
  platformcount_top10: number
  platformcount_top30: number
}

interface IcoRow extends NamedRow {
  ico_price?: number
  /** In yuan. */
  amout_cny: number
  /** First and last day of the sale; 1990-01-01 when nobody knows. */
  begindate: string
  enddate: string
  changeRate_sinceico?: number
}

interface SocialRow extends BoardRow, DayChanges {
  changerate: number
  allfocus: number
  /** How many came in the last seven days. */
  weekfocus: number
  /** Year-month-day hours:minutes:seconds. */
  updatetime: string
}

interface RepositoryRow extends BoardRow, DayChanges {
  changerate: number
  people: number
  allsubmit: number
  monthsubmit: number
  updatetime: string
}

/** How the largest holders' share of a coin changed. */
interface PositionRow extends NamedRow {
  /** Of the price. */
  changerate: number
  change: number
  change_week: number
  change_month: number
  /** As it is shown. */
  chip_concentration: string
}

/** How the number of addresses that hold a coin changed. */
interface AddressRow extends NamedRow {
  /** Of the price. */
  change_percent: number
  address: number
  address_week: number
  address_month: number
  address_count: number
}

export interface ExchangeRow {
  code: string
  name: string
  name_zh?: string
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

export interface Boards {
  coinMaxchange: { sends: { isup: number, filtertype: number, sort_type: number }, data: List<MoverRow> }
  rankingCoinvol: { sends: PerPage & { sort: string }, data: { list: List<VolumeRow> } }
  sideChangeHandList: { sends: PageSize, data: List<TurnoverRow> }
  rankingCoinonexchange: { sends: PerPage & { islist: number, type: number }, data: { list: List<ListedCoinRow> } }
  onShellList: { data: List<BoardRow & { change: number, volume: number, plat_num: number }> }
  popularity: { sends: { type: number }, data: List<BoardRow & { change: number, subscription_num: number, update_time?: string }> }
  rankingIcorank: { sends: { sortfield: number, per_page?: number }, data: List<IcoRow> }
  rankingSocial: { sends: PerPage & { socialtype: number }, data: { list: List<SocialRow> } }
  githubHot: { sends: PageSize & { sort: string }, data: List<RepositoryRow> }
  largePosition: { sends: { page: number, pre_page: number, type: number }, data: { list: List<PositionRow> } }
  addressRank: { sends: PerPage & { type: number }, data: List<AddressRow> }
  exchangeVolList: { sends: PageSize, data: List<ExchangeRow> }
}
