// What exchanges pay for coins that are left with them. Rates are per cent a year, terms days, times seconds.
import type { List } from './envelope'

/** The lowest and the highest. */
export type RateSpan = List<number>

/** 0 all, 1 current, 3 fixed-term. */
export type WealthKind = '0' | '1' | '3'

interface Terms {
  /** 1 current, any other fixed-term. */
  type: number
  deadline: List<number>
  return_rate: RateSpan
  platform_name: string
  /** The product on its platform; may be empty. */
  url?: string
}

export interface NewestProduct extends Terms {
  /** Of its coin. */
  code: string
  symbol: string
  logo?: string
  productname: string
  platform: string
  platform_logo: string
}

export interface WealthProduct extends Terms {
  name: string
  addedtime: number
  /** The first value is the least and the most that can be bought, in coins; -1 (for the least also 0) is no limit. */
  limitbuydd: List<number>
  limitbuyup: List<number>
  /** The last seven days. */
  kline: List<readonly [time: number, rate?: number]>
}

export interface WealthCoin {
  code: string
  symbol: string
  logo: string
  /** 1 current, 2 both, 3 fixed-term. */
  type: number
  return_rate: RateSpan
}

export interface WealthPlatform { platform: string, platform_name: string }

/** An empty text asks for all. */
export interface WealthFilter { type: WealthKind, exchangecode: string, symbol: string }

export interface Wealth {
  fundsManageNewest: { data: List<NewestProduct> }
  fundsManageList: { sends: WealthFilter, data: { list: List<WealthCoin>, exchanges: List<WealthPlatform> } }
  /** The coin's symbol follows the path. */
  fundsManageDetail: { sends: Omit<WealthFilter, 'symbol'>, data: List<WealthProduct> }
}
