import { defineStore } from 'pinia'
import { ref, shallowRef } from 'vue'
import { withSetters } from './setters'

/** A coin (type 1) or an exchange (type 2) that the search box finds. */
export interface SearchItem {
  code: string
  name: string
  name_zh: string
  symbol: string
  type: number
  logo: string
}

export interface HotKey {
  code: string
  name: string
  fullname: string
  logo: string
}

/** What every search box on the screen shares, and what the panel of the one in use shows. */
export const useSearch = defineStore('search', () => withSetters({
  /** The last word searched for. */
  searchHistory: ref(''),
  searchList: shallowRef<SearchItem[]>([]),
  hotKeyList: shallowRef<readonly HotKey[]>([]),

  coinResult: shallowRef<readonly SearchItem[]>([]),
  exchangeResult: shallowRef<readonly SearchItem[]>([]),
  /** What the arrow keys chose: its place within its area, -1 for none. */
  selectedItem: ref(-1),
  /** 0 coins, 1 exchanges, 2 the links behind them. */
  activeArea: ref(0),
  /** Hot words aren't chosen with keys. */
  selectHot: ref(-1),
  showResult: ref(false),
  /** Without a result, what was searched before and what everybody searches show. */
  showhot: ref(false),
  /** A box is in use. */
  fource: ref(false),
}, {
  setSearchHistory: 'searchHistory',
  setSearchList: 'searchList',
  setHotKeyList: 'hotKeyList',
  setCoinResult: 'coinResult',
  setExchangeResult: 'exchangeResult',
  setSelectedItem: 'selectedItem',
  setActiveArea: 'activeArea',
  setSelectHot: 'selectHot',
  setShowResult: 'showResult',
  setShowhot: 'showhot',
  setFource: 'fource',
}))
