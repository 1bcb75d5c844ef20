import { between, chance } from './noise'
import { change, neat } from './prices'
import { DAY, HOUR, midnight } from './time'
import type { Quote } from './coin-quotes'
import type { Coin } from './coins'

/** Counts of something that grows day by day, as it stood at a time; large coins have more of everything. */
function grown(coin: Coin, what: number, most: number, time: number): number {
  const years = Math.max(0, time - coin.since) / (365 * DAY)
  const size = most * (coin.basePrice * coin.supply / 1e12) ** 0.35 * between(0.3, 1.5, coin.seed, what)
  return Math.round(size * (0.2 + years * between(0.05, 0.2, coin.seed, what + 2)))
}

export const networks = { reddit: 1, twitter: 2, facebook: 3 }

/** How many follow a project on a network, and how many more than a week ago. */
export function followers(coin: Coin, network: number, time: number): { all: number, week: number } {
  const all = (moment: number) => grown(coin, 100 + 10 * network, 9e6 / network, moment)
  return { all: all(time), week: all(time) - all(time - 7 * DAY) }
}

/** What happens in a project's repository. */
export function repository(coin: Coin, time: number) {
  const commits = (moment: number) => grown(coin, 150, 60000, moment)
  return {
    people: grown(coin, 160, 2400, time), commits: commits(time), month: commits(time) - commits(time - 30 * DAY),
    latest: Math.floor(time / HOUR) * HOUR - Math.floor(HOUR * 200 * chance(coin.seed, 170) ** 2),
  }
}

/** Addresses that hold a coin, and what the large ones have of it. */
export function holdersAt(coin: Coin, time: number) {
  const count = (moment: number) => Math.round(coin.supply ** 0.4 * coin.basePrice ** 0.25 * 300 * between(0.3, 3, coin.seed, 180)
    * (1 + 0.4 * Math.sin(moment / (DAY * between(40, 90, coin.seed, 181)) + coin.seed)))
  const held = (moment: number) => 50 + 30 * Math.sin(moment / (DAY * between(60, 120, coin.seed, 182)) + coin.seed)
  const over = (figure: (moment: number) => number, days: number) => change(figure(time - days * DAY), figure(time))
  return {
    addresses: count(time), addressChanges: [1, 7, 30].map(days => over(count, days)),
    concentration: Math.round(100 * held(time)) / 100, heldChanges: [1, 7, 30].map(days => over(held, days)),
  }
}

/** The first public sale of a coin; many never had one. */
export function crowdSale(quote: Quote): { price: number, raised: number, begins: number, ends: number, gain: number } | undefined {
  if (!quote.isToken || quote.swing < 1 || chance(quote.seed, 190) < 0.3) return undefined
  const price = neat(quote.basePrice / Math.exp(between(-1.4, 5, quote.seed, 191)))
  const begins = midnight(quote.since, 8) - Math.round(between(20, 90, quote.seed, 192)) * DAY
  return {
    price, begins, ends: begins + Math.round(between(3, 30, quote.seed, 193)) * DAY,
    raised: Math.round(price * quote.totalSupply * between(0.1, 0.5, quote.seed, 194)), gain: change(price, quote.price),
  }
}
