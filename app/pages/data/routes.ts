/*
 * Maps the page names of the data family to the components that show them. Each entry is a
 * function around a dynamic import, so a page's code is fetched only when its entry is called.
 * Several names may share one component: three lead to ChannelPage and two to PeriodComparison, so
 * a change there reaches all of those pages.
 */
import type { FamilyPages } from '../family'

export const data: FamilyPages = {
  'data-futures.html': () => import('./futures/FuturesPage.vue'),
  'data-calc.html': () => import('./back-test/BackTest.vue'),
  'data-coin-trend.html': () => import('./comparison/PeriodComparison.vue'),
  'data-stable-coin-trend.html': () => import('./comparison/PeriodComparison.vue'),
  'charts': () => import('./indicators/MarketTrendPage.vue'),
  'data': () => import('./landing/DataCentre.vue'),
  'btccljbdjs.html': () => import('./bitcoin/cycle/HalvingCycle.vue'),
  'data-ahrdata.html': () => import('./bitcoin/HoardingPage.vue'),
  'data-spread.html': () => import('./bitcoin/premium/PremiumPage.vue'),
  'data-wvqdata.html': () => import('./bitcoin/GainPage.vue'),
  'data-defi': () => import('./defi/DefiPage.vue'),
  'data-stable.html': () => import('./stable/StablePage.vue'),
  'data-dex': () => import('./dex/DexPage.vue'),
  'data-nft.html': () => import('./nft/NftPage.vue'),
  'data-defi-news': () => import('./articles/ChannelPage.vue'),
  'data-defi-course': () => import('./articles/ChannelPage.vue'),
  'data-more.html': () => import('./articles/ChannelPage.vue'),
  'data-gray.html': () => import('./fund/FundPage.vue'),
}
