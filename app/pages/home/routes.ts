import { lasting, type FamilyPages } from '../family'

/** Paging and the other categories keep the side column, and full screen. */
const category = lasting(() => import('./Category.vue'))

export const home: FamilyPages = {
  '2020halving': () => import('./ConceptCoins.vue'),
  'activetransaction': () => import('./ActiveTrading.vue'),
  'ath': () => import('./AllTimeHigh.vue'),
  'defi': () => import('./ConceptCoins.vue'),
  'futures': () => import('./Futures.vue'),
  'hotsearch': () => import('./HotSearch.vue'),
  'newcoins': () => import('./new-coins/NewCoins.vue'),
  'index': () => import('./Home.vue'),
  'currencies_subpage': category,
  'assets': category,
  'currencies': category,
  'mining': category,
  'norecorded': category,
  'recorded': category,
  'currencies-subPage': category,
  'assets-subPage': category,
  'mining-subPage': category,
  'norecorded-subPage': category,
  'recorded-subPage': category,
  'subPage': category,
}
