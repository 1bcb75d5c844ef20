import type { FamilyPages } from '../family'

export const data: FamilyPages = {
  'data-defi': () => import('./defi/DefiPage.vue'),
}
