// What the exchanges announce.
import type { List, PerPage } from './envelope'
import type { NewsItem } from './news'

interface ExchangeNotice extends Pick<NewsItem, 'id' | 'title' | 'summary' | 'issuetime'> {
  /** The exchange's logo and its names; the Chinese one may be empty. */
  avatar: string
  exchangename: string
  exchangename_cn: string
}

export interface ExchangeNotices {
  /** The newest first: of one exchange, or without its code of all. */
  zvkExchangeNotice: { sends: PerPage & { exchangecode?: string }, data: { list?: List<ExchangeNotice> } }
}
