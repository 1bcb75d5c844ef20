// What stands around the pages: global figures, rates, advertisements, head texts, logs.
import type { List } from './envelope'

/** Global figures of the market. */
export interface GlobalFigures {
  codetotal: number
  tokentotal: number
  exchangetotal: number
  walletcount: number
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
  /** Of an ounce of gold. */
  xauprice: number
}

/** Texts for a page's head. */
interface SeoRecord {
  title: string
  keyword: string
  description: string
}

export interface ContactEntry {
  code: string
  qrcode: string
  name?: string
  value: string
  logo?: string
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

export interface TextAd {
  title: string
  linkurl: string
}

export interface FriendLink {
  linkname: string
  linkurl: string
}

export interface Site {
  global: { data: Partial<GlobalFigures> }
  /** Records of unit code → units for one US dollar; a later record wins. */
  getExchangeRates: { data: List<Record<string, number>> }
  /** The encrypted line list and its version. */
  lineList: { data: { data: string, version: string } }
  /** The places for advertisements that were asked for. */
  getlink: { sends: { appid: 1, channelcode: string }, data: List<{ ads: List<Ad> }> }
  searchAd: { sends: { channelcode: 1, appid: 'PCWeb', total: number }, data: List<TextAd> }
  contact: { sends: { appid: 1 }, data: { list: List<ContactEntry> } }
  friendLink: { data: List<FriendLink> }
  seo: { sends: { code: string }, data: SeoRecord }
  seo2: { sends: { seocode: string, code?: string }, data: SeoRecord }
  traceVote: {
    sends: { code: string, name: string, veryuseful_count?: number, useful_count?: number, useless_count?: number }
    data: null
  }
  /** Logs a click on an advertisement (`type` 1) or a search (2). */
  adanaly: { sends: { type: 1 | 2, data: object, appid: 1, ostype?: string, appver: number | string, model: number | string }, data: null }
  submitSearchAction: Site['adanaly']
}
