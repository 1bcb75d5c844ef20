// The market of NFTs. Amounts are in US dollars, shares and changes in per cent, times in seconds.
import type { List, PerPage } from './envelope'

/** 0 trading platforms, 1 projects. */
export type NftType = 0 | 1
export type NftPeriod = '30D' | '90D' | '1Y' | 'ALL'

/** Of the last 24 hours: `amount` counts sales, `traner` traders. */
export interface NftFigures {
  category_name?: string
  /** All its users, under one of these names. */
  user?: number
  usercount?: number
  user_change_percent?: number
  amount?: number
  amount_change_percent?: number
  traner?: number
  traner_change_percent?: number
  volume?: number
  volume_change_percent?: number
  volume_percent?: number
  link?: string
}

export interface NftPlatform extends NftFigures {
  /** Its key. */
  platform: string
  platform_name: string
  logo: string
  publicchain?: string
  asset?: number
  asset_percent?: number
}

export interface NftProject extends NftFigures {
  id: string
  name: string
  icon: string
  intro?: string
  /** That of its chain. */
  coin?: { name: string, symbol?: string, logo?: string } | null
  nftcount?: number
}

/** An author or a team. */
export interface NftCreator {
  id: number
  name: string
  icon: string
  /** Text with line breaks. */
  intro?: string
  /** How many projects it has made. */
  itemcount?: number
}

export type NftTradePeriod = '24H' | '7D' | '30D' | 'ALL'

export interface NftTrade {
  link?: string
  projecticon?: string
  projectname?: string
  /** The name of the token. */
  nftcode?: string
  price?: number
  /** The price in the coin that was paid. */
  amount?: number
  symbol?: string
  time?: number
  fromaddress?: string
  toaddress?: string
}

export interface NftCategory {
  /** -1 is that of all. */
  categoryid: string
  category_name: string
  asset?: number
  asset_percent?: number
  nft?: number
  nft_percent?: number
  usercount?: number
  user?: number
  user_percent?: number
  volume?: number
  volume_percent?: number
}

interface NftPlatformInfo {
  platform_name: string
  logo: string
  link?: string
  exts?: List<{ fieldname: string, fieldvalue: number | string }>
}

interface Index { sends: { type: NftType, bar: NftPeriod }, data: List<readonly [time: number, value: number]> }
interface Counted<Row> { list: List<Row>, total_count?: number }
/** `publicchain` is the code of a chain, empty for all. */
interface Filter extends PerPage { type: NftType, categoryid: string, publicchain: string }
/** The hot projects, or those of an author (`type` 1) or a team (2). */
interface Picked extends Partial<PerPage> { hot: 0 | 1, creatorid: number, type: 0 | 1 | 2 }

export interface Nft {
  nftVolumeIndex: Index
  nftSalesIndex: Index
  nftUserIndex: Index
  /** `platform` is the key of a platform, or the id of a project. */
  nftHistory: {
    sends: Index['sends'] & { platform: string }
    data: List<readonly [time: number, users: number, volume: number, sales: number]>
  }
  nftPlatforms: { sends: Filter, data: Counted<NftPlatform> }
  nftProjects: { sends: (Filter & Partial<Picked>) | (Picked & Partial<Omit<Filter, 'type'>>), data: Counted<NftProject> }
  nftCreators: { sends: PerPage, data: Counted<NftCreator> }
  nftTeams: { sends: PerPage, data: Counted<NftCreator> }
  /** The dearest first. */
  nftTopTrades: { sends: { bar: NftTradePeriod }, data: List<NftTrade> }
  nftChains: { sends: { type: NftType }, data: List<{ code: string, symbol: string }> }
  nftCategories: { sends: { type: NftType }, data: List<NftCategory> }
  nftPlatformInfos: { sends: PerPage, data: Counted<NftPlatformInfo> }
  nftPlatformFields: { data: List<{ fieldname: string }> }
}
