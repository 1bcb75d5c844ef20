/*
 * Maps each route name of the coin pages to a function that imports its page component, so a
 * page's code is fetched only when its loader is called.
 */
import type { FamilyPages } from '../family'

/**
 * Two names may share one page, as both coinmarket routes do; `satisfies` checks the entries yet
 * keeps the exact names in the type.
 */
export const coin = {
  'coindetails-coinCode': () => import('./details/CoinDescription.vue'),
  'coinevent-coinCode': () => import('./details/CoinMilestones.vue'),
  'coinmarket-coinCode': () => import('./markets/MarketsPage.vue'),
  'coinmarket-coinCode-subPage': () => import('./markets/MarketsPage.vue'),
  'coinwallet-coinCode': () => import('./wallets/CoinWallets.vue'),
  'compare': () => import('./compare/ComparePage.vue'),
  'currencies-coinCode': () => import('./CoinPage.vue'),
  'currencies-coinCode-dynamic': () => import('./news/DynamicPage.vue'),
  'currencies-coinCode-longShort': () => import('./opinions/OpinionPage.vue'),
  'event-type-code': () => import('./details/AnyMilestones.vue'),
  'infoDetail-coinCode': () => import('./intelligence/IntelligencePage.vue'),
} satisfies FamilyPages
