import { uniqBy } from 'es-toolkit'
import { computed, ref } from 'vue'
import { rowsOf } from '@/core/api/envelope'
import type { FlashNewsItem } from '@/core/api/news'
import { callApi, isAnswer } from '@/core/request'
import { useNewerCount } from '@/core/use-newer-count'
import { useGrowingList } from '@/core/use-reply'
import { useAccount } from '@/store'

const FLASH = 24
const COUNT_PERIOD = 10_000

/** The flash news, all (`iszvk` 0) or the service's own (1): a list that grows at both ends, one load at a time. */
export function useFlashes(iszvk: number) {
  const account = useAccount()
  const stream = { channelid: FLASH, iszvk }
  // with the login the items tell the user's own votes
  const login = () => account.iflogin ? account.authorized : undefined

  const list = useGrowingList(
    (call, _, last?: FlashNewsItem) => call('newsList1', { ...stream, direction: 1, timestamp: last?.issuetime, per_page: 100 }, login()),
    { read: ({ list }): FlashNewsItem[] => rowsOf(list) },
  )
  const items = computed(() => uniqBy(list.rows.value, ({ id }) => id))
  const newest = () => list.rows.value[0]?.issuetime
  const newer = useNewerCount((call, timestamp) => call('newsCount', { ...stream, timestamp }), { newest, interval: COUNT_PERIOD })
  const isAddingNewer = ref(false)

  /** Tells whether they have come. */
  async function addNewer(): Promise<boolean> {
    if (isAddingNewer.value || list.loading.value) return false
    isAddingNewer.value = true
    const reply = await callApi('newsList1', { ...stream, direction: 0, timestamp: newest() }, login())
    isAddingNewer.value = false
    if (!isAnswer(reply)) return false
    list.rows.value = [...rowsOf(reply?.data?.list), ...list.rows.value]
    newer.reset()
    return true
  }

  const more = async () => isAddingNewer.value ? undefined : list.more()
  return { list: { ...list, more }, items, newerCount: newer.count, addNewer }
}
