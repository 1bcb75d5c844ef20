import { computed, shallowRef, watch } from 'vue'
import type { Call } from '@/core/request'
import { wsClient } from '@/core/stream'
import { channelOf, useChannels } from '@/core/use-channels'
import { useReply } from '@/core/use-reply'
import { tellApart, type LivePair } from '../live-pair'
import { mergeMinute, MINUTE, readHistory, readMinutes, type Bar } from './bars'

/** Where a feed's bars go. */
export interface BarSink {
  /** Oldest first. */
  readonly bars: readonly Bar[]
  /** Other bars altogether. */
  show(bars: Bar[], minutes: number): void
  /** The newest page once more. */
  renew(bars: Bar[]): void
  /** An older page; an empty one is the last. */
  prepend(bars: Bar[]): void
  /** The open bar as it is now, or the next one. */
  update(bar: Bar): void
}

/** Keeps a chart supplied with the bars of one pair: the newest page, older ones when it asks, and the pushed minutes. */
export function useFeed(pair: LivePair, period: () => number, sink: BarSink) {
  const minutes = computed(period)
  /** The latest push, and whether it came while a page was under way. */
  let latest: Bar | undefined
  let isLatestWaiting = false
  /** The pushed minute for which the page was last asked again: once is enough, if the service lags. */
  let askedFor = 0
  /** What is asked for when the chart wants more: bars of so many minutes, before that time. */
  const older = shallowRef<{ minutes: number, than: number }>()

  const ask = (call: Call, period: number, reach: number) =>
    call('klineHistory', { tickerid: pair.name.id, period, reach: Math.floor(reach / 1000), since: '', utc: 0 })

  const { data: page, load, reload } = useReply(call => ask(call, minutes.value, Math.max(Date.now(), latest?.timestamp ?? 0)), {
    read: ({ kline }) => ({ minutes: minutes.value, bars: readHistory(kline, pair.isSpecialVol) }),
  })
  const { data: olderBars } = useReply(call => older.value && ask(call, older.value.minutes, older.value.than), {
    read: ({ kline }) => readHistory(kline, pair.isSpecialVol),
  })

  watch(page, (now, before) => {
    older.value = undefined
    if (now) tellApart(pair, now.bars.flatMap(({ open, high, low, close }) => [open, high, low, close]))
    if (now && now.minutes === before?.minutes) sink.renew(now.bars)
    else sink.show(now?.bars ?? [], minutes.value)
    if (latest && isLatestWaiting) merge(latest, latest)
    isLatestWaiting = false
  })

  function merge(minute: Bar, before?: Bar) {
    const open = sink.bars.at(-1)
    const bar = open && mergeMinute(open, minutes.value, minute, before)
    if (bar) sink.update(bar)
    const hasMissed = !bar || (before && minute.timestamp - before.timestamp > MINUTE)
    if (!hasMissed || askedFor === minute.timestamp || load.failed) return
    askedFor = minute.timestamp
    void reload()
  }

  function take(minute: Bar) {
    const before = latest
    if (before && minute.timestamp < before.timestamp) return
    latest = minute
    isLatestWaiting = load.loading || page.value?.minutes !== minutes.value
    if (!isLatestWaiting) merge(minute, before)
  }

  useChannels(
    [channelOf('kline_1min', pair.name.id)],
    pushes => readMinutes([...pushes.values()].flat(), pair.isSpecialVol).forEach(take),
    { interval: 0 },
  )

  watch(wsClient.recoveries, () => {
    latest = undefined
    void reload()
  })

  function loadOlder() {
    const oldest = sink.bars[0]
    if (oldest && !older.value && page.value?.minutes === minutes.value) older.value = { minutes: minutes.value, than: oldest.timestamp }
  }

  watch(olderBars, (bars) => {
    const { than } = older.value ?? {}
    if (!bars || !than) return
    older.value = undefined
    sink.prepend(bars.filter(({ timestamp }) => timestamp < than))
  })

  /** Bars of a new interval are under way; a renewal of those that are shown goes unseen. */
  const isLoading = computed(() => load.loading && page.value?.minutes !== minutes.value)
  return { page, isLoading, load, loadOlder }
}
