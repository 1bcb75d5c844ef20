import { shallowReactive, shallowRef, toValue, watch, type MaybeRefOrGetter } from 'vue'
import { converted } from '@/core/amount'
import type { PairHeader } from '@/core/api/kline'
import type { ChangeBasis } from '@/core/change'
import type { Numeric } from '@/core/format'
import type { Call } from '@/core/request'
import { wsClient } from '@/core/stream'
import type { UnitCode, UnitList } from '@/core/units'
import { channelOf, useChannels } from '@/core/use-channels'
import { useReply } from '@/core/use-reply'
import { useAccount, useCompare } from '@/store'
import { atPrice } from './day-range'
import { convertedDecimals, decimalsOf } from './decimals'
import { readMinutes } from './feed/bars'
import { readPairId, type PairName } from './pair-id'

/** A pair as it stands. It is handed on whole: whoever reads one of its members follows just that one. */
export interface LivePair {
  readonly name: PairName
  /** Replaced whenever a figure of it moves. */
  header: PairHeader
  /** Decimals of its prices. They never fall while the pair is shown. */
  precision: number
  /** Quantities count in coins, not in contracts; of a candle's two volumes the second is shown. */
  readonly isSpecialVol: boolean
}

/** A price of the pair in full, with its decimals: as it is, or in another currency. Without a rate it is "--". */
export function pairPriceText(price: Numeric, { name, precision }: LivePair, into?: { unit: UnitCode, units: UnitList }): string {
  const isOwn = !into || into.unit === 'local'
  const value = isOwn ? Number(price) : name.quote && converted({ num: price, from: name.quote }, into.unit, into.units)
  return value && Number.isFinite(value) ? value.toFixed(convertedDecimals(precision, Number(price), value)) : '--'
}

/** The same in another currency, behind that currency's sign. */
export function signedPriceText(price: Numeric, pair: LivePair, into: { unit: UnitCode, units: UnitList }): string {
  const text = pairPriceText(price, pair, into)
  return text === '--' ? text : into.units[into.unit][0] + text
}

const areas = { '24H': 24, 'UTC8': 8, 'UTC0': 0 } as const

interface PairOptions {
  /** From when the change is counted. With it the header is the user's own, and tells whether they follow the pair. */
  basis?: MaybeRefOrGetter<ChangeBasis>
  /** Most decimals. */
  cap?: number
  /** Milliseconds between two loads of the header. */
  interval?: number
  /** The price follows the pushed minutes. */
  isLive?: boolean
  /** Stands from the start and takes the header in: for what is shown without one, too. */
  first?: LivePair
}

/** The pair of an id. When the id changes, the old pair stays, whole, until the new one's header has come. */
export function usePair(id: MaybeRefOrGetter<string>, { basis, cap, interval, isLive, first }: PairOptions = {}) {
  const account = useAccount()
  const compare = useCompare()
  const pair = shallowRef(first)
  /** There is no such pair. */
  const isMissing = shallowRef(false)

  function take(header: PairHeader) {
    const name = readPairId(toValue(id))
    if (!name || !header) throw new TypeError('it holds no pair')
    const isSpecialVol = !header.contract || (name.id.includes('binance') && header.market === 'USDT')
    if (basis) compare.setCoinCollectMap({ key: name.id, value: Boolean(header.isfocus) })
    if (pair.value?.name.id === name.id) update(pair.value, header)
    else pair.value = shallowReactive({ name, header, precision: decimalsOf(header, cap), isSpecialVol })
  }

  function update(shown: LivePair, news: PairHeader) {
    shown.header = { ...shown.header, ...news }
    shown.precision = Math.max(shown.precision, decimalsOf(shown.header, cap))
  }

  function setPrice(price = 0) {
    if (pair.value && price > 0 && price !== pair.value.header.price) update(pair.value, atPrice(pair.value.header, price))
  }

  async function ask(call: Call) {
    const reply = await call('klinePrice', { tickerid: toValue(id), area: basis && areas[toValue(basis)] }, basis && account.authorized)
    isMissing.value = Number(reply?.code) === 404
    return reply
  }
  const { loading, failed, reload } = useReply(ask, { interval, read: take })
  watch(wsClient.recoveries, reload)

  useChannels(() => isLive && pair.value ? [channelOf('kline_1min', pair.value.name.id)] : [], (pushes) => {
    setPrice(readMinutes([...pushes.values()].flat(), true).at(-1)?.close)
  }, { interval: 100 })

  return { pair, isMissing, loading, failed, reload, setPrice }
}
