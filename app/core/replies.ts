import type { BoardReplies } from './board-replies'
import type { Endpoint } from './endpoints'
import type { NewCoinReplies } from './new-coin-replies'

/** The envelope that the service puts around every answer. */
export interface ApiReply<T> {
  code: number | string
  /** For the user: why it failed. */
  msg?: string
  data: T
  /** Number of pages of a ranking, beside its rows. */
  maxpage?: number
  /** The hottest sectors and the coins of the chosen one, in place of `data`. */
  concept?: { code: string, name: string }[]
  coin_concept?: ConceptCoin[]
}

export function isSuccess(reply: { code?: unknown } | null | undefined): boolean {
  return reply?.code === 200 || reply?.code === '200'
}

/**
 * The rows of an answer, fit to be kept beyond their page. What is no list throws,
 * so the load counts as failed and the rows that were kept before stay.
 */
export function checkedRows<Row extends object>(rows: readonly Row[] | undefined): readonly Row[] {
  if (!Array.isArray(rows)) throw new TypeError('it holds no list')
  return rows.filter(Boolean)
}

export function isLoginExpired(reply: { code?: unknown, msg?: string } | null | undefined): boolean {
  return Boolean(reply && ([13, 401].includes(Number(reply.code)) || String(reply.msg).includes('未登录')))
}

/** Global figures of the market. */
export interface GlobalFigures {
  codetotal: number
  tokentotal: number
  exchangetotal: number | string
  walletcount: number | string
  vol24h: number
  marketcapvol: number
  risenum: number
  fallnum: number
  /** Bitcoin's share of the total market value, in per cent. */
  btcpropotion: number
  usdt_price_cny: number
  /** US dollars for one yuan. */
  exchangerate: number
  /** ETH gas price in Gwei. */
  gas: number
  xauprice: number
  outerDiskList: unknown
}

export interface HotConcept {
  id: number | string
  name: string
  is_hot: number
  /** The concept's leading coin: its name and code, both empty for none. */
  hot: string
  hot_code: string
}

/** What the search box finds: code, name, Chinese name, symbol, type (1 coin, 2 exchange) and logo file. */
export type SearchRow = [code: string, name: string, name_zh: string | null, symbol: string | null, type: number, logo: string | null]

export interface HotSearch {
  code: string
  name: string
  fullname: string
  logo: string
  current_price_usd: number
  change_percent: number
}

/** Texts for a page's head. */
export interface SeoRecord {
  title: string
  keyword: string
  description: string
}

export interface ContactEntry {
  code: string
  qrcode: string
  name: string
  value: string
  logo?: string
}

/** A coin of the big rankings; amounts in US dollars, changes in per cent. */
export interface CoinRankRow {
  code: string
  /** The symbol. */
  name: string
  fullname: string
  logo: string
  /** From 999999 on the coin has no rank. */
  rank: number
  current_price_usd: number
  vol_usd: number
  supply: number
  market_value_usd: number
  turnoverrate: number
  change_percent: number
  changerate_utc8: number
  changerate_utc: number
  /** Prices of seven days, joined by ",". */
  kline_data: string
  isifo: number
  ismineable: number
  istap?: unknown
  /** Only in the list of record prices: the highest and the lowest one, when they were, and the fall since the highest. */
  high_price?: number
  high_time?: string
  low_price?: number
  low_time?: string
  drop_ath?: number
}

/** A coin in the list of a sector; amounts in US dollars, changes in per cent. */
export interface ConceptCoinRow {
  code: string
  symbol: string
  name: string
  logo: string
  current_price: number
  volum_24h: number
  market_value: number
  supply: number
  turnoverrate: number
  change_percent: number
  changerate_utc8: number
  changerate_utc: number
  /** Prices of seven days, joined by ",". */
  kLine_week: string
  /** The coin's part in the sector. */
  codetag?: string
  istap?: unknown
  isifo?: number
  ismineable?: number
}

/** A coin that is searched for; amounts in US dollars, changes in per cent. */
export interface HotSearchRow {
  code: string
  /** The symbol. */
  name: string
  native_name: string
  logo: string
  price: number
  volume: number
  marketcap: number
  marketcap_total: number
  supply: number
  changerate: number
  changerate_utc8: number
  changerate_utc: number
  /** Heat, 0 to 3. */
  star_level: number
  /** Places that the coin went up since yesterday. */
  uprankno: number
  /** The latest news from the front line about the coin; empty for none. */
  intelligence: string
}

/** A futures contract; amounts in US dollars unless told, changes in per cent. */
export interface FuturesContractRow {
  tickerid: string
  /** Names the contract's type: cw, nw, cq, nq or swap. */
  org_tickerid: string
  symbol: string
  /** What the contract is priced in. */
  market: string
  title: string
  logo: string
  code: string
  platform_name_cn: string
  price: number
  /** The exchange's own price, in `market`. */
  last: number
  percent_change: number
  changerate_utc8: number
  changerate_utc: number
  volume: number
  /** What changed hands, in coins. */
  amount: number
  high: number
  low: number
  /** The contract has a K-line page. */
  show_kline: unknown
}

