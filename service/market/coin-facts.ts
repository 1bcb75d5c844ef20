import { mean, range, sumBy } from 'es-toolkit'
import { findCoin } from './coins'
import { between, chance } from './noise'
import { contracts, pairsByCoin } from './pairs'
import { percent, priceAt } from './prices'
import { DAY } from './time'
import type { Quote } from './coin-quotes'
import type { Coin } from './coins'

export const spotPairsOf = (coin: Coin) => pairsByCoin()[coin.code] ?? []
export const contractsOf = (coin: Coin) => contracts().filter(pair => pair.coin.code === coin.code)

export const hasOptions = ({ code }: Coin) => ['bitcoin', 'ethereum'].includes(code)
export const hasFunds = (quote: Quote) => quote.swing === 1 && quote.rank <= 12
export const hasVotes = (quote: Quote) => quote.rank <= 100
/** Nobody has counted the holders of some small coins that have a chain of their own. */
export const hasHolders = (quote: Quote) => quote.isToken || quote.rank <= 60 || chance(quote.seed, 200) < 0.6
export const isActive = (quote: Quote) => quote.rank <= 150 || chance(quote.seed, 201) < 0.85

/** The most coins there can be: -1 for no limit, 0 where nobody knows. */
export function mostSupply(coin: Coin): number {
  if (coin.code === 'bitcoin') return 21e6
  if (coin.code === 'ethereum' || coin.swing < 1 || chance(coin.seed, 202) < 0.15) return -1
  return coin.standing === 'unrecorded' ? 0 : Number((coin.totalSupply * between(1.1, 1.5, coin.seed, 203)).toPrecision(2))
}

/** How much of the most there can be is in circulation, in per cent: all where there is no limit, 0 where nobody knows. */
export function circulationOf(quote: Quote): number {
  const most = mostSupply(quote)
  return most > 0 ? percent(quote.supply / most) : -100 * most
}

/** How alike the closing prices of a week are to bitcoin's, from -1 to 1. */
export function likenessToBitcoin(coin: Coin, now: number): number {
  const deviations = (one: Coin) => {
    const prices = range(7).map(back => priceAt(one, now - back * DAY))
    return prices.map(price => price - mean(prices))
  }
  const product = (one: number[], other: number[]) => sumBy(range(7), day => (one[day] ?? 0) * (other[day] ?? 0))
  const [own, bitcoin] = [deviations(coin), deviations(findCoin('bitcoin') ?? coin)]
  return Number((product(own, bitcoin) / Math.sqrt(product(own, own) * product(bitcoin, bitcoin))).toFixed(2)) || 0
}
