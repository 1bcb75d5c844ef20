// The histories of an exchange. They are all asked for at once: a tab shows only where there is something to draw.
import { chunk } from 'es-toolkit'
import { computed, shallowReactive, shallowRef } from 'vue'
import { fromSeconds, type TimeRow } from '@/components/charts/time-rows'
import type { ExchangeRecord } from '@/components/exchanges/record'
import { rowsOf } from '@/core/api/envelope'
import type { PoolRange, VolumeRange } from '@/core/api/exchange-history'
import { useReply } from '@/core/use-reply'

export const ALL_COINS = 'all'

interface Choices {
  volumeRange: VolumeRange
  poolRange: PoolRange
  reserveCoin: string
  contract: 'USDT' | 'USD'
}

/** Counts and values take turns in a row as it comes; a chart wants the values first. */
function valuesFirst([time, ...figures]: TimeRow, coins: readonly string[]): TimeRow {
  const pairs = chunk(figures, 2)
  return [time, ...coins.map((_, at) => pairs[at]?.[1]), ...coins.map((_, at) => pairs[at]?.[0])]
}

export function useHistories({ code, assetshow }: ExchangeRecord) {
  const chosen = shallowReactive<Choices>({ volumeRange: '1year', poolRange: 'all', reserveCoin: ALL_COINS, contract: 'USDT' })

  const pool = useReply(call => call('dexflowcell', { timetype: chosen.poolRange, code }), { read: ({ kline }) => fromSeconds(kline) })

  const volume = useReply(call => call('exchangehischarts', { exchangecode: code, timetype: chosen.volumeRange }), {
    read: rows => fromSeconds(rowsOf(rows).map((row): TimeRow => [row.timestamp, row.volume, row.spot, row.futures, row.options])),
  })

  const assets = useReply(call => assetshow ? undefined : call('exchanegasset', { pre: true }, { tail: [code] }), {
    read({ kline, pairs, asset }) {
      const coins = rowsOf(pairs)
      return { coins, total: asset, rows: fromSeconds(kline).map(row => valuesFirst(row, coins)) }
    },
  })

  /** The first answer names them for good: a later one is about a single coin. */
  const knownCoins = shallowRef<string[]>()
  const reserve = useReply((call) => {
    const isWhole = chosen.reserveCoin === ALL_COINS
    return call('risk_reverse', isWhole ? { symbol: '', market: '' } : { symbol: chosen.reserveCoin, market: chosen.contract }, { tail: [code] })
  }, {
    read({ kline, pairs, data }) {
      knownCoins.value ??= rowsOf(pairs)
      return { total: data?.[1], rows: fromSeconds(kline) }
    },
  })
  const reserveCoins = computed(() => [{ value: ALL_COINS, text: '汇总' }, ...(knownCoins.value ?? []).map(coin => ({ value: coin, text: coin }))])

  return { chosen, volume, pool, assets, reserve, reserveCoins }
}
