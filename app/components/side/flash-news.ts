import { computed, onScopeDispose, ref } from 'vue'
import { rowsOf } from '@/core/api/envelope'
import type { NewsItem } from '@/core/api/news'
import { useReply } from '@/core/use-reply'
import { useFrame } from '@/store'

const FLASH = { channelid: 24 }
/** The client stays open for days: older items make room. */
const MOST = 100
/** Longest time in ms that live prices wait for a refresh's answer. */
const PATIENCE = 3000

/** Of `count` newer items. Where not all of them came, the list begins anew: joined to the old ones, they would hide a gap. */
function withNewer(newer: NewsItem[], count: number, items: NewsItem[]): NewsItem[] {
  if (newer.length && newer.length < count) return newer
  const known = new Set(items.map(({ id }) => id))
  return [...newer.filter(({ id }) => !known.has(id)), ...items].slice(0, MOST)
}

/** The newest flash news, and how a refresh of them goes. Live tables hold still until its notice has gone. */
export function useFlashNews(onRefreshed: () => void) {
  const frame = useFrame()
  let items: NewsItem[] = []
  const since = () => ({ ...FLASH, timestamp: items[0]?.issuetime })

  const news = useReply(
    call => call('newsList1', items.length ? { ...since(), direction: 0 } : { ...FLASH, direction: 1 }),
    { read: ({ list }) => items = withNewer(rowsOf(list), added.value, items) },
  )
  const newer = useReply(call => items.length ? call('newsCount', since()) : undefined, { read: ({ count }) => count })
  const added = computed(() => newer.load.loading || newer.load.failed ? 0 : newer.data.value ?? 0)

  const isRefreshing = ref(false)
  const isTold = ref(false)
  let timers: ReturnType<typeof setTimeout>[] = []

  function end() {
    timers.forEach(clearTimeout)
    isRefreshing.value = isTold.value = false
    frame.setNewsRefreshing(false)
  }
  onScopeDispose(end)

  async function refresh() {
    end()
    isRefreshing.value = true
    frame.setNewsRefreshing(true)
    timers = [setTimeout(frame.setNewsRefreshing, PATIENCE, false)]
    await newer.reload()
    await news.reload()
    // still loading: another refresh has taken over, or the box has gone
    if (news.load.loading) return
    if (news.load.failed) return end()
    isTold.value = true
    onRefreshed()
    timers.push(
      setTimeout(() => isRefreshing.value = false, 1000),
      setTimeout(() => isTold.value = false, 1500),
      setTimeout(end, 2000),
    )
  }

  return { items: news.data, load: news.load, added, isRefreshing, isTold, refresh }
}
