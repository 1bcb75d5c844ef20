// What stands open in futures contracts, and what is closed by force.
import { sumBy } from 'es-toolkit'
import { contractsAt, graded } from './exchange-facts'
import { between, seedOf, swell } from './noise'
import { pairVolumeAt } from './pairs'
import { DAY, HOUR } from './time'
import type { Pair } from './pairs'

/** The coins that the statistics name; all others are counted together. */
export const namedSymbols = ['BTC', 'ETH', 'EOS', 'LTC', 'BCH']

export const futuresHouses = () => graded().filter(exchange => contractsAt(exchange).length)

export const turnover = (pairs: Pair[], time: number) => sumBy(pairs, pair => pairVolumeAt(pair, time))

export const openInterest = (pairs: Pair[], time: number) =>
  sumBy(pairs, pair => Math.round(pairVolumeAt(pair, time) * between(0.3, 1.2, seedOf(pair.id), 2)))

/** The positions that were closed by force in the hours before a time. */
export function liquidated(pairs: Pair[], time: number, hours = 24) {
  const each = pairs.map((pair) => {
    const amount = Math.round(pairVolumeAt(pair, time) * 0.004 * hours / 24 * (1 + 0.5 * swell(pair.coin.seed, time / DAY)))
    const lean = 0.3 * swell(23, time / (hours * HOUR)) + 0.15 * swell(pair.coin.seed ^ pair.exchange.seed, time / (hours * HOUR))
    return { amount, long: Math.round(amount * (0.5 + lean)), orders: Math.ceil(amount / between(3000, 9000, seedOf(pair.id), 1)) }
  })
  const [amount, long] = [sumBy(each, ({ amount }) => amount), sumBy(each, ({ long }) => long)]
  return { amount, long, short: amount - long, orders: sumBy(each, ({ orders }) => orders) }
}
