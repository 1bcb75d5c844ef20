import type { FamilyPages } from '../family'

export const news: FamilyPages = {
  'agreement.html': () => import('./legal/Agreement.vue'),
  'privacy.html': () => import('./legal/Privacy.vue'),
}
