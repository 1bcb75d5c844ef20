// The page of an article with the markets beside it, the pages of authors and tags, and a single notice.
import type { Article } from './articles'
import type { List, PerPage } from './envelope'
import type { NewsItem } from './news'

interface ArticleRecord extends Omit<Article, 'goodhits' | 'badhits'>, Pick<NewsItem, 'id' | 'username' | 'snstype' | 'tags'> {
  /** The author's account; empty or 0 for none. */
  userid?: number
}

/** An article that is listed with the beginning of its text. */
type Listed = Omit<NewsItem, 'summary' | 'source'>

interface AuthorProfile { avatar?: string, news_total?: number }

/** Without a title there is no such article. */
interface Neighbour { newsid: number, title?: string }

export interface ArticleDetail {
  newsdetail: ArticleRecord
  snsuserinfo?: AuthorProfile & { userid: number, username: string } | null
  pre_pageinfo?: Neighbour | null
  next_pageinfo?: Neighbour | null
}

/** The price is in dollars, the change in per cent. */
export interface CoinQuote { code: string, symbol: string, native_name?: string, logo?: string, price?: number, changerate?: number }

export type PricePoint = readonly [label: string | number, price: number]

/** The chosen one of several coins; `code` is empty when there is none. */
export interface ChosenCoin { code: string, coins?: List<{ code: string, symbol: string }>, kline_data?: List<PricePoint> }

/** The articles before a time, in seconds; 0 asks for the newest. */
export interface OlderArticles { per_page: number, direction: 1, timestamp: number }

export interface ArticlePages {
  v4newsdetail: { sends: { id: string, preview?: string }, data: ArticleDetail }
  /** An empty `code` asks for the article's first coin. */
  newsDetailMarket: { sends: { id: string, code: string }, data: ChosenCoin & Partial<CoinQuote> }
  newsCoin: { sends: { newsid: string }, data: List<Omit<CoinQuote, 'native_name'>> }
  /** `change` is in dollars. */
  artCoinMarket: { sends: { newsid: string }, data: List<Omit<CoinQuote, 'code'> & { change?: number, kline?: List<number> }> }
  news_user: { sends: OlderArticles & { userid?: string }, data: { list: List<Listed>, snsuserinfo?: AuthorProfile & { author?: string } | null } }
  /** The coins that an author writes about, and the pairs of the chosen one. */
  user_relevance: {
    sends: PerPage & { userid?: string, code?: string }
    data: ChosenCoin & { markets: List<Omit<CoinQuote, 'native_name' | 'logo'> & { market: string, platform: string, platform_name?: string }> }
  }
  news_tag: { sends: OlderArticles & { tagidorcode?: string }, data: { list: List<Listed>, tags?: NewsItem['tags'] } }
  /** `newsUrl` is where it was first published; the content is markup. */
  notice: { sends: { newsid: string }, data: { newsTitle: string, newsUrl?: string, newsContent?: string } }
}
