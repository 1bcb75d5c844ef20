import { computed, shallowRef, toValue, watch, type MaybeRefOrGetter, type ShallowRef } from 'vue'
import { isNewerThanReply, useChannels, type ChannelOptions, type PushOf } from '@/core/use-channels'

interface LiveOptions<Row, C extends string> extends ChannelOptions {
  /** Name of the channel that tells of a row; the reactive choices it reads, such as the basis, may change. */
  channel: (row: Row) => C
  /** The row after a push: the same object when nothing in it changes. */
  apply: (row: Row, push: PushOf<C>) => Row
  /** Whether a row is worth its channel now; every row unless told. */
  isShown?: (row: Row) => boolean
}

/**
 * Loaded rows that follow the stream. At each repaint only the rows that changed are new objects,
 * so a table draws just these again; their order never changes. The table takes `loaded`, too.
 */
export function useLiveRows<Row, C extends string>(
  loaded: MaybeRefOrGetter<readonly Row[] | undefined>, { channel, apply, isShown = () => true, ...options }: LiveOptions<Row, C>,
): ShallowRef<readonly Row[]> {
  const rows = shallowRef<readonly Row[]>([])
  const lastPushes = new Map<C, { push: PushOf<C>, time: number }>()

  function withLastPush(row: Row) {
    const last = lastPushes.get(channel(row))
    return last && isNewerThanReply(last.time) ? apply(row, last.push) : row
  }
  watch(() => toValue(loaded), (now) => { rows.value = now?.map(withLastPush) ?? [] }, { immediate: true, flush: 'sync' })

  // a scrolling reader passes by many rows: only those where he stops are worth a channel
  const channels = computed<readonly C[]>(before =>
    before && toValue(options.paused) ? before : toValue(loaded)?.filter(isShown).map(channel) ?? [])

  useChannels(channels, (changes) => {
    for (const [name, push] of changes) lastPushes.set(name, { push, time: Date.now() })
    // a ranking may bring the same record twice: the price is that of both
    const next = rows.value.map((row) => {
      const push = changes.get(channel(row))
      return push === undefined ? row : apply(row, push)
    })
    if (next.some((row, place) => row !== rows.value[place])) rows.value = next
  }, options)

  return rows
}
