// A user's groups of coins and pairs. All of these need the header `Authorization`.
import type { List, PerPage } from './envelope'

export interface WatchGroup {
  groupid: number
  groupname: string
  /** How many entries it has. */
  focuscount: number
  /** Whether it holds the coin or pair whose `code` was sent. */
  exists?: boolean
}

/** A coin or a pair in a group; amounts in US dollars unless told, changes in per cent. */
export interface WatchRow {
  /** The coin's code, or the pair's id. */
  code: string
  coincode: string
  /** That of a contract ends with its kind: ETH_SWAP. */
  symbol: string
  /** These three are empty for a coin. */
  market: string
  platform: string
  platform_name: string
  logo: string
  title: string
  price: number
  /** The exchange's own price, in `market`. */
  last: number
  volume: number
  /** What changed hands, in coins. */
  amount: number
  high: number
  low: number
  turnover_rate?: number
  changerate: number
  changerate_utc8: number
  changerate_utc: number
  /** It has a K-line page. */
  show_kline?: boolean
  /** The stream pushes its price. */
  is_refresh: boolean
}

/** Puts an entry into a group (`type` 1) or takes it out (2). It is named by `code`, by `coincode`, or by exchange and pair. */
export interface WatchChange {
  type: number
  groupid: number
  code?: string
  coincode?: string
  exchangecode?: string
  /** Symbol and market, joined by "_". */
  coinpair?: string
}

/** A column of the user's table; the list may also name some that are always there. */
interface WatchColumn {
  field: string
  isdisabled: boolean
}

export interface WatchList {
  customGroups: { sends: { code?: string }, data: { list: List<WatchGroup> } }
  /** The entries of a group; of the default one unless told. */
  newUserCoin: { sends: PerPage & { groupid?: number }, data: { list: List<WatchRow> } }
  /** The same without pages. */
  getFocus: { sends: { groupid?: number }, data: { list: List<WatchRow> } }
  addCustom: { sends: { items: readonly WatchChange[] }, data: null }
  addCustomNew: WatchList['addCustom']
  /** Answers with the new group's id. */
  addGroup: { sends: { groupName: string }, data: number }
  updateGroup: { sends: { items: readonly { groupid: number, groupname: string }[] }, data: null }
  delGroup: { sends: { items: readonly number[] }, data: null }
  /** All ids, and all codes of a group, in their new order. */
  sortGroup: { sends: { items: readonly number[] }, data: null }
  customSort: { sends: { groupid: number, items: readonly string[] }, data: null }
  getTableHead: { data: List<WatchColumn> }
  custcomTableHead: { sends: { items: readonly WatchColumn[] }, data: List<WatchColumn> }
}
