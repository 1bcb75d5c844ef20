// What every search box works with, asked for once and kept in the store.
import { uniqBy } from 'es-toolkit'
import type { SearchRow } from '@/core/api/rankings'
import type { TextAd } from '@/core/api/site'
import { callApi, isSuccess } from '@/core/request'
import { pageSettings } from '@/core/settings'
import { $checkWebp } from '@/core/webp'
import { useSearch, type SearchItem } from '@/store'

function logoAddress(type: number, file?: string) {
  if (!file) return ''
  const address = `${pageSettings.service.logos}logo/${type === 1 ? 1 : 2}/${file}`
  return address + (file.includes('?') ? '&' : '?') + ($checkWebp() ? 'x-oss-process=style/coin_72_webp' : '')
}

const searchItem = ([code, name, name_zh, symbol, type, file]: SearchRow): SearchItem => ({
  code: code || name.toLowerCase(),
  name,
  name_zh: name_zh ?? '',
  symbol: symbol ?? '',
  type,
  logo: logoAddress(type, file),
})

/** One broken row among thousands mustn't end the search. */
const hasName = ([, name]: SearchRow) => Boolean(name)

/** The service's rows as entries, in their order; a coin or exchange that comes again is left out. */
const searchItems = (rows: readonly SearchRow[]): SearchItem[] =>
  uniqBy(rows.filter(hasName).map(searchItem), ({ type, code }) => `${type} ${code}`)

/** Lets callers share one request while it is under way; after a failure the next caller asks again. */
function shared(load: () => Promise<void>) {
  let running: Promise<void> | undefined
  return () => running ??= load().finally(() => running = undefined)
}

/** Fills the store's list of all coins and exchanges, if nobody has yet. */
export const loadSearchList = shared(async () => {
  const search = useSearch()
  if (search.searchList.length) return
  const reply = await callApi('v2searchList')
  search.searchList = searchItems(reply?.data ?? [])
})

/** Fills the store's hot words, if nobody has yet. */
export const loadHotWords = shared(async () => {
  const search = useSearch()
  if (search.hotKeyList.length) return
  const reply = await callApi('hotSearchList', { page: 1, pagesize: 10 })
  if (isSuccess(reply)) search.hotKeyList = reply?.data ?? []
})

/** Advertised words for the idle box. */
export const loadAdverts = async (): Promise<readonly TextAd[]> =>
  (await callApi('searchAd', { channelcode: 1, appid: 'PCWeb', total: 3 }))?.data ?? []
