// What is locked in DeFi. Amounts are in US dollars, changes and shares in per cent, times in seconds.
import type { List, PerPage } from './envelope'

/** The service's number of a chain: 0 ETH, 1 HECO, 2 BSC, 3 OEC. */
export type ChainNumber = 0 | 1 | 2 | 3

/** A project in the list of a chain. */
export interface DefiLockupRow {
  code: string
  name: string
  logo: string
  /** Its category. */
  typename?: string
  /** What is locked in it, how that has changed in 24 hours, and its share of the chain's. */
  volume: number
  changerate?: number
  percentage?: number
  /** Trades and addresses of 24 hours. */
  dealvolume?: number
  address?: number
}

/** Only the first element of `list` counts; a category without projects has none. */
export interface LockupListReply {
  list: List<{ lockuptype: List<{ typeid: number, typename: string }>, lockupitem: List<DefiLockupRow> }>
}

/** A day of the locked value, with the title of its important event if it had one. */
export type LockupPoint = readonly [time: number, locked: number, unread2: unknown, unread3: unknown, unread4: unknown, event?: string]

/** A day of lending. Every point lists the same platforms in the same order; `volume` is their sum. */
export interface LendingPoint {
  time: number
  volume: number
  data: List<readonly [code: string, name: string, value: number]>
}

export interface DefiHistoryEvent {
  time: number
  title: string
  content?: string
  /** 1 for an important one. */
  type: number
}

export interface DefiGasEntry {
  defitype: number
  /** In gwei. */
  gas?: number
  /** The median fee of the last ten transactions in the chain's coin, and that coin's price. */
  gasprice?: number
  lastusdt?: number
}

/** The category 1 is all of them. */
type OfCategory = Partial<PerPage> & { typeid: number }

export interface Defi {
  newLockupList_eth: { sends: OfCategory & { defitype: ChainNumber }, data: LockupListReply }
  /** The other zones; the capital T is this path's own. */
  newHeBscLockupList: { sends: OfCategory & { defiType: ChainNumber }, data: LockupListReply }
  /** Beside a project. */
  newLockupList: { sends: OfCategory & { defitype?: ChainNumber }, data: LockupListReply }
  /** Type 2: time, locked value, its share of the market's value. Type 3: time, deposits, loans, the deposits' share of the market's value. */
  defiWorth: { sends: { type: 2 | 3 }, data: List<number> }
  /** Loans (type 0) and deposits (1) come as lending points, the locked value (2) as lock-up points. */
  defiWorthTrend: { sends: { type: 0 | 1 | 2, datetype: '1month' | '3month' | '1year' | 'all' }, data: List<LendingPoint | LockupPoint> }
  /** Of all years while `year` is empty. */
  defiWorthHistory: { sends: { year: string }, data: List<DefiHistoryEvent> }
  defigas: { data: { defi: List<DefiGasEntry> } }
}

export const isLockupPoint = (point: LendingPoint | LockupPoint): point is LockupPoint => Array.isArray(point)
export const isLendingPoint = (point: LendingPoint | LockupPoint): point is LendingPoint => !Array.isArray(point)
