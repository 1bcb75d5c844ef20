import { defineStore } from 'pinia'
import { ref, shallowRef } from 'vue'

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
  name: string
  fullname: string
}

/** What every search box on the screen shares. */
export const useSearch = defineStore('search', () => ({
  /** The last word searched for. */
  searchHistory: ref(''),
  searchList: shallowRef<SearchItem[]>([]),
  hotKeyList: shallowRef<HotKey[]>([]),
  coinResult: shallowRef<SearchItem[]>([]),
  exchangeResult: shallowRef<SearchItem[]>([]),
  /** Row chosen with the keyboard, -1 for none. */
  selectedItem: ref(-1),
  /** Area of that row: 0 coins, 1 exchanges, 2 links. */
  activeArea: ref(0),
  selectHot: ref(-1),
  showResult: ref(false),
  showhot: ref(false),
  /** The box has the focus. */
  fource: ref(false),
}))
