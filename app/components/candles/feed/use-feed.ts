import { sortBy, throttle } from 'es-toolkit'
import { computed, shallowRef, watch } from 'vue'
import type { DataOf } from '@/core/api'
import type { Call } from '@/core/request'
import { whileAway, wsClient } from '@/core/stream'
import { channelOf, useChannels } from '@/core/use-channels'
import { useReply } from '@/core/use-reply'
import { tellApart, type LivePair } from '../live-pair'
import { mergeMinute, MINUTE, readHistory, readMinutes, type Bar } from './bars'
import { MinuteOrder } from './minute-order'
import { useMending } from './use-mending'

/** Where a feed's bars go. */
export interface BarSink {
  /** Oldest first. */
  readonly bars: readonly Bar[]
  /** Other bars altogether. */
  show(bars: Bar[], minutes: number): void
  /** The newest page once more. What has opened since stays, but for bars that begin after `latest`: there are none yet. */
  renew(bars: Bar[], latest?: number): void
  /** An older page; one that holds nothing older is the last. */
  prepend(bars: Bar[]): void
  /** A bar as it is now, or the next one. */
  update(bar: Bar): void
}

/** Keeps a chart supplied with the bars of one pair: the newest page, older ones when it asks, and the pushed minutes. */
export function useFeed(pair: LivePair, period: () => number, sink: BarSink) {
  const minutes = computed(period)
  let order = new MinuteOrder()
  /** The last word on each minute since the newest page was asked for, until it comes: they have to be put onto that page. */
  let waiting: Map<number, Bar> | undefined

  const ask = (call: Call, reach: number) =>
    call('klineHistory', { tickerid: pair.name.id, period: minutes.value, reach: Math.floor(reach / 1000), since: '', utc: 0 })
  const barsOf = ({ kline }: DataOf<'klineHistory'>) => readHistory(kline, pair.isSpecialVol)

  const { data: page, load, reload } = useReply((call) => {
    waiting = new Map()
    return ask(call, Math.max(Date.now(), order.newest?.timestamp ?? 0))
  }, {
    read: data => ({ minutes: minutes.value, bars: barsOf(data) }),
    interval: whileAway(),
  })
  const isOfInterval = () => page.value?.minutes === minutes.value
  /** Bars were missed: the page tells them, unless the service lags behind its own pushes. */
  const catchUp = throttle(reload, MINUTE, { edges: ['leading'] })
  const mend = useMending(reload)

  /** The time before which the chart wants more. */
  const wanted = shallowRef<number>()

  watch(page, (now, before) => {
    // a newest page ends the wish: the chart, which has it at once, asks again
    wanted.value = undefined
    if (now) tellApart(pair, now.bars.flatMap(({ open, high, low, close }) => [open, high, low, close]))
    const latest = order.newest?.timestamp ?? Infinity
    if (now && now.minutes === before?.minutes) sink.renew(now.bars, latest)
    else sink.show(now?.bars ?? [], minutes.value)
    const heard = [...waiting?.values() ?? []].filter(({ timestamp }) => timestamp <= latest)
    for (const minute of sortBy(heard, ['timestamp'])) merge(minute, minute)
    waiting = undefined
  })

  function merge(minute: Bar, before?: Bar) {
    const { newest = minute } = order
    const place = sink.bars.findLastIndex(({ timestamp }) => timestamp <= minute.timestamp)
    const known = sink.bars[place]
    const bar = known && mergeMinute(known, minutes.value, minute, before, newest)
    // the next bar has no room before one from the future
    const hasRoom = bar?.timestamp === known?.timestamp || place === sink.bars.length - 1
    if (bar && hasRoom) sink.update(bar)
    const hasMissed = !bar || !hasRoom || (before && minute.timestamp - before.timestamp > MINUTE)
    if (hasMissed && !load.loading && !load.failed) catchUp()
  }

  function take(minute: Bar) {
    const place = order.take(minute)
    mend(minute, place)
    waiting?.set(minute.timestamp, minute)
    if (isOfInterval()) merge(minute, place.before)
  }

  useChannels(
    [channelOf('kline_1min', pair.name.id)],
    pushes => readMinutes([...pushes.values()].flat(), pair.isSpecialVol).forEach(take),
    { interval: 0 },
  )

  watch(wsClient.recoveries, () => {
    order = new MinuteOrder()
    void reload()
  })

  const { data: older } = useReply(call => wanted.value && isOfInterval() ? ask(call, wanted.value) : undefined, { read: barsOf })
  watch(older, (bars) => {
    if (!bars || !wanted.value) return
    wanted.value = undefined
    sink.prepend(bars)
  })

  return {
    page, load,
    /** Bars of a new interval are under way; a renewal of those that are shown goes unseen. */
    isLoading: computed(() => load.loading && !isOfInterval()),
    loadOlder() {
      if (isOfInterval()) wanted.value ??= sink.bars[0]?.timestamp
    },
  }
}
