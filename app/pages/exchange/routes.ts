/*
 * Maps the route names of the exchange pages to functions that import their component, so a page's
 * code is fetched when its function is called. Several names share one component, as with the
 * feeds and the articles. None is wrapped in lasting, so a change of path makes the page anew.
 */
import type { FamilyPages } from '../family'

/**
 * The keys are plain strings to the compiler, so a misspelt route name raises no type error.
 */
export const exchange: FamilyPages = {
  'exchange': () => import('./lists/Ranking.vue'),
  'exchange-index2': () => import('./lists/Ranking.vue'),
  'userexchange': () => import('./lists/Followed.vue'),
  'userexchange-index2': () => import('./lists/OlderFollowed.vue'),
  'exchange-id': () => import('./ExchangePage.vue'),
  'exchange-notice': () => import('./articles/FeedPage.vue'),
  'exchange-id-dynamic': () => import('./articles/FeedPage.vue'),
  'exchange-dynamic': () => import('./articles/FeedPage.vue'),
  'exchange-hot': () => import('./articles/FeedPage.vue'),
  'exchange-notice-id': () => import('./articles/ArticlePage.vue'),
  'exchange-id-dynamic-artid': () => import('./articles/ArticlePage.vue'),
  'gradeguide': () => import('./guides/RatingGuide.vue'),
  'exchange-gradeguide': () => import('./guides/RatingGuide.vue'),
  'exchange-tarvolin.html': () => import('./guides/TarvolinPage.vue'),
  'exchange-id-assets_disclosure': () => import('./disclosure/CoinsPage.vue'),
  'exchange-id-wallet.html': () => import('./disclosure/WalletsPage.vue'),
}
