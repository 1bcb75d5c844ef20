import type { FamilyPages } from '../family'

export const exchange: FamilyPages = {
  'exchange': () => import('./lists/Ranking.vue'),
  'exchange-index2': () => import('./lists/Ranking.vue'),
  'userexchange': () => import('./lists/Followed.vue'),
  'userexchange-index2': () => import('./lists/OlderFollowed.vue'),
  'exchange-id': () => import('./ExchangePage.vue'),
}
