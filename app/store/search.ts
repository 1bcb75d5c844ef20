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
  code: string
  name: string
  fullname: string
  logo: string
}

/** What every search box on the screen shares. */
export const useSearch = defineStore('search', () => ({
  /** The last word searched for. */
  searchHistory: ref(''),
  searchList: shallowRef<SearchItem[]>([]),
  hotKeyList: shallowRef<readonly HotKey[]>([]),
}))
