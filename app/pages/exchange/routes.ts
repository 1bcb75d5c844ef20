import type { FamilyPages } from '../family'

export const exchange: FamilyPages = {
  'exchange-id': () => import('./ExchangePage.vue'),
}
