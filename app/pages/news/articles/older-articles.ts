import { onScopeDispose, shallowRef } from 'vue'
import type { OlderArticles } from '@/core/api/article-pages'
import { rowsOf, type ApiReply, type List } from '@/core/api/envelope'
import type { NewsItem } from '@/core/api/news'
import type { Call } from '@/core/request'
import { useGrowingList } from '@/core/use-reply'
import { missSubject } from '@/store'

const PAGE = 10

/**
 * The articles of an author or a tag, and `head`: the first reply, which tells whose they are.
 * An unknown one brings the error page, and with `needsAnswer` so does a service that is silent.
 */
export function useOlderArticles<Data extends { list: List<NewsItem> }>(
  ask: (call: Call, page: OlderArticles) => Promise<ApiReply<Data> | undefined>, { needsAnswer = false } = {},
) {
  const head = shallowRef<Data>()
  let isLeft = false
  onScopeDispose(() => isLeft = true)

  const list = useGrowingList(async (call, _page, last?: NewsItem) => {
    const reply = await ask(call, { per_page: PAGE, direction: 1, timestamp: last?.issuetime ?? 0 })
    if (!last && !isLeft) missSubject(reply, { mustExist: true, isNeeded: needsAnswer && !reply })
    return reply
  }, {
    read(data: Data) {
      head.value ??= data
      return rowsOf(data.list)
    },
    keyOf: ({ id }) => id,
    hasMore: (_, added) => added.length % PAGE === 0,
  })
  return { list, head }
}
