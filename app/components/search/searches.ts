import { callApi } from '@/core/request'
import { useSearch } from '@/store'

/** Tabs of the search page, by their number in its address. */
export const searchTabs = { coins: 0, exchanges: 1, news: 2, wallets: 3, notices: 4, terms: 5 }

/** The search page for a word, open on its first tab or on the given one. */
export const searchAddress = (word: string, tab?: number) =>
  `/search/?word=${encodeURIComponent(word)}${tab === undefined ? '' : `&tabs=${tab}`}`

const systems: [name: string, isIt: (agent: string, platform: string) => boolean][] = [
  ['Android', agent => agent.includes('Android')],
  ['IOS', agent => agent.includes('iPhone')],
  ['Mac', (_, platform) => ['Mac68K', 'MacPPC', 'Macintosh', 'MacIntel'].includes(platform)],
  ['Unix', (_, platform) => platform === 'X11'],
  ['Linux', (_, platform) => platform.includes('Linux')],
  ['Windows', (_, platform) => ['Win32', 'Windows'].includes(platform)],
]

/** Tells the service what is searched for, and after which word. */
export function logSearch(keyword: string, chosen: { code?: string, platform?: string } = {}) {
  const lastkeyword = useSearch().searchHistory
  const { userAgent, platform } = navigator
  void callApi('submitSearchAction', {
    data: { lastkeyword, keyword, code: '', platform: '', market: '', ...chosen },
    type: 2,
    appid: 1,
    ostype: systems.find(([, isIt]) => isIt(userAgent, platform))?.[0],
    appver: '',
    model: '',
  })
}

/** The same for a search that the next one is to name as the one before it. */
export function noteSearch(...[keyword, chosen]: Parameters<typeof logSearch>) {
  logSearch(keyword, chosen)
  useSearch().setSearchHistory(keyword)
}
