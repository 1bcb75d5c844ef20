/*
 * Ties the names of the board routes to the pages that serve them. Each page is behind a dynamic
 * import, so its code is loaded only when it is asked for.
 */
import { lasting, type FamilyPages } from '../family'

/** Paging keeps the chosen exchanges. */
const listings = lasting(() => import('./listings/ListingBoard.vue'))

/**
 * `satisfies` checks the entries but keeps the exact keys in the type. Both ieonewscoin entries
 * must share the one `listings`: two separate wrappers would be two components, and the chosen
 * exchanges would be lost on paging.
 */
export const boards = {
  'concept': () => import('./sector-map/SectorMap.vue'),
  'concept-id': () => import('./sector/Sector.vue'),
  'hot-concept.html': () => import('./concept'),
  'hot-currencies.html': () => import('./currencies'),
  'hot-drop.html': () => import('./drop'),
  'hot-exchanges.html': () => import('./exchanges'),
  'hot-exnum.html': () => import('./exnum'),
  'hot-facebook.html': () => import('./facebook'),
  'hot-github.html': () => import('./github'),
  'hot-holder.html': () => import('./holder'),
  'hot-ico.html': () => import('./ico'),
  'hot-ieonewscoin.html': listings,
  'hot-ieonewscoin.html-subPage': listings,
  'hot-max.html': () => import('./hub/Hub.vue'),
  'hot-newcoin.html': () => import('./newcoin'),
  'hot-position.html': () => import('./position'),
  'hot-reddit.html': () => import('./reddit'),
  'hot-rise.html': () => import('./rise'),
  'hot-social.html': () => import('./social'),
  'hot-turnoverrate.html': () => import('./turnoverrate'),
  'hot-twitter.html': () => import('./twitter'),
  'hot-vol.html': () => import('./vol'),
} satisfies FamilyPages
