import { shallowReactive, watch } from 'vue'
import { rangeAfter, shownRange, type PriceRange } from '@/components/candles/day-range'
import type { Move } from '@/components/table/column'
import { converted, type Money } from '@/core/amount'
import { wsClient } from '@/core/stream'
import { formatDates, onBeijingClock } from '@/core/time'
import type { UnitList } from '@/core/units'
import { channelOf, useChannels, type PricePush } from '@/core/use-channels'
import { useDisplay } from '@/store'
import type { CoinRecord } from './record'

/** A coin's price as it stands, in US dollars. */
export interface LivePrice {
  price?: number
  /** The change of 24 hours: in per cent, and as an amount. */
  rate?: number
  change?: number
  move: Move
}

/** The price after a push. An equal one leaves the direction as it is; a missing figure wipes none. */
export function afterPush(live: LivePrice, [, price, , pushed]: PricePush): LivePrice {
  if (!(price > 0)) return live
  const move = Math.sign(price - (live.price || price)) || live.move
  const moved = { ...live, price, move }
  if (!(pushed > -100)) return moved
  return { ...moved, rate: pushed, change: price - price / (1 + pushed / 100) }
}

type Side = 'highest' | 'lowest'

/** What was told some time ago, or a newer price that has gone beyond it. An unknown one stays so. */
export function extremeOf(side: Side, told: Money, newer: Money, units: UnitList): Money {
  const [known = NaN, reached = NaN] = [told, newer].map(money => converted(money, 'usd', units))
  const areBothKnown = Math.min(known, reached) > 0 && Math.max(known, reached) < Infinity
  return areBothKnown && (side === 'highest' ? reached > known : reached < known) ? newer : told
}

/** Wherever the page tells the highest or lowest price, of the day or ever, that is the record's, or one that was reached since. An unknown one stays so. */
function widen(coin: CoinRecord, { high = 0, low = Infinity }: PriceRange, units: UnitList) {
  const { told } = coin
  coin.high = extremeOf('highest', told.high, { num: high }, units)
  coin.low = extremeOf('lowest', told.low, { num: low }, units)

  const highest = told.his_highest_usd && Math.max(told.his_highest_usd, high)
  const lowest = told.his_lowest_usd && Math.min(told.his_lowest_usd, low)
  const dayOf = (isTold: boolean, day?: string) => isTold ? day : formatDates(onBeijingClock(Date.now()))
  if (highest !== coin.his_highest_usd) Object.assign(coin, { his_highest_usd: highest, his_highprice_time: dayOf(highest === told.his_highest_usd, told.his_highprice_time) })
  if (lowest !== coin.his_lowest_usd) Object.assign(coin, { his_lowest_usd: lowest, his_lowprice_time: dayOf(lowest === told.his_lowest_usd, told.his_lowprice_time) })
}

/** Before any push: the first price will lie beyond both. */
const UNREACHED: PriceRange = { low: Infinity, high: -Infinity }

const quoteOf = ({ price, change_percent, change }: CoinRecord) => ({ price, rate: change_percent, change })

/** Begins with the record and follows the stream once a second. It is handed on whole, so only what reads a figure is drawn again. */
export function useLivePrice(coin: CoinRecord): Readonly<LivePrice> {
  const display = useDisplay()
  const live = shallowReactive<LivePrice>({ ...quoteOf(coin), move: 0 })
  /** What pushes have reached for sure since the newest record. */
  let reached = UNREACHED
  let isPushed = false
  const keepWithin = () => widen(coin, shownRange({ ...reached, price: live.price }), display.unitList)

  useChannels([channelOf('ticker', coin.code)], (pushes) => {
    isPushed = true
    for (const push of pushes.values()) {
      reached = rangeAfter(reached, live.price, push[1])
      Object.assign(live, afterPush(live, push))
    }
    keepWithin()
  }, { interval: 1000 })

  watch(() => coin.told, () => {
    // without pushes the newest record tells the price
    if (!isPushed || wsClient.isAway.value) Object.assign(live, quoteOf(coin))
    isPushed = false
    reached = UNREACHED
    keepWithin()
  })
  return live
}
