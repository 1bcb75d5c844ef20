import { useCommunityFeed, useNoticeFeed } from '@/components/articles/feed'
import type { FeedEntry } from '@/core/api/articles'
import type { GrowingList } from '@/core/use-reply'

interface Feed {
  /** The code of its head texts. */
  seocode: string
  /** Its name in the way to it, and its heading; an exchange's own feed has the exchange's name before both. */
  here: string
  title: string
  moreText?: string
  use: (exchange?: string) => GrowingList<FeedEntry>
}

export const allNotices: Feed = { seocode: 'noticelist', here: '交易所公告列表', title: '交易所公告', use: useNoticeFeed }

const ownNotices: Feed = { seocode: 'exchangedynamic', here: '公告', title: '公告列表', use: useNoticeFeed }

const dynamics: Feed = {
  seocode: 'dynamic', here: '交易所动态列表', title: '交易所动态', moreText: '查看更多>',
  use: () => useCommunityFeed((call, page) => call('qov_zb_gg2', { ...page, type: 1, theme_type: 2, user_type: 2 }, { method: 'get' })),
}

const hottest: Feed = {
  seocode: 'hot', here: '最热列表', title: '最热', moreText: '查看更多>',
  use: () => useCommunityFeed((call, page) => call('qov_toutiao2', { ...page, art_code: 'hottest', user_type: 2 })),
}

/** Name of a route → its feed. */
export const feeds: Record<string, Feed> = {
  'exchange-notice': allNotices, 'exchange-id-dynamic': ownNotices, 'exchange-dynamic': dynamics, 'exchange-hot': hottest,
}
