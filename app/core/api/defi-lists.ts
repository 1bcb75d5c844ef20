// Mining projects, lending platforms and anchored assets. Amounts are in US dollars, changes in per cent, times in seconds.
import type { List, PerPage } from './envelope'

/** A main net to choose mining projects by; empty for all. */
export type MiningPlatform = '' | 'ethereum' | 'eos' | 'tron' | 'others'

interface NamedCoin {
  code: string
  name: string
  symbol: string
  logo: string
}

export interface DefiMiningRow extends NamedCoin {
  /** Its tutorial: an article, or else an address. */
  newsid?: number
  linkurl?: string
  /** Its main net. */
  token_platform?: string
  siteurl?: List<string>
  /** Its contract's address, whether the code is kept secret, and the reports on it. */
  caddress?: string
  not_public?: boolean
  audit?: List<{ link: string, org: string }>
  /** Empty or 0 while it isn't fixed. */
  starttime?: number
  price?: number
  /** The value in circulation; the service spells it so. */
  maketcap?: number
}

export interface LendingPlatformRow {
  /** Code of its exchange. */
  platform: string
  platform_name: string
  logo: string
  /** What it has lent, and its deposits. */
  loan?: number
  volume?: number
  /** Of the deposits. */
  changerate?: number
  changerate3day?: number
  changerate7day?: number
}

export interface AnchoredAssetRow extends NamedCoin {
  /** Who issues it. */
  owner?: string
  /** 1 for an anchored coin; any other is a minted token. */
  type: number
  marketcap?: number
  /** Of the market value, in 24 hours. */
  changerate?: number
  totalsupply?: number
  holders?: number
}

export interface DefiLists {
  defiMiningList: { sends: PerPage & { platform: MiningPlatform }, data: { list: List<DefiMiningRow> } }
  defiWorthList: { sends: { type: 0 }, data: List<LendingPlatformRow> }
  defiAnchoredAssetsList: { data: List<AnchoredAssetRow> }
}
