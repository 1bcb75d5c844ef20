import { uniqBy } from 'es-toolkit'
import { shallowReactive } from 'vue'
import { rowsOf, type List } from '@/core/api/envelope'
import type { NewsItem } from '@/core/api/news'
import { isAnswer, type Call } from '@/core/request'
import { toastFailure } from '@/core/toast'
import { articleOf, HEADLINES } from './channels'

const PAGE = 20
/** The service drops some rows of a page: only one of fewer than these is the last. */
const FULL_PAGE = 10

interface ListState {
  rows: NewsItem[]
  hasMore: boolean
  /** How it stands with the next page. */
  loading: boolean
  failed: boolean
}

/** The articles of one tab. The headlines, which have no channel, go on by page numbers; a channel goes on from its last row. */
export function articleList(tab: number, channelid?: number) {
  const state = shallowReactive<ListState>({ rows: [], hasMore: false, loading: false, failed: false })
  let pages = 1

  const ask = (call: Call, last?: NewsItem) => channelid
    ? call('newsList1', { channelid, direction: 1, timestamp: last?.issuetime, per_page: PAGE })
    : call('newsListHot1', { page: last && pages + 1, per_page: PAGE })

  const articlesOf = (list: List<NewsItem>) => rowsOf(list).map(row => articleOf(tab, row))

  /** What is new goes on top of what the reader has loaded. A page that doesn't reach it begins the list anew: joined, they would hide a gap. */
  function takeFirstPage(list: List<NewsItem>) {
    const articles = articlesOf(list)
    const known = new Set(state.rows.map(({ id }) => id))
    const added = articles.filter(({ id }) => !known.has(id))
    const isNew = !known.size || (added.length > 0 && added.length === articles.length)
    if (isNew) pages = 1
    if (isNew || tab !== HEADLINES) state.hasMore = articles.length >= FULL_PAGE
    state.rows = isNew ? articles : [...added, ...state.rows]
  }

  async function more(call: Call) {
    if (state.loading) return
    state.loading = true
    const reply = await ask(call, state.rows.at(-1))
    Object.assign(state, { loading: false, failed: !isAnswer(reply) })
    if (state.failed) return toastFailure(reply)
    const articles = articlesOf(reply?.data?.list ?? [])
    state.rows = uniqBy([...state.rows, ...articles], ({ id }) => id)
    state.hasMore = articles.length >= FULL_PAGE
    pages += 1
  }

  return { tab, state, ask, takeFirstPage, more }
}

export type ArticleList = ReturnType<typeof articleList>
