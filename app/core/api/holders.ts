// Who holds a coin, and how much is said and written about it. Days are numbers such as 20211110, shares in per cent.
import type { List } from './envelope'

/** How many addresses hold a coin, and the shares of the largest ones. */
export type Spread = Partial<Record<'addrcount' | `top${10 | 20 | 50 | 100}rate`, number>>

export interface Holder {
  address: string
  quantity?: number
  percentage?: number
  /** Of the quantity, over seven days. */
  change?: number
  /** Code and name of the exchange that owns it; else it may have a label. */
  platform?: string
  platform_name?: string
  addressflag?: string
  /** Coins are burnt there. */
  destroy?: boolean
  iscontract?: boolean
}

export interface MainNet {
  maincoin: string
  contractaddress?: string
}

export interface CoinHolders {
  top?: Spread | null
  /** The main nets on which the coin is issued. */
  maincoins: List<MainNet>
  /** The hundred largest, the ten largest, and the ten that moved most. */
  toplist: List<Holder>
  holders: List<Holder>
  flows: List<Holder>
  holdcoin?: { list: List<Spread & { updatedate: number }> } | null
}

/** What the exchanges held of a coin at one time, in seconds. */
export interface Balances {
  Time: number
  data: List<{ Exchange: string, Balance: number | string }>
}

/** A part of a day's trading: in coins (`amount`) and in US dollars (`volume`). The name "other" stands for the rest. */
export interface VolumeShare {
  name: string
  native_name?: string
  amount?: number
  volume?: number
  percent?: number
}

export type SocialFigures = Partial<Record<
  'updatedate' | 'commits' | 'star' | 'fork' | 'contributors' | 'watch' | `${'twitter' | 'reddit'}count${'' | 'up'}`, number
>>

export interface CoinHeat {
  social?: SocialFigures | null
  /** Oldest first. */
  devlist: List<{ updatedate: number, commits?: number, commits_recent_month?: number }>
  /** Followers by network: 1 Reddit, 2 Twitter, 4 GitHub. */
  scalelist: List<{ updatedate: number, indextype: number, focus?: number }>
  holdcoin?: {
    /** The rise is that of a week. */
    summary?: { rise?: number, riserate?: number, addrcount?: number } | null
    list: List<{ updatedate: number, addrcount?: number }>
  } | null
  pairs: List<VolumeShare>
  exchanges: List<VolumeShare>
}

export interface Holders {
  coinHolders: { sends: { code: string, mainnetcode?: string }, data: CoinHolders }
  /** Each is `Balances` as a JSON text. */
  getHotCoinData: { sends: { code: string }, data: { lastVal?: string, dayBeforeVal?: string } }
  /** The codes are joined by commas; the rows follow their order. */
  exchangebaselist: { sends: { exchangeCodeArr: string }, data: List<{ native_name?: string, logo?: string }> }
  coinHotsocial: { sends: { coincode: string }, data: CoinHeat }
}
