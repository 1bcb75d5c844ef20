import { lasting, type FamilyPages } from '../family'
import Home from './Home.vue'

/** Paging and the other categories keep the side column, and full screen. */
const category = lasting(() => import('./Category.vue'))

export const home = {
  '2020halving': () => import('./ConceptCoins.vue'),
  'activetransaction': () => import('./ActiveTrading.vue'),
  'assets': category,
  'assets-subPage': category,
  'ath': () => import('./AllTimeHigh.vue'),
  'currencies': category,
  'currencies-subPage': category,
  'currencies_subpage': category,
  'defi': () => import('./ConceptCoins.vue'),
  'futures': () => import('./Futures.vue'),
  'hotsearch': () => import('./HotSearch.vue'),
  // every start shows it, so it comes in one file with the frame: smaller than in pieces, and no request waits for another
  'index': async () => ({ default: Home }),
  'mining': category,
  'mining-subPage': category,
  'newcoins': () => import('./new-coins/NewCoins.vue'),
  'norecorded': category,
  'norecorded-subPage': category,
  'recorded': category,
  'recorded-subPage': category,
  'subPage': category,
} satisfies FamilyPages
