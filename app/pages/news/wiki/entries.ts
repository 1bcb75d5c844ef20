// What the lists of the wiki hold, and how they grow.
import { computed } from 'vue'
import { rowsOf, type ApiReply } from '@/core/api/envelope'
import type { Counted, FoundTerm } from '@/core/api/search'
import type { Call } from '@/core/request'
import { useReply } from '@/core/use-reply'

/** A term or an article. */
export interface Entry {
  id: number
  name: string
  /** Markup. */
  summary: string
  tags: string[]
}

const STEP = 20

/** The names in a text that has "," between them. */
export const namesIn = (text = '') => text.split(',').map(name => name.trim()).filter(Boolean)

const entryOf = ({ id, unonname, description, tagsname }: FoundTerm): Entry =>
  ({ id, name: unonname, summary: description ?? '', tags: namesIn(tagsname) })

/** A term that belongs to one category alone tells the name of the list that it stands in. */
export const categoryNameIn = (entries: readonly Entry[]) => entries.findLast(({ tags }) => tags.length === 1)?.tags[0] ?? ''

/** The service sends a list from its start, so it grows by being asked for in a larger size. Its rows stay meanwhile. */
export function useEntries(
  ask: (call: Call, size: number, signal: AbortSignal) => Promise<ApiReply<Counted<FoundTerm>> | undefined>,
  /** `keepsButton`: a long list offers more even when all of it shows. */
  { keepsButton = false } = {},
) {
  let size = STEP
  const { data, load, reload } = useReply((call, signal) => ask(call, size, signal), {
    read: ({ list, total_count }) => ({ rows: rowsOf(list).map(entryOf), total: total_count, size }),
  })

  async function more() {
    if (load.loading || !data.value) return
    size = data.value.size + STEP
    await reload()
  }

  function clear() {
    data.value = undefined
  }

  function restart() {
    clear()
    return reload()
  }

  const rows = computed(() => data.value?.rows ?? [])
  const hasMore = computed(() => data.value !== undefined && data.value.total > (keepsButton ? STEP : data.value.size))
  return { rows, hasMore, load, more, clear, restart }
}
