import type { FamilyPages } from '../family'

export const data: FamilyPages = {
  'data-futures.html': () => import('./futures/FuturesPage.vue'),
  'data-defi': () => import('./defi/DefiPage.vue'),
}
