import { lasting, type FamilyPages } from '../family'

export const kline: FamilyPages = {
  'kline-kline': lasting(() => import('./KlinePage.vue')),
  'analyse-id': () => import('./analysis/AnalysisPage.vue'),
  'kline-handicap-id': () => import('./book/BookPage.vue'),
}
