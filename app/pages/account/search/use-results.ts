import { shallowRef, type Ref } from 'vue'
import { rowsOf } from '@/core/api/envelope'
import type { Counted } from '@/core/api/search'
import type { ApiReply, Call } from '@/core/request'
import { useGrowingList, type GrowingList } from '@/core/use-reply'

export interface Results<Row> extends GrowingList<Row> {
  /** The word that the rows belong to, and how many there are for it in all. */
  shown: Readonly<Ref<{ word: string, total: number }>>
}

interface Source<Data, Row> {
  pageSize: number
  ask: (call: Call, word: string, page: number) => Promise<ApiReply<Data> | undefined>
  read: (data: Data) => Counted<Row>
  keyOf: (row: Row) => unknown
}

/** What one tab finds, page by page. Without a word it asks nothing and holds nothing. */
export function useResults<Data, Row>(word: () => string, { pageSize, ask, read, keyOf }: Source<Data, Row>): Results<Row> {
  const shown = shallowRef({ word: '', total: 0 })
  let asked = { word: '', page: 1 }

  const list: GrowingList<Row> = useGrowingList((call, page) => {
    asked = { word: word(), page }
    return asked.word ? ask(call, asked.word, page) : undefined
  }, {
    read(data) {
      const found = read(data)
      shown.value = { word: asked.word, total: found.total_count || 0 }
      return rowsOf(found.list)
    },
    keyOf,
    hasMore: (_data, _rows, page) => page * pageSize < shown.value.total,
  })

  return { ...list, shown }
}
