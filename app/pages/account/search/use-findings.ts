import { noteSearch } from '@/components/search/searches'
import type { ReplyOf } from '@/core/api'
import type { Counted, Findings } from '@/core/api/search'
import { callApi } from '@/core/request'
import { useAccount } from '@/store'
import { useResults } from './use-results'

const PAGE_SIZE = 25
const FIRST_PAGES = { page: 1, exchange_page: 1, wallet_page: 1 }

/** Coins, exchanges and wallets for a word. One reply brings a page of each; every list goes on by itself from there. */
export function useFindings(word: () => string) {
  const account = useAccount()
  const pages = { ...FIRST_PAGES }
  const running = new Map<string, Promise<ReplyOf<'searchPage'> | undefined>>()

  /** Lists that want the same at once share the request. */
  function ask(code: string, wanted: typeof pages) {
    const params = { ...wanted, pagesize: PAGE_SIZE, code, token: account.token }
    const key = JSON.stringify(params)
    if (!running.has(key)) {
      running.set(key, callApi('searchPage', params).finally(() => running.delete(key)))
      // later, so that the last word, which the log reads, doesn't count as a choice of the list
      queueMicrotask(() => noteSearch(code))
    }
    return Promise.resolve(running.get(key))
  }

  const useKind = <Row>(counter: keyof typeof pages, read: (data: Findings) => Counted<Row>, keyOf: (row: Row) => unknown) => useResults(word, {
    pageSize: PAGE_SIZE, read, keyOf,
    ask(_call, code, page) {
      pages[counter] = page
      return ask(code, page > 1 ? pages : FIRST_PAGES)
    },
  })

  return {
    coins: useKind('page', data => ({ list: data.coinlist, total_count: data.coin_totalsize }), row => row.coincode),
    exchanges: useKind('exchange_page', data => ({ list: data.exchangelist, total_count: data.exchange_totalsize }), row => row.platform),
    wallets: useKind('wallet_page', data => ({ list: data.walletlist, total_count: data.wallet_totalsize }), row => row.wallet_id),
  }
}
