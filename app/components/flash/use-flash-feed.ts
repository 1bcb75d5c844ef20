import { onScopeDispose, reactive } from 'vue'
import { rowsOf } from '@/core/api/envelope'
import type { FlashNewsItem } from '@/core/api/news'
import { callApi, isAnswer } from '@/core/request'
import { useNewerCount } from '@/core/use-newer-count'
import { useGrowingList } from '@/core/use-reply'
import { useAccount } from '@/store'

const FLASH = 24
const COUNT_PERIOD = 10_000

interface Wanted {
  /** All news (0) or the service's own (1). */
  iszvk?: number
  /** How many older items a press brings; the first page has as many as the service likes, unless `firstSize` tells. */
  size: number
  firstSize?: number
}

/** The flash news: a list that grows at both ends, one load at a time. Newer items are counted until the reader asks for them. */
export function useFlashFeed({ iszvk, size, firstSize }: Wanted) {
  const account = useAccount()
  const stream = { channelid: FLASH, iszvk }
  // with the login the items tell the user's own votes
  const login = () => account.iflogin ? account.authorized : undefined

  const list = useGrowingList(
    (call, _, last?: FlashNewsItem) => call('newsList1', { ...stream, direction: 1, timestamp: last?.issuetime, per_page: last ? size : firstSize }, login()),
    { read: ({ list }): FlashNewsItem[] => rowsOf(list), keyOf: ({ id }) => id },
  )
  const newest = () => list.rows.value[0]?.issuetime
  const { count, reset } = useNewerCount((call, timestamp) => call('newsCount', { ...stream, timestamp }), { newest, interval: COUNT_PERIOD })
  const newerLoad = reactive({ loading: false, failed: false })
  /** The last loads at both ends: neither begins before the other one is over. */
  let older: Promise<void> | undefined
  let newer: Promise<void> | undefined
  let isLeft = false
  onScopeDispose(() => isLeft = true)

  async function more() {
    await newer
    if (!list.load.loading) await (older = list.more())
  }

  async function bringNewer(area?: Element | null) {
    const place = area?.scrollTop
    Object.assign(newerLoad, { loading: true, failed: false })
    await older
    const reply = await callApi('newsList1', { ...stream, direction: 0, timestamp: newest() }, login())
    Object.assign(newerLoad, { loading: false, failed: !isAnswer(reply) })
    if (newerLoad.failed || isLeft) return
    const hasGoneOn = area?.scrollTop !== place
    const items = rowsOf(reply?.data?.list)
    // more came out than one answer holds: joined to the old ones, they would hide a gap
    if (items.length && items.length < count.value) {
      if (hasGoneOn) return
      void list.restart()
    } else list.prepend(items)
    reset()
    if (!hasGoneOn) area?.scrollTo({ top: 0 })
  }

  /** Takes what scrolls the list: a reader who waits for the newer items sees them, one who has gone on reading stays where he is. */
  function addNewer(area?: Element | null) {
    if (!newerLoad.loading) newer = bringNewer(area)
  }

  return { list: { ...list, more }, newerCount: count, newerLoad, addNewer }
}
