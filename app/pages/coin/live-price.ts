import { shallowReactive, watch } from 'vue'
import type { Move } from '@/components/table/column'
import { converted, type Money } from '@/core/amount'
import { formatDates } from '@/core/time'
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

/** A price beyond the highest or lowest, of the day or ever, is the new one, wherever the page tells it. An unknown one stays so. */
function widen(coin: CoinRecord, price: number, units: UnitList) {
  coin.high = extremeOf('highest', coin.high, { num: price }, units)
  coin.low = extremeOf('lowest', coin.low, { num: price }, units)
  const { his_highest_usd: highest, his_lowest_usd: lowest } = coin
  if (highest && price > highest) Object.assign(coin, { his_highest_usd: price, his_highprice_time: formatDates(Date.now()) })
  if (lowest && price < lowest) Object.assign(coin, { his_lowest_usd: price, his_lowprice_time: formatDates(Date.now()) })
}

const quoteOf = ({ price, change_percent, change }: CoinRecord) => ({ price, rate: change_percent, change })

/** Begins with the record and follows the stream once a second. It is handed on whole, so only what reads a figure is drawn again. */
export function useLivePrice(coin: CoinRecord): Readonly<LivePrice> {
  const display = useDisplay()
  const live = shallowReactive<LivePrice>({ ...quoteOf(coin), move: 0 })
  const keepWithin = () => live.price && widen(coin, live.price, display.unitList)
  let isPushed = false

  useChannels([channelOf('ticker', coin.code)], (pushes) => {
    // the newest record wins over all that was pushed before it: of that only the last price still counted, while it stood
    if (!isPushed) Object.assign(coin, coin.told)
    isPushed = true
    for (const push of pushes.values()) Object.assign(live, afterPush(live, push))
    keepWithin()
  }, { interval: 1000 })

  watch(() => coin.told, () => {
    // without pushes the newest record tells the price
    if (!isPushed) Object.assign(live, quoteOf(coin))
    isPushed = false
    keepWithin()
  })
  return live
}
