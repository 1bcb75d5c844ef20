/*
 * Holds state shared between pages: the coins being compared, which pairs are followed, and the
 * open window tabs. The comparison lives in a cookie as comma-joined codes, and its changes go
 * through one entry point that takes up the stored list before it adds, removes or empties. The
 * followed pairs and the tabs stay in memory. They are shallow refs, so each change must put a new
 * object or array in place to be noticed.
 */
import { defineStore } from 'pinia'
import { ref, shallowRef } from 'vue'
import { cookieStore, stored } from '@/core/storage'
import { toast } from '@/core/toast'
import { withSetters } from './setters'

const MOST_COINS = 4
const WEEK = { expires: 7 }

interface WindowTab {
  title: string
  url: string
}

/** Coins side by side, the K-line page's watch-list, the window's tabs. */
export const useCompare = defineStore('compare', () => {
  /** Codes joined by ",". */
  const [compareCoinList, changeList] = stored(() => String(cookieStore.get('compareCoinList')), list => cookieStore.set('compareCoinList', list, WEEK))
  const showCompareWindowt = ref(false)

  // Splitting an empty text gives one empty code; the filter drops it, so an empty list counts
  // zero coins.
  const codes = () => compareCoinList.value.split(',').filter(Boolean)

  const replaceCompareCoinList = (list: string) => changeList(() => list)

  function setShowCompareWindowt(show: boolean) {
    showCompareWindowt.value = show
    cookieStore.set('showCompareWindowt', Number(show), WEEK)
  }

  function addCoin(code: string) {
    const listed = codes()
    // The duplicate check comes before the limit, so a listed coin added to a full list is
    // reported as already there.
    if (listed.includes(code)) {
      toast('error', '已经添加此币种')
    } else if (listed.length >= MOST_COINS) {
      toast('error', `最多添加${MOST_COINS}个币种`)
    } else {
      replaceCompareCoinList([...listed, code].join(','))
      showCompareWindowt.value = true
    }
  }

  function removeCoin(code: string) {
    const left = codes().filter(other => other !== code)
    // Only a removal that empties a list which had coins closes the window. With "eos" listed,
    // removing "eos" closes it; removing "tron" doesn't.
    if (codes().length && !left.length) setShowCompareWindowt(false)
    replaceCompareCoinList(left.join(','))
  }

  /** Adds a coin (type 0), removes one (1), takes up the list of the last visit (2) or empties it (-1). */
  function setCompareCoinList(change: { type: 0 | 1, code: string } | { type: 2 | -1 }) {
    // as another window may have left it
    changeList(list => list)
    // Type 2 matches no branch: the step above has already done its work.
    if (change.type === 0) addCoin(change.code)
    else if (change.type === 1) removeCoin(change.code)
    else if (change.type === -1) replaceCompareCoinList('')
  }

  /** Pair id → followed. */
  const coinCollectMap = shallowRef<Readonly<Record<string, boolean>>>({})
  function setCoinCollectMap({ key, value }: { key: string, value: boolean }) {
    coinCollectMap.value = { ...coinCollectMap.value, [key]: value }
  }
  /** Takes what a list says of its pairs; the map is replaced only when that is news. */
  function noteFollowed(states: readonly (readonly [id: string, isFollowed: boolean])[]) {
    // A pair not in the map counts as not followed, so a first report of false is no news and
    // wakes no watcher.
    const news = states.filter(([id, isFollowed]) => isFollowed !== Boolean(coinCollectMap.value[id]))
    if (news.length) coinCollectMap.value = { ...coinCollectMap.value, ...Object.fromEntries(news) }
  }

  const tabsUrls = shallowRef<WindowTab[]>([
    { title: 'Marlitovex - 比特币行情价格_专注数字货币行业大数据分析', url: '/' },
  ])
  function addTabsUrls(tab: WindowTab) {
    // The address alone identifies a tab; one with a known address and another title is not added.
    if (!tabsUrls.value.some(({ url }) => url === tab.url)) tabsUrls.value = [...tabsUrls.value, tab]
  }
  function removeTabsUrl(tab: WindowTab) {
    tabsUrls.value = tabsUrls.value.filter(({ url }) => url !== tab.url)
  }

  return withSetters({
    compareCoinList, setCompareCoinList, replaceCompareCoinList,
    showCompareWindowt, setShowCompareWindowt,
    coinCollectMap, setCoinCollectMap, noteFollowed,
    userCustom: shallowRef<unknown[]>([]),
    userCustomOld: shallowRef<unknown[]>([]),
    tabsUrls, addTabsUrls, removeTabsUrl,
  }, { saveCoinCollectMap: 'coinCollectMap', setUserCustom: 'userCustom', setUserCustomOld: 'userCustomOld' })
})
