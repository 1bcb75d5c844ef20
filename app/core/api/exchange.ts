// The record of one exchange. Amounts are in US dollars; a text that nobody knows is empty, a figure 0.
import type { List } from './envelope'

/** Whether something is so: 1 yes, 2 no; 0 and 3 unknown. */
type Answer = number

export interface ExchangeInfo {
  /** Its code. */
  platform: string
  platform_name?: string
  platform_native_name?: string
  logo?: string
  /** The introduction, as markup. */
  desc?: string

  /** As it is shown. */
  launchedtime?: string
  country?: string
  official_url?: string
  /** Spare addresses, one on a line. */
  alternate_url?: string
  fee_url?: string
  tags?: List<{ keywords: string, link: string }>
  /** Its apps; `code` is android, ios, iosent, macOS, win32 or win64. */
  downloadjson?: List<{ code: string, name: string, version?: string, url: string, qrcode?: string }>
  /** The contracts of its own token. */
  contracts?: List<{ platform: string, address: string, audit?: List<{ org: string, link: string }> }>
  facebook_url?: string
  telegramlink?: string
  twitter_url?: string
  redditlink?: string
  weibo_url?: string
  discord?: string
  mediumlink?: string

  /** From 999999 on there is none. */
  rank?: number
  /** Grade and popularity, 0 to 10. */
  tarvolin?: number
  hotindex?: number
  /** 4 many users complain, 16 it has stopped. */
  risk_level?: number
  /** -1 inactive, -2 closed. */
  status?: number
  complaintsshow?: boolean
  complaintsnum?: number
  /** It is decentralised. */
  dexstate?: boolean

  /** The turnover of 24 hours, and its change in per cent. */
  volume_day_usd?: number
  exchange_changerate?: number
  assets?: number
  riskreserve?: number
  /** How many coins, pairs and followers it has. */
  codenum?: number
  pairnum?: number
  focusnum?: number
  is_focus?: boolean

  /** Kinds of trading, joined by ",": spot, futures, otc, mining, fiat, option, dex, settlement_mode_reserve_pool. */
  labels_id?: string
  supportfutures?: boolean
  supportoptions?: boolean
  supportetf?: boolean
  supportchinese?: Answer
  quantization?: Answer
  /** Whether it checks who its users are: 1 yes, -1 no, 0 unknown. */
  auth_kyc?: number
  /** It discloses its assets. */
  show_asset?: boolean
  /** The history of its assets is not to be asked for. */
  assetshow?: boolean
}

export interface Exchange {
  /** With the login as `token` it tells whether the user follows the exchange. */
  exchangeInfo: { sends: { code: string, lan?: 'zh-cn', token?: string }, data: ExchangeInfo }
  /** Six scores from 0 to 100, or none. An exchange that isn't rated has the rating "0" or an empty one. */
  exchangegrade: { sends: { platform: string }, data: { rating?: string, rating_score?: List<{ rating_score: number, avg_score: number }> } }
}
