import { h, type Component } from 'vue'
import AdChannel from '../AdChannel.vue'
import CalendarBox from './CalendarBox.vue'
import FlashNews from './FlashNews.vue'
import MarketTrend from './MarketTrend.vue'
import NewListings from './NewListings.vue'
import RankingLinks from './RankingLinks.vue'
import RecommendedNews from './RecommendedNews.vue'
import RiskWarning from './RiskWarning.vue'
import SiteLinks from './SiteLinks.vue'

export const MiddleBanner = () => h(AdChannel, { place: 'mid_banner', shown: true })

/** Boxes beside a coin list. */
export const listBoxes: readonly Component[] = [
  MarketTrend, MiddleBanner, FlashNews, CalendarBox, RankingLinks, RecommendedNews, NewListings, RiskWarning,
]

/** The same with the links to other sites, as the home page and the rankings by category have them. */
export const homeBoxes: readonly Component[] = [...listBoxes, SiteLinks]
