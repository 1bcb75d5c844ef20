// Book and trades of one pair: loaded once, then kept by a stream. For another pair, their component is made anew.
import { computed, onScopeDispose, shallowRef, watch } from 'vue'
import { tellApart, type LivePair } from '@/components/candles/live-pair'
import { whileAway, wsClient } from '@/core/stream'
import { channelOf, useChannels } from '@/core/use-channels'
import { firstOf, useReply } from '@/core/use-reply'
import { isLoaded, readBook, readTrades, type Book, type Trade } from './orders'

/** Gives the function that runs a task: at once, or, however often it is called while window or panel are hidden, once when they show again. */
function useWhenShown(task: () => void, isHidden: () => boolean = () => false) {
  let isDue = false
  function run() {
    isDue = document.hidden || isHidden()
    if (!isDue) task()
  }
  const catchUp = () => isDue && run()
  watch(isHidden, catchUp)
  document.addEventListener('visibilitychange', catchUp)
  onScopeDispose(() => document.removeEventListener('visibilitychange', catchUp))
  return run
}

/** Without a channel, the caller brings the news to `take`. */
export function useBook(pair: LivePair, channel?: 'depth' | 'depth_10', isHidden?: () => boolean) {
  const { id } = pair.name
  const { data: loaded, load, reload } = useReply(call => call('futureDepth', { tickerid: id, per_page: 100 }), { read: readBook, interval: channel && whileAway() })
  const pushed = shallowRef<Book>()
  let latest: Book | undefined
  const show = useWhenShown(() => { pushed.value = latest }, isHidden)

  function take(book?: Book) {
    latest = book
    show()
  }

  useChannels(channel ? [channelOf(channel, id)] : [], pushes => pushes.forEach(data => data && take(readBook(data))), { interval: 0 })

  // a slow load is older than any push, but for the last one before the stream was lost
  let outdated: Book | undefined
  function renew() {
    outdated = latest
    void reload()
  }
  watch(wsClient.recoveries, renew)
  if (channel) watch(wsClient.isAway, (isAway) => { if (isAway) outdated = latest })
  watch(loaded, () => latest === outdated && take())

  const book = computed<Book>(() => pushed.value ?? loaded.value ?? { buys: [], sells: [] })
  watch(book, ({ buys, sells }) => tellApart(pair, [...buys, ...sells].map(({ price }) => price)))
  return { book, load: firstOf(load, () => pushed.value ?? loaded.value), take, renew }
}

interface TradeOptions {
  /** How many rows are asked for, how many of them are shown, and to how many the list may grow. */
  asked?: number
  first: number
  most: number
  /** Of a loaded trade the second quantity is shown. Unless told, it is the one that counts on the stream. */
  showsSecond?: boolean
  /** The caller brings the news to `take`. */
  isFed?: boolean
  onTrade?: (trade: Trade) => void
}

export function useTrades(pair: LivePair, { asked, first, most, showsSecond, isFed, onTrade }: TradeOptions) {
  const { id } = pair.name
  const pushesSecond = () => pair.header.volumetype === '0'
  const { data: loaded, load, reload } = useReply(call => call('tradeData', { tickerid: id, per_page: asked }), {
    read: ({ data }) => readTrades(data, showsSecond ?? pushesSecond()).slice(0, first),
    interval: isFed ? 0 : whileAway(),
  })
  // the list begins anew after a gap
  watch(wsClient.recoveries, reload)
  const pushed = shallowRef<Trade[]>([])
  const isNew = (trade: Trade) => !isLoaded(trade, loaded.value ?? [])

  const waiting: Trade[] = []
  const show = useWhenShown(() => {
    const added = waiting.splice(0).filter(isNew)
    if (onTrade) added.forEach(onTrade)
    if (added.length) pushed.value = [...added.reverse(), ...pushed.value].slice(0, most)
  })

  /** The oldest comes first. */
  function take(news: Trade[]) {
    waiting.push(...news)
    // one who follows the trades needs them all, the list only the last
    if (!onTrade) waiting.splice(0, waiting.length - most)
    show()
  }

  useChannels(isFed ? [] : [channelOf('trade', id)], pushes => pushes.forEach(rows => take(readTrades(rows, pushesSecond(), 1000))), { interval: 0 })

  const trades = computed(() => [...pushed.value.filter(isNew), ...loaded.value ?? []].slice(0, most))
  watch(trades, shown => tellApart(pair, shown.map(({ price }) => price)))
  return { trades, load: firstOf(load, () => trades.value.length), take, reload }
}
