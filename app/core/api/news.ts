// Articles, flash news and the community.
import type { CommunityFeed, CommunityPage, FeedEntry } from './articles'
import type { List, Paged, PerPage } from './envelope'

/** An article where just its title is shown. */
export interface ArticleTitle { id: number, title: string }

/** An article, a flash or a notice of the news; each list fills what it needs. */
export interface NewsItem extends ArticleTitle {
  content?: string
  /** Seconds. */
  issuetime: number
  /** Where a flash comes from; empty for the service's own. */
  source?: string
  /** The author; empty for none. */
  username?: string
  coverurl?: string
  summary?: string
  tags?: List<{ tagid: number, title: string }>
  /** The author's account, 0 for none; with `snstype` 0 it has no page. */
  userid?: number
  snstype?: number
}

/** Some lists begin an article with its summary, the others with its `content`. */
type Summarised = Omit<NewsItem, 'content'>

/** An article as a picture with a title. */
export type Recommended = Pick<NewsItem, 'id' | 'title' | 'coverurl'>

export interface FlashNewsItem extends NewsItem {
  /** Votes for "good for prices", and for "bad". */
  goodhits: number
  badhits: number
  /** The user's own vote: "1" good, "0" bad, empty for none. */
  actiontype: string
  /** What everybody should see. */
  isrecommend: boolean
}

export interface PostContent {
  /** Markup. */
  content?: string
  /** Its pictures, each with its width and height. */
  media?: List<{ org_u: string, org_w: number, org_h: number }>
}

/** A post of the microblog's channel. */
export interface MicroblogItem extends PostContent, Pick<NewsItem, 'username' | 'issuetime'> {
  /** Where it stands on the microblog's site. */
  sourceurl?: string
  avatar?: string
  /** The post that it passes on; none without a `nickname`. */
  retweet?: PostContent & { nickname?: string } | null
}

export interface News {
  /** The newest items, or those before (`direction` 1) or after (0) a time, or a `page` of them. */
  newsList1: {
    sends: { channelid: number | '', direction?: number, timestamp?: number, page?: number, per_page?: number, iszvk?: number }
    data: Paged<FlashNewsItem & MicroblogItem>
  }
  newsListHot: { sends: { minlevel?: number }, data: { list: List<ArticleTitle> } }
  /** The recommended articles, and the latest ones about events. */
  news_banner: { sends: PerPage, data: List<Recommended> }
  lastestEvent: { data: { list: List<ArticleTitle> } }
  /** The newest items about the coins that the user follows. */
  newsFocus: { sends: { channelid: number, direction: number, per_page: number }, data: { list: List<FlashNewsItem> } }
  newsListHot1: { sends: PerPage, data: { list: List<Summarised> } }
  /** Articles about a coin (`newstype` 1) or an exchange (2). */
  coinNews: { sends: PerPage & { code: string, newstype: 1 | 2 }, data: Paged<Summarised> }
  newsCount: { sends: { channelid: number, timestamp?: number, iszvk?: number }, data: { count: number } }
  /** Shares of all coins, in per cent: bull, neutral, bear. */
  action_stat: { data: { items: List<{ ratio: number }> } }
  /** Gives (`action` 0) or takes back (1) a vote: `action_type` 1 for good, 0 for bad. */
  goodbad: { sends: { id: number, action_type: number, action: number }, data: null }
  /** Headlines of the community, and its weekly reports. */
  qov_news_list: { sends: CommunityPage, data: CommunityFeed<FeedEntry & { head_image: string }> }
  qov_zb_gg2: {
    sends: CommunityPage & { type: number, theme_type: number, user_type?: number }
    data: CommunityFeed<FeedEntry & { art_id: number, head_img: string }>
  }
}
