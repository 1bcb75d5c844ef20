import { sumBy } from 'es-toolkit'
import { quotesAt } from './coin-quotes'
import { between, wander } from './noise'
import { DAY, lastDays } from './time'
import type { Coin } from './coins'
import type { Exchange } from './exchanges'
import type { ExchangeQuote } from './exchange-quotes'

const spans = { '7day': 7, '7d': 7, '30day': 30, '30d': 30, '1month': 30, '90day': 90, '1year': 365, 'all': 1200 }

/** The days of a range, by any of its codes; none lies before the exchange was founded. */
export const daysOf = (range: keyof typeof spans, { year }: Exchange, now: number) => lastDays(spans[range], now, Date.UTC(year, 0) / 1000)

/** What an amount was at a time, given what it is now. */
export const formerly = (amount: number, seed: number, time: number, now: number) =>
  Math.round(amount * Math.exp(wander(seed, time) - wander(seed, now) - (now - time) / DAY / 2500))

/** What lies in the pools of a decentralised exchange, in US dollars. */
export const poolOf = ({ assets }: ExchangeQuote) => assets

/** The coins that count as an exchange's assets. */
const countedCoins = ['BTC', 'ETH', 'USDT', 'USDC', 'BUSD']

/** The coins in an exchange's wallets, the most valuable first. Together those that count are its assets. */
export function holdingsOf({ assets, seed }: ExchangeQuote, now: number) {
  const weighed = quotesAt(now).filter(({ value }) => value > 0).slice(0, 130)
    .map(coin => ({ coin, weight: coin.value ** 0.8 * between(0.3, 1.7, seed, coin.seed) }))
  const isCounted = ({ symbol }: Coin) => countedCoins.includes(symbol)
  const counted = sumBy(weighed.filter(({ coin }) => isCounted(coin)), ({ weight }) => weight)
  return weighed.map(({ coin, weight }) => ({ coin, isCounted: isCounted(coin), value: assets * weight / counted, seed: seed ^ coin.seed }))
    .sort((one, other) => other.value - one.value)
}