/** A coin that rose (`type` 1 to 3) or fell (4 to 6) most in an hour, a day or a week. */
export interface Mover {
  type: number
  code: string
  symbol: string
  logo: string
  price_cny: number
  change_percent: number
}

export interface ConceptCoin {
  code: string
  /** The symbol. */
  name: string
  logo: string
  price_usd: number
  changerate: number
}

/** A coin by its turnover of a day; both figures in US dollars. */
export interface VolumeRow {
  code: string
  /** The symbol. */
  name: string
  logo: string
  price: number
  volumn: number
}

/** A coin that is on the market since less than 30 days. */
export interface FreshCoin {
  code: string
  /** The symbol. */
  name: string
  full_name: string
  full_name_zh?: string | null
  logo: string
  price_cny: number
  /** In US dollars, as the volume. */
  price: number
  vol_usd: number
  change_percent: number
  changerate_utc8: number
  changerate_utc: number
  /** The supply. */
  circualing: number
  /** As it is shown. */
  time: string
}

/** An article, a flash or a notice of the news; each list fills what it needs. */
export interface NewsItem {
  id: number
  title: string
  content: string
  /** Seconds. */
  issuetime: number
  /** Where a flash comes from; empty for the service's own. */
  source: string
  /** The author; empty for none. */
  username: string
  coverurl: string
}

/** An event in the life of a coin. */
export interface CoinEvent {
  id: number
  /** Seconds: the day on which it takes place. */
  begin_date: number
  code: string
  symbol: string
  name: string
  native_name: string
  logo: string
  /** Importance, 0 to 3. */
  star: number
  title: string
  type_id: number
  type_name: string
  type_color?: [string, string]
}

export interface Ad {
  id?: number
  adurl: string
  imgurl: string
  name: string
  desc: string
  /** Width in columns, 1 to 3. */
  colum?: number
}

/** What every way of logging in answers: display name, login token, avatar and account id. */
export interface LoginReply {
  nickname: string
  sign: string
  userface: string
  mid: number | string
}

/** Endpoint → type of its reply's `data`. An endpoint that is missing here answers `unknown`. */
export interface Replies extends BoardReplies, NewCoinReplies {
  global: Partial<GlobalFigures>
  concepthot: HotConcept[]
  /** Records of unit code → units for one US dollar; a later record wins. */
  getExchangeRates: Record<string, number>[]
  v2searchList: SearchRow[]
  hotSearchList: HotSearch[]
  searchAd: { title: string, linkurl: string }[]
  contact: { list: ContactEntry[] }
  friendLink: { linkname: string, linkurl: string }[]
  seo: SeoRecord
  seo2: SeoRecord
  currenciesList: CoinRankRow[]
  coinFutures: { list: FuturesContractRow[], exchangelist: { platform: string, platform_name: string }[], total_pages: number }
  newHotSearch: { list: HotSearchRow[] }
  /** The coins of a sector. */
  conceptDetal: ConceptCoinRow[]
  sideMaxchange: Mover[]
  sideVolList: VolumeRow[]
  sideNewCoin: FreshCoin[]
  /** Headlines of the community, and its weekly reports. */
  qov_news_list: { list: { id: number, title: string, head_image: string }[] }
  qov_zb_gg2: { list: { art_id: number, title: string, head_img: string }[] }
  /** The places for advertisements that were asked for. */
  getlink: { ads: Ad[] }[]

  newsList1: { list: NewsItem[] }
  newsListHot1: { list: NewsItem[] }
  newsCount: { count: number }
  /** Shares of all coins, in per cent: bull, neutral, bear. */
  action_stat: { items: { ratio: number }[] }
  eventsList: { list: CoinEvent[] }
  riseConceptList: { id: string, name: string, change: number }[]
  /** Days of the chain's figures; the fourth of a day is the ETH that is staked. */
  ethData: { kline: number[][] }
  /** How many coins rose and fell in 24 hours. */
  trend: { fallrise: { rise_count: number, fall_count: number } }

  /** The encrypted line list and its version. */
  lineList: { data: string, version: string }

  accountLogin: LoginReply
  accountRegister: LoginReply
  accountSignIn: LoginReply
  accountInfo: { phone: string, email: string, password_status: number }
  /** The code token that the answer to a mailed code carries along. */
  accountRequestCode: string
  accountUpdateEmailCode: string
  /** Proof for the next step that the code was right. */
  vertifyPhoneCode: { token: string }
}

export type ReplyOf<E extends Endpoint> = E extends keyof Replies ? Replies[E] : unknown
