import { defineStore } from 'pinia'
import { ref, shallowRef } from 'vue'
import type { TurnoverRow } from '@/core/api/boards'
import type { ConceptCoin } from '@/core/api/concepts'
import type { FreshCoin } from '@/core/api/listings'
import type { EventQuotes } from '@/core/api/overview'
import type { Mover, VolumeRow } from '@/core/api/rankings'
import type { FriendLink, GlobalFigures } from '@/core/api/site'

/** In place of the page: why it can't be shown. */
export interface PageError {
  statusCode: number
  message: string
}

const emptyList = <T = unknown>() => shallowRef<readonly T[]>([])

/** What stands around the page, and the lists that side boxes show at once when they come back. */
export const useFrame = defineStore('frame', () => ({
  /** Number of the highlighted menu. */
  navType: ref(0),
  showIsHome: ref(false),
  showFriendLink: ref(false),
  friendLinkList: emptyList<FriendLink>(),
  /** The market as a whole, as the navigation bar tells it. */
  navGlobal: shallowRef<Partial<GlobalFigures>>({
    codetotal: 0, tokentotal: 0, exchangetotal: 0, vol24h: 0, marketcapvol: 0, risenum: 0, fallnum: 0, usdt_price_cny: 0,
  }),
  newsRefreshing: ref(false),
  showLoding: ref(true),
  pageError: shallowRef<PageError | null>(null),

  sideUpdown: emptyList<Mover>(),
  sideNewCoin: emptyList<FreshCoin>(),
  calendarQuotes: emptyList<EventQuotes>(),
  sideVolList: emptyList<VolumeRow>(),
  sideChangeHandList: emptyList<TurnoverRow>(),
  sideAddList: emptyList(),
  sideReduceList: emptyList(),
  sideConcept: emptyList<{ code: string, name: string }>(),
  /** Code of a sector → its coins. */
  sideConceptMarket: shallowRef<Readonly<Record<string, readonly ConceptCoin[]>>>({}),
  speedLimit: ref(0),
  speedsetInterval: ref(0),
}))
