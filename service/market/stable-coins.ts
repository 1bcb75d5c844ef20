import { createHash } from 'node:crypto'
import { range, sumBy } from 'es-toolkit'
import { findCoin, type Coin } from './coins'
import { tetherInYuan, yuanPerDollar } from './currencies'
import { between, seedOf, swell } from './noise'
import { change, priceAt } from './prices'
import { anchor, DAY, HOUR, midnight } from './time'

export const peggedCoins = () => ['tether', 'usd-coin', 'dai', 'true-usd', 'pax', 'huobi-usd', 'gemini-dollar'].flatMap(code => findCoin(code) ?? [])

export function tether(): Coin {
  const coin = findCoin('tether')
  if (!coin) throw new Error('The market has no tether')
  return coin
}

/** The chains that carry a coin, each with its part of the supply. */
export const networksOf = ({ code }: Coin) => Object.entries(code === 'tether' ? { TRC20: 0.5137, ERC20: 0.4541, Solana: 0.0243, Omni: 0.0079 } : { ERC20: 1 })

const spans = { '24h': [24, HOUR], '7day': [42, 4 * HOUR], '30day': [30, DAY], '1year': [365, DAY] } as const
export type Period = keyof typeof spans

/** The steps of a period, oldest first; the last one is still running. */
export function stepsOf(period: Period, now: number) {
  const [count, step] = spans[period]
  return { step, times: range(count).map(at => (Math.floor(now / step) - count + 1 + at) * step) }
}

/** It changes once a day, and is that of the coin's page today. */
export function supplyAt({ supply, seed }: Coin, time: number): number {
  const age = Math.max(0, anchor - midnight(time, 0)) / DAY
  const drift = (days: number) => 0.004 * swell(seed + 1, days / 2.7) + 0.03 * swell(seed + 2, days / 45)
  return Math.round(supply * 0.93 ** (age / 365) * (1 + drift(age) - drift(0)))
}

export const supplyChange = (coin: Coin, time: number, days: number) => supplyAt(coin, time) - supplyAt(coin, time - days * DAY)

/** What was made and destroyed on each chain on a day: together, that day's change of the supply. */
export function issuesOn(coin: Coin, day: number) {
  const net = supplyChange(coin, day, 1)
  const swapped = coin.supply * between(0.0001, 0.0006, coin.seed, day / DAY)
  return networksOf(coin).map(([network, part]) => ({
    network, added: Math.round(part * (swapped + Math.max(net, 0))), burned: Math.round(part * (swapped + Math.max(-net, 0))),
  }))
}

/** The same as single transactions of the last 30 days, newest first. */
export const issueRecords = (coins: Coin[], now: number) => coins.flatMap(coin => stepsOf('30day', now).times.flatMap(day =>
  issuesOn(coin, day).flatMap(({ network, added, burned }) => [added, burned].map((amount, kind) => {
    const digest = createHash('sha256').update([coin.code, day, network, kind].join()).digest('hex')
    const time = day + Math.floor(between(0, 12 * HOUR, seedOf(digest), 0))
    return { symbol: coin.symbol, network, isBurn: kind === 1, amount, time, hash: network === 'ERC20' ? `0x${digest}` : digest }
  })))).filter(({ time }) => time <= now).sort((one, other) => other.time - one.time)

/** A figure that sways about, and is `today` now. */
const swaying = (today: number, height: number, seed: number, time: number, now: number) =>
  Number((today * (1 + height * sumBy([2 * HOUR, DAY, 6 * DAY], wave => (wave / DAY) ** 0.4 * (swell(seed, time / wave) - swell(seed, now / wave))))).toFixed(4))

export const dollarIndexAt = (time: number, now: number) => swaying(104.46, 0.003, 71, time, now)

/** A coin's price in yuan between people, the dollar's, and how far the one is above the other. */
export function otcAt(coin: Coin, time: number, now: number) {
  const rate = swaying(yuanPerDollar, 0.0008, 72, time, now)
  const price = swaying(tetherInYuan * priceAt(coin, now) / priceAt(tether(), now), 0.003, coin.seed, time, now)
  return { price, rate, premium: change(rate, price) }
}

/** How many transfers a coin saw in a step. */
export const transfersIn = (coin: Coin, time: number, step: number) =>
  Math.round((coin.supply / 1e6) ** 0.8 * 4 * step / HOUR * (1 + 0.3 * swell(coin.seed + 3, time / step / 3)))
