/*
 * Describes the article feeds that share one kind of page: their titles, the code of their head
 * texts, and how each is loaded. The code can differ from the route, as `headline` has `toutiao`.
 */
import { useCommunityFeed } from '@/components/articles/feed'
import type { FeedEntry } from '@/core/api/articles'
import type { GrowingList } from '@/core/use-reply'

interface Feed {
  /** The code of its head texts. */
  seocode: string
  title: string
  use: () => GrowingList<FeedEntry>
}

/**
 * Returns a function, so the feed is set up only when a page calls `use`.
 */
const square = (type: number) => () => useCommunityFeed((call, page) => call('qov_zb_gg2', { ...page, type, theme_type: 2 }))

export const weeklies: Feed = { seocode: 'weekly', title: '周报', use: square(2) }

/** Name of a route → its feed. */
export const feeds: Record<string, Feed> = {
  weekly: weeklies,
  notice: { seocode: 'notice', title: '公告', use: square(3) },
  headline: { seocode: 'toutiao', title: '头条', use: () => useCommunityFeed((call, page) => call('qov_news_list', page)) },
}
