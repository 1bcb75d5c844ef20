// A single article, the tags of the news, and the feeds that list articles under their publishers.
import type { List, PerPage } from './envelope'

/** An entry of a feed. */
export interface FeedEntry {
  id: number
  title: string
  summary?: string
  /** Seconds. */
  issuetime: number
  /** The publisher's picture and names; the Chinese one may be empty. */
  avatar?: string
  exchangename?: string
  exchangename_cn?: string
  /** The publisher's name in the lists of notices and tutorials. */
  name?: string
}

/** What is older than `time`, in seconds; 0 or none asks for the newest. */
export interface TimedPage { per_page: number, time?: number }

export interface CommunityPage { page_num: number, page_size: number }
export interface CommunityFeed<Entry = FeedEntry> { list?: List<Entry>, total: number }

export interface Article {
  title: string
  /** Who has published it. */
  source: string
  /** Seconds. */
  issuetime: number
  /** Markup. */
  content?: string
  /** How many found it good or bad for prices. */
  goodhits: number
  badhits: number
  /** The picture and the words with which it is shared. */
  shareimg?: string
  share_content?: string
}

export interface Articles {
  newsdetail: { sends: { id: string }, data: Article }
  /** `uid` is the visitor's own number, with or without a login. */
  newsread: { sends: { id: string, uid: string }, data: null }
  /** "exchange" and its code, or "wallet" and its id, follow the path. */
  commonNotice: { sends: TimedPage & { direction?: 1 }, data: List<FeedEntry> }
  /** "wallet" and its id follow the path. */
  commonTutorial: { sends: TimedPage & { type: 'wallet' }, data: List<FeedEntry> }
  /** The coins that were written about most in the last week. */
  hot_coin_tag: { sends: PerPage, data: { list: List<{ code: string, symbol: string, name: string, native_name: string }> } }
  hot_tag: { sends: PerPage, data: { list: List<{ tagid: number, tagname: string }> } }
  /** The community's articles in the order `art_code`. */
  qov_toutiao2: { sends: CommunityPage & { art_code: string, user_type: number }, data: CommunityFeed }
}
