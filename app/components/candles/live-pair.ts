import { isEqual } from 'es-toolkit'
import { computed, shallowReactive, shallowRef, toValue, watch, type MaybeRefOrGetter } from 'vue'
import { converted } from '@/core/amount'
import { isUnknown } from '@/core/api/envelope'
import type { PairHeader } from '@/core/api/kline'
import type { ChangeBasis } from '@/core/change'
import { withSign, type Numeric } from '@/core/format'
import type { Call } from '@/core/request'
import { whileAway, wsClient } from '@/core/stream'
import type { UnitCode, UnitList } from '@/core/units'
import { channelOf, isNewerThanReply, useChannels } from '@/core/use-channels'
import { useReply } from '@/core/use-reply'
import { useAccount, useCompare } from '@/store'
import { rangeAfter, type PriceRange } from './day-range'
import { convertedDecimals, decimalsOf } from './decimals'
import { readMinutes } from './feed/bars'
import { MinuteOrder } from './feed/minute-order'
import { useMending } from './feed/use-mending'
import { readPairId, type PairName } from './pair-id'

/** A pair as it stands. It is handed on whole: whoever reads one of its members follows just that one. */
export interface LivePair {
  readonly name: PairName
  /** Replaced whenever a figure of it moves. */
  header: PairHeader
  /** Decimals of its prices, as many as any that is shown needs: the last one may be round. They never fall while the pair is shown. */
  precision: number
  /** Most decimals. */
  readonly cap?: number
  /** Quantities count in coins, not in contracts; of a candle's two volumes the second is shown. */
  readonly isSpecialVol: boolean
}

/** Has the pair's prices written with the decimals that tell these from each other. */
export function tellApart(pair: LivePair, prices: number[]) {
  pair.precision = Math.max(pair.precision, decimalsOf(pair.header, pair.cap, prices))
}

interface Into {
  unit: UnitCode
  units: UnitList
}

/** A price of the pair in full, with its decimals. */
export const pairPriceText = (price: Numeric, { precision }: LivePair) => Number(price) ? Number(price).toFixed(precision) : '--'

/** The same in another currency; nothing without a rate. */
export function pairPriceIn(price: Numeric, pair: LivePair, { unit, units }: Into): string | undefined {
  if (unit === 'local') return pairPriceText(price, pair)
  const rate = pair.name.quote && converted({ num: 1, from: pair.name.quote }, unit, units)
  if (!rate || !Number.isFinite(rate)) return undefined
  const value = Number(price) * rate
  return value ? value.toFixed(convertedDecimals(pair.precision, Number(price), value)) : '--'
}

/** The same behind the currency's sign. Without a rate the price stands there as it is, before what it is in. */
export function signedPriceText(price: Numeric, pair: LivePair, into: Into): string {
  const text = pairPriceIn(price, pair, into)
  if (text === undefined) return withCurrency(pairPriceText(price, pair), pair)
  return withSign(into.units[into.unit][0], text)
}

/** A figure before the currency that the pair is priced in. */
export const withCurrency = (figure: string, { name }: LivePair) => figure === '--' ? figure : `${figure} ${name.market}`

const areas = { '24H': 24, 'UTC8': 8, 'UTC0': 0 } as const

interface PairOptions {
  /** From when the change is counted. With it the header is the user's own, and tells whether they follow the pair. */
  basis?: MaybeRefOrGetter<ChangeBasis>
  /** Most decimals. */
  cap?: number
  /** Milliseconds until the header is loaded again. */
  interval?: MaybeRefOrGetter<number>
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
  /** What the service last said of it, apart from its figures. */
  const answer = shallowRef<{ code?: unknown, msg?: string }>()
  const isMissing = computed(() => isUnknown(answer.value))
  /** The prices of the push before, since the newest header. */
  let before: readonly number[] = []
  let pushedAt = -Infinity
  let order = new MinuteOrder()

  function take(header: PairHeader) {
    const name = readPairId(toValue(id))
    if (!name || !header) throw new TypeError('it holds no pair')
    const isSpecialVol = !header.contract || (name.id.includes('binance') && header.market === 'USDT')
    before = []
    if (basis) compare.setCoinCollectMap({ key: name.id, value: Boolean(header.isfocus) })
    if (pair.value?.name.id === name.id) return update(pair.value, isNewerThanReply(pushedAt) ? { ...header, price: pair.value.header.price } : header)
    pushedAt = -Infinity
    order = new MinuteOrder()
    pair.value = shallowReactive({ name, header, precision: decimalsOf(header, cap), cap, isSpecialVol })
  }

  function update(shown: LivePair, news: PairHeader) {
    shown.header = { ...shown.header, ...news }
    shown.precision = Math.max(shown.precision, decimalsOf(shown.header, shown.cap))
  }

  /** Takes in prices that were paid, of which the last one holds. The day goes as far as each of them and the one in its place in the push before. */
  function setPrice(...paid: number[]) {
    const shown = pair.value
    if (!shown || !paid.every(price => price > 0)) return
    const range = paid.reduce<PriceRange>((known, price, place) => rangeAfter(known, before[place], price), shown.header)
    before = paid
    const header = { ...shown.header, ...range, price: paid.at(-1) }
    if (isEqual(header, shown.header)) return
    shown.header = header
    tellApart(shown, paid)
  }

  async function ask(call: Call) {
    const reply = await call('klinePrice', { tickerid: toValue(id), area: basis && areas[toValue(basis)] }, basis && account.authorized)
    answer.value = reply
    return reply
  }
  const { load, reload } = useReply(ask, { interval: whileAway(interval), read: take })
  watch(wsClient.recoveries, () => {
    // what was pushed before the gap is older than any answer after it
    pushedAt = -Infinity
    void reload()
  })

  const mend = useMending(reload)
  useChannels(() => isLive && pair.value ? [channelOf('kline_1min', pair.value.name.id)] : [], (pushes) => {
    for (const minute of readMinutes([...pushes.values()].flat(), true)) {
      const place = order.take(minute)
      mend(minute, place)
      // the last word on a minute that is over tells no present price
      if (place.isLate) continue
      setPrice(minute.low, minute.high, minute.close)
      pushedAt = Date.now()
    }
  }, { interval: 0 })

  /** Takes the price that the newest candles tell, unless a push is newer. */
  function quote(price: number) {
    if (!isNewerThanReply(pushedAt)) setPrice(price)
  }

  return { pair, isMissing, answer, load, reload, quote }
}
