import { lasting, type FamilyPages } from '../family'

export const kline: FamilyPages = {
  'kline-kline': lasting(() => import('./KlinePage.vue')),
}
