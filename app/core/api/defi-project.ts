// One project of DeFi. Amounts are in US dollars, changes and shares in per cent, times in seconds.
import type { ChainNumber } from './defi'
import type { List } from './envelope'

export type LockupNetwork = 'facebook_url' | 'twitter_url' | 'weibo_url' | 'telegramlink' | 'redditlink' | 'mediumlink'

/** `telegramlink` may hold several addresses, one on each line. */
export interface LockupRecord extends Partial<Record<LockupNetwork, string>> {
  name?: string
  /** 1 an exchange, 2 a coin. */
  type?: number
  logo?: string
  logosmall?: string
  /** Its category. */
  tag?: { typeid?: number, nativename?: string }
  /** Ethereum's gas price in gwei, and what that comes to. */
  gas?: { gas?: number, gasvalue?: number }
  totalLockup?: number
  lockupRate?: number
  /** Markup. */
  desc?: string
  siteurl?: string
  /** Its main net. */
  platform?: string
  /** Its token, and the token's change. */
  tokenname?: string
  tokenrate?: number
}

export type LockupRange = '1month' | '3month' | '1year' | 'all'

export interface DefiProject {
  defiLockupinfo: { sends: { code?: string, defitype?: ChainNumber }, data: LockupRecord }
  defiLockuphis: { sends: { code?: string, datetype: LockupRange }, data: List<{ tickerTime: number, lockup: number }> }
}
