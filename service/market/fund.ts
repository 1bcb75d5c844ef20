// The trusts of a fund manager: each has bought its coin day by day.
import { memoize, range } from 'es-toolkit'
import { coins } from './coins'
import { between, swell } from './noise'
import { neat, priceAt } from './prices'
import { anchor, DAY, midnight } from './time'
import type { Coin } from './coins'

/** The trust that the client doesn't list. */
export const UNLISTED = 'UNI'

/** In no order. */
const trustSymbols = ['ETH', 'BTC', 'BCH', 'ETC', 'LTC', 'XRP', UNLISTED, 'ZEC', 'ZEN', 'XLM', 'BAT', 'LINK', 'MANA', 'FIL', 'LPT', 'SOL'] as const

export const trustCoins = () => trustSymbols.flatMap(symbol => coins().find(coin => coin.symbol === symbol) ?? [])

export const FOUNDED = Date.UTC(2013, 8, 25) / 1000
const XRP_ENDED = Date.UTC(2021, 0, 14) / 1000
const KEPT = 1100 * DAY

const endOf = (coin: Coin) => coin.symbol === 'XRP' ? XRP_ENDED : Infinity
const startOf = (coin: Coin) => midnight(Math.max(coin.since, Math.min(anchor, endOf(coin)) - KEPT), 8)

/** Coins that a trust holds at a time. */
export function heldAt(coin: Coin, time: number): number {
  if (time > endOf(coin)) return 0
  const day = midnight(time, 8)
  const age = Math.max(0, day - startOf(coin)) / KEPT
  return neat(coin.supply * between(0.01, 0.03, coin.seed, 500) * (0.2 + 0.8 * Math.sqrt(age) + 0.02 * swell(coin.seed, day / DAY / 40)))
}

const daysUpTo = memoize((today: number) => memoize((coin: Coin) => {
  let cost = 0
  return range(startOf(coin), Math.min(today, endOf(coin)) + 1, DAY).map((time, place) => {
    const price = priceAt(coin, time)
    const held = heldAt(coin, time)
    const added = neat(place ? held - heldAt(coin, time - DAY) : held)
    cost += Math.max(added, 0) * price
    return { time, price, held, added, cost: Math.round(cost) }
  })
}))

/** A trust's days, newest first. Today's has the price of this moment. */
export function trustDays(coin: Coin, now: number) {
  const today = midnight(now, 8)
  return daysUpTo(today)(coin).map(day => day.time === today ? { ...day, price: priceAt(coin, now) } : day).reverse()
}

/** Coins behind one share. */
export const perShare = (coin: Coin) => Number((between(20, 70, coin.seed, 502) / coin.basePrice).toPrecision(5))

/** The two prices of a share. */
export function sharePrices(coin: Coin, time: number) {
  const own = priceAt(coin, time) * perShare(coin)
  const premium = 0.04 + 0.16 * swell(coin.seed + 1, time / DAY / 90) + 0.02 * swell(coin.seed + 2, time / DAY / 2)
  return { grayscale: Number(own.toFixed(2)), market: Number((own * (1 + premium)).toFixed(2)) }
}
