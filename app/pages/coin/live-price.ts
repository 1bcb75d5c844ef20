import { shallowReactive, watch } from 'vue'
import type { Move } from '@/components/table/column'
import { converted, type Money } from '@/core/amount'
import { formatDates } from '@/core/time'
import type { UnitList } from '@/core/units'
import { channelOf, useChannels, type PricePush } from '@/core/use-channels'
import type { CoinRecord } from './record'

/** A coin's price as it stands, in US dollars. */
export interface LivePrice {
  price?: number
  /** The change of 24 hours: in per cent, and as an amount. */
  rate?: number
  change?: number
  move: Move
  /** The extremes among the prices that were pushed in the last 24 hours. */
  highest?: number
  lowest?: number
}

const HOUR = 3_600_000

/** Gives what takes each pushed price, and tells the extremes of the last 24 hours. */
export function dayExtremes() {
  const hours = new Map<number, { highest: number, lowest: number }>()
  return (price: number) => {
    const hour = Math.floor(Date.now() / HOUR)
    const { highest, lowest } = hours.get(hour) ?? { highest: price, lowest: price }
    hours.set(hour, { highest: Math.max(highest, price), lowest: Math.min(lowest, price) })
    for (const past of hours.keys()) if (past <= hour - 24) hours.delete(past)
    const told = [...hours.values()]
    return { highest: Math.max(...told.map(({ highest }) => highest)), lowest: Math.min(...told.map(({ lowest }) => lowest)) }
  }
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

/** Of the last 24 hours. The record is some minutes old, so the pushed prices count too. */
export const dayExtreme = (side: Side, { coin, live, units }: { coin: CoinRecord, live: LivePrice, units: UnitList }) =>
  extremeOf(side, side === 'highest' ? coin.high : coin.low, { num: live[side] }, units)

/** A price beyond the highest or lowest ever is the new one, wherever the page tells it. An unknown one stays so. */
function noteRecord(coin: CoinRecord, price: number) {
  const { his_highest_usd: highest, his_lowest_usd: lowest } = coin
  if (highest && price > highest) Object.assign(coin, { his_highest_usd: price, his_highprice_time: formatDates(Date.now()) })
  if (lowest && price < lowest) Object.assign(coin, { his_lowest_usd: price, his_lowprice_time: formatDates(Date.now()) })
}

const quoteOf = ({ price, change_percent, change }: CoinRecord) => ({ price, rate: change_percent, change })

/** Begins with the record and follows the stream once a second. It is handed on whole, so only what reads a figure is drawn again. */
export function useLivePrice(coin: CoinRecord): Readonly<LivePrice> {
  const live = shallowReactive<LivePrice>({ ...quoteOf(coin), move: 0 })
  const extremesWith = dayExtremes()
  let isPushed = false
  useChannels([channelOf('ticker', coin.code)], (pushes) => {
    isPushed = true
    for (const push of pushes.values()) Object.assign(live, afterPush(live, push))
    if (!live.price) return
    Object.assign(live, extremesWith(live.price))
    noteRecord(coin, live.price)
  }, { interval: 1000 })

  // without pushes the newest record tells the price
  watch(() => quoteOf(coin), (quote) => {
    if (!isPushed) Object.assign(live, quote)
    isPushed = false
  })
  return live
}
