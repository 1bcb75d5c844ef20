// What the endpoints of coming and new coins answer. Amounts are in US dollars, changes in per cent, times in seconds.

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
  pledge_coin?: string | null
  starttime: number
  /** 0 to come, 1 running, 2 ended; anything else is unknown. */
  progress_status: number
  link?: string | null
}

/** A project that has no coin yet. */
export interface ProjectRow {
  native_name: string
  /** 0 when nobody knows. */
  foundtime: number
  type?: string | null
  desc?: string | null
  publish_desc?: string | null
  /** What the community expects of it, 0 to 5. */
  hot: number
  link?: string | null
}

/** Part of a coin's supply, and for whom it is. */
export interface Share {
  name: string
  percent: number
}

/** A coin that was issued lately, or will be soon. */
export interface IssueRow {
  /** Empty while the coin has no page. */
  code?: string | null
  symbol: string
  native_name?: string | null
  name: string
  /** 0 while nobody knows. */
  starttime: number
  /** 0 or empty while nobody knows. */
  publish_price?: number | string | null
  publish_price_cny?: number | string | null
  hot: number
  mode?: string | null
  link?: string | null
  proportioning: Share[]
  exchanges: { platform: string, platform_name: string, logo: string }[]
  highlight?: string | null
  desc?: string | null
}

export interface NewCoinReplies {
  newaddmining: { list: MiningRow[] }
  newcoin_todopublish: { list: ProjectRow[] }
  newcoinList: { list: IssueRow[] }
}
