// What every search box works with, kept in the store.
import { uniqBy } from 'es-toolkit'
import { rowsOf } from '@/core/api/envelope'
import type { SearchRow } from '@/core/api/rankings'
import { callApi, isAnswer, type ApiReply } from '@/core/request'
import { pageSettings } from '@/core/settings'
import { useReply } from '@/core/use-reply'
import { $checkWebp } from '@/core/webp'
import { useSearch, type SearchItem } from '@/store'

function logoAddress(type: number, file?: string) {
  if (!file) return ''
  const address = `${pageSettings.service.logoUrl}logo/${type === 1 ? 1 : 2}/${file}`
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

/**
 * A list of the store that the components which use it ask for until it is there, all with one request.
 * A component may wait with that until it `isWanted`; each time that changes it asks at once.
 */
function sharedList<Rows>(isThere: () => boolean, ask: () => Promise<ApiReply<Rows> | undefined>, keep: (rows: Rows) => void) {
  let running: Promise<ApiReply<Rows> | undefined> | undefined

  async function load() {
    const reply = await ask()
    if (reply && isAnswer(reply) && !isThere()) keep(reply.data)
    return reply
  }
  const share = () => running ??= load().finally(() => running = undefined)
  return (isWanted: () => unknown = () => true) => {
    useReply(() => isWanted() && !isThere() ? share() : undefined, { read: () => true })
  }
}

/** All coins and exchanges. */
export const useSearchList = sharedList(
  () => useSearch().searchList.length > 0,
  () => callApi('v2searchList'),
  rows => useSearch().setSearchList(searchItems(rowsOf(rows))),
)

/** What everybody searches for. */
export const useHotWords = sharedList(
  () => useSearch().hotKeyList.length > 0,
  () => callApi('hotSearchList', { page: 1, pagesize: 10 }),
  rows => useSearch().setHotKeyList(rowsOf(rows)),
)
