/*
 * Loads the pairs of the recent ids and, if they come to fewer than ten, the hot contracts as
 * well. The two replies stay separate lists with one joined loading state.
 */
import { computed } from 'vue'
import { rowsOf, type List } from '@/core/api/envelope'
import type { KlineMarketRow } from '@/core/api/kline-lists'
import { joined, useReply } from '@/core/use-reply'
import { marketPair } from '../pair-list/listed-pair'
import { recentPairs } from '../recent'

const ENOUGH = 10

const read = (rows: List<KlineMarketRow>) => rowsOf(rows).map(row => marketPair(row, '-'))

/** The pairs last looked at, and the hot contracts while those are few. */
export function useViewedPairs() {
  const history = useReply(call => recentPairs.value.length ? call('futureHistory', { tickerids: recentPairs.value }) : undefined, { read })
  const viewed = computed(() => history.data.value ?? [])
  // While the history loads, the former answer holds, at first `false`, so the hot contracts
  // aren't asked for too early. Nine pairs count as few, ten don't.
  const areFew = computed<boolean>((before = false) => history.load.loading ? before : viewed.value.length < ENOUGH)
  const hot = useReply(call => areFew.value ? call('hotFuture') : undefined, { read })

  return {
    viewed,
    hot: hot.data,
    load: joined(history.load, hot.load),
    reload() {
      void history.reload()
      void hot.reload()
    },
  }
}
