import type { FamilyPages } from '../family'

export const coin: FamilyPages = {
  'currencies-coinCode': () => import('./CoinPage.vue'),
  'coinwallet-coinCode': () => import('./wallets/CoinWallets.vue'),
}
