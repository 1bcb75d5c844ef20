import { defineAsyncComponent, type Component } from 'vue'
import { adBox } from '@/components/ads/ad-box'
import FlashNews from './FlashNews.vue'
import MarketTrend from './MarketTrend.vue'
import NewListings from './NewListings.vue'
import RankingLinks from './RankingLinks.vue'
import RecommendedNews from './RecommendedNews.vue'
import RiskWarning from './RiskWarning.vue'
import SiteLinks from './SiteLinks.vue'

/** It lies below the first screen, whose script does without it. */
const CalendarBox = defineAsyncComponent(() => import('./CalendarBox.vue'))

/** Boxes beside a coin list. */
export const listBoxes: readonly Component[] = [
  MarketTrend, adBox('mid_banner'), FlashNews, CalendarBox, RankingLinks, RecommendedNews, NewListings, RiskWarning,
]

/** Beside the futures the calendar stands further down. */
export const futuresBoxes: readonly Component[] = [
  MarketTrend, adBox('mid_banner'), FlashNews, RankingLinks, RecommendedNews, CalendarBox, NewListings, RiskWarning,
]

/** Those of a coin list with the links to other sites, as the home page and the rankings by category have them. */
export const homeBoxes: readonly Component[] = [...listBoxes, SiteLinks]
