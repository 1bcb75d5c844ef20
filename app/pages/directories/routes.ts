/*
 * Maps route names to dynamic imports, so the code of a page is fetched only when its function is
 * called.
 */
import type { FamilyPages } from '../family'

export const directories: FamilyPages = {
  'wallet-id': () => import('./wallet/WalletPage.vue'),
  'wallet-id-notice': () => import('./wallet/NoticesPage.vue'),
  'software-id': () => import('./software/ScanPage.vue'),
  'software-id-index2': () => import('./software/BuildsPage.vue'),
}
