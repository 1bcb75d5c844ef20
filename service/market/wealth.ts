// What the large exchanges pay for coins that are left with them. Rates are per cent a year.
import { once } from 'es-toolkit'
import { coins, type Coin } from './coins'
import { isDex } from './exchange-facts'
import { exchanges, type Exchange } from './exchanges'
import { between, chance, pick, seedOf, swell } from './noise'
import { anchor, DAY } from './time'

export interface Product {
  coin: Coin
  exchange: Exchange
  seed: number
  /** In days; a current product has none. */
  terms: readonly number[]
  listed: number
}

export const wealthPlatforms = once(() => exchanges().filter(exchange => !isDex(exchange)).slice(0, 6))

export const products = once((): Product[] => coins().slice(0, 24).flatMap(coin => wealthPlatforms().flatMap(exchange => [false, true].flatMap((isFixed) => {
  const seed = seedOf(`${coin.code} ${exchange.code} ${isFixed}`)
  if (chance(seed, 1) > 0.3) return []
  const terms = isFixed ? pick([[30], [7, 14], [30, 60, 90], [180]], seed, 2) : []
  return { coin, exchange, seed, terms, listed: Math.floor(anchor - between(7, 400, seed, 3) * DAY) }
}))))

/** The highest rate on a day: a current product's floats, and a fixed one pays more. */
export function rateAt({ seed, terms }: Product, time: number): number {
  const floating = terms.length ? 1.8 : 1 + 0.25 * swell(seed, Math.floor(time / DAY) / 2)
  return Number((between(0.8, 3, seed, 4) ** 2 * floating).toFixed(4))
}

/** The shortest term pays least, and some current products promise nothing. */
export function ratesAt(product: Product, time: number): [low: number, high: number] {
  const { terms, seed } = product
  const high = rateAt(product, time)
  return [terms.length ? high / Math.sqrt(terms.length) : chance(seed, 5) < 0.15 ? 0 : high, high]
}
