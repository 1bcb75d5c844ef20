import type { Endpoint } from './endpoints'

/** The envelope that the service puts around every answer. */
export interface ApiReply<T> {
  code: number | string
  /** For the user: why it failed. */
  msg?: string
  data: T
}

export function isSuccess(reply: { code?: unknown } | null | undefined): boolean {
  return reply?.code === 200 || reply?.code === '200'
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
export type SearchRow = [code: string, name: string, name_zh: string | null, symbol: string | null, type: number, logo: string]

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

/** What every way of logging in answers: display name, login token, avatar and account id. */
export interface LoginReply {
  nickname: string
  sign: string
  userface: string
  mid: number | string
}

/** Endpoint → type of its reply's `data`. An endpoint that is missing here answers `unknown`. */
export interface Replies {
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
  /** The encrypted line list and its version. */
  lineList: { data: string, version: string }

  accountLogin: LoginReply
  accountRegister: LoginReply
  accountSignIn: LoginReply
  accountInfo: { phone: string, email: string, password_status: number }
  /** The code token that the answer to a mailed code carries along. */
  accountRequestCode: string
  accountUpdateEmailCode: string
}

export type ReplyOf<E extends Endpoint> = E extends keyof Replies ? Replies[E] : unknown
