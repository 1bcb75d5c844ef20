import type { CommunityFeed, CommunityPage, FeedEntry, TimedPage } from '@/core/api/articles'
import { rowsOf, type ApiReply, type List } from '@/core/api/envelope'
import type { Call } from '@/core/request'
import { useGrowingList } from '@/core/use-reply'

const PAGE = 10

/** An answer without a list is a failure, not the end: the same page is asked for again. */
function entriesOf({ list }: { list?: List<FeedEntry> }): FeedEntry[] {
  if (list === undefined) throw new TypeError('it holds no list')
  return rowsOf(list)
}

const keyOf = ({ id }: FeedEntry) => id

/** What one exchange announces, or all of them. */
export const useNoticeFeed = (exchangecode?: string) => useGrowingList(
  (call, page) => call('zvkExchangeNotice', { page, per_page: PAGE, exchangecode }),
  { read: entriesOf, keyOf, hasMore: (_, added) => added.length >= PAGE },
)

/** A feed that goes on from the time of its last entry, as long as its pages are full. */
export const useTimedFeed = (ask: (call: Call, page: TimedPage) => Promise<ApiReply<List<FeedEntry>> | undefined> | undefined) => useGrowingList(
  (call, _page, last?: FeedEntry) => ask(call, { per_page: PAGE, time: last?.issuetime ?? 0 }),
  { read: (list: List<FeedEntry>) => rowsOf(list), keyOf, hasMore: (_, added) => added.length >= PAGE },
)

/** A feed of the community, which tells how long it is. */
export const useCommunityFeed = (ask: (call: Call, page: CommunityPage) => Promise<ApiReply<CommunityFeed> | undefined>) => useGrowingList(
  (call, page) => ask(call, { page_num: page, page_size: PAGE }),
  { read: (feed: CommunityFeed) => entriesOf(feed), keyOf, hasMore: ({ total }, _, page) => page * PAGE < total },
)
