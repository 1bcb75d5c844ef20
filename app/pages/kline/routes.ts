/*
 * Gives each page as a loader, so its module is fetched when the loader runs.
 */
import { lasting, type FamilyPages } from '../family'

export const kline = {
  'analyse-id': () => import('./analysis/AnalysisPage.vue'),
  'kline-handicap-id': () => import('./book/BookPage.vue'),
  'kline-kline': lasting(() => import('./KlinePage.vue')),
} satisfies FamilyPages
