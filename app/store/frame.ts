import { defineStore } from 'pinia'
import { ref, shallowRef } from 'vue'
import type { TurnoverRow } from '@/core/api/boards'
import type { ConceptCoin } from '@/core/api/concepts'
import type { FreshCoin } from '@/core/api/listings'
import type { EventQuotes } from '@/core/api/overview'
import type { Mover, VolumeRow } from '@/core/api/rankings'
import type { FriendLink, GlobalFigures } from '@/core/api/site'
import { withSetters } from './setters'

/** In place of the page: why it can't be shown. */
export interface PageError {
  statusCode: number
  message: string
}

type MoverList = `${'rise' | 'drop'}List${1 | 2 | 3}`

const emptyList = <T = unknown>() => shallowRef<readonly T[]>([])

/** What stands around the page, and the lists that side boxes show at once when they come back. */
export const useFrame = defineStore('frame', () => withSetters({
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

  /** The coins that rose and fell most, in an hour (1), a day (2) and a week (3). */
  sideUpdown: shallowRef<Readonly<Record<MoverList, readonly Mover[]>>>({
    riseList1: [], riseList2: [], riseList3: [], dropList1: [], dropList2: [], dropList3: [],
  }),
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
  ethData: shallowRef<unknown>(),
}, {
  setNavType: 'navType',
  setShowIsHome: 'showIsHome',
  setShowFriendLink: 'showFriendLink',
  setFriendLinkList: 'friendLinkList',
  saveNavGlobal: 'navGlobal',
  setNewsRefreshing: 'newsRefreshing',
  setShowLoding: 'showLoding',
  setPageError: 'pageError',
  setSideUpdown: 'sideUpdown',
  setSideNewCoin: 'sideNewCoin',
  setCalendarQuotes: 'calendarQuotes',
  setsideVolList: 'sideVolList',
  setsideChangeHandList: 'sideChangeHandList',
  setsideAddList: 'sideAddList',
  setsideReduceList: 'sideReduceList',
  setSideConcept: 'sideConcept',
  setSideConceptMarket: 'sideConceptMarket',
  setSpeedLimit: 'speedLimit',
  setSpeedsetInterval: 'speedsetInterval',
  setEthData: 'ethData',
}))
