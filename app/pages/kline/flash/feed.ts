import { groupBy, uniqBy } from 'es-toolkit'
import { computed, ref } from 'vue'
import { rowsOf } from '@/core/api/envelope'
import type { NewsItem } from '@/core/api/news'
import { callApi, isSuccess } from '@/core/request'
import { formatDates } from '@/core/time'
import { useNewerCount } from '@/core/use-newer-count'
import { useGrowingList } from '@/core/use-reply'

const FLASH = { channelid: 24 }
const COUNT_INTERVAL = 10_000

/** The flash news by day. Older ones are added on demand; newer ones are counted until the reader asks for them. */
export function useFlashFeed() {
  const feed = useGrowingList(
    (call, _, last?: NewsItem) => call('newsList1', { ...FLASH, direction: 1, ...last && { per_page: 10, timestamp: last.issuetime } }),
    { read: ({ list }) => rowsOf(list) },
  )
  const days = computed(() => groupBy(uniqBy(feed.rows.value, ({ id }) => id), ({ issuetime }) => formatDates(issuetime * 1000)))

  const newest = () => feed.rows.value[0]?.issuetime
  const { count, reset } = useNewerCount((call, timestamp) => call('newsCount', { ...FLASH, timestamp }), { newest, interval: COUNT_INTERVAL })
  const isAdding = ref(false)

  /** Tells whether the service has answered. */
  async function addNewer(): Promise<boolean> {
    if (isAdding.value) return false
    isAdding.value = true
    const reply = await callApi('newsList1', { ...FLASH, direction: 0, timestamp: newest() })
    isAdding.value = false
    if (!reply) return false
    const newer = isSuccess(reply) ? rowsOf(reply.data?.list) : []
    // more came out than one answer holds: joined to the old ones, they would hide a gap
    if (newer.length && newer.length < count.value) void feed.restart()
    else feed.rows.value = [...newer, ...feed.rows.value]
    reset()
    return true
  }

  return { feed, days, count, addNewer }
}
