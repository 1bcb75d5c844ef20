import { once } from 'es-toolkit'
import { countries, exchangeEndings, exchangeOpenings, knownExchanges } from './exchange-table'
import { between, pick, seedOf } from './noise'
import type { ExchangeRow } from './exchange-table'

export interface Exchange {
  code: string
  name: string
  /** Chinese name; some have none. */
  nameZh: string
  /** File of its logo under `logo/2/`. */
  logo: string
  seed: number
  /** Its share of the trading of a coin that is listed everywhere, against that of others. */
  weight: number
  country: string
  year: number
  /** Marks from 0 to 10: the service's own grade, and how popular it is. */
  grade: number
  popularity: number
}

function inventedRows(): ExchangeRow[] {
  return exchangeEndings.flatMap(([ending, endingZh], turn) => exchangeOpenings.map(([opening, openingZh], place): ExchangeRow => {
    const seed = seedOf(opening + ending)
    const weight = 34 / (1 + turn * exchangeOpenings.length + place) ** 0.9
    return [(opening + ending).toLowerCase(), opening + ending, endingZh && openingZh + endingZh, weight, pick(countries, seed, 1), 2013 + Math.floor(between(0, 11, seed, 2))]
  }))
}

const COUNT = 120

export const exchanges = once((): Exchange[] => [...knownExchanges, ...inventedRows()].slice(0, COUNT).map(([code, name, nameZh, weight, country, year]) => {
  const seed = seedOf(`exchange ${code}`)
  const standing = Math.min(1, weight / 30)
  return {
    code, name, nameZh, weight, country, year, seed,
    logo: `${code}.svg`,
    grade: Math.round(10 * between(2 + 5 * standing, 5 + 5 * standing, seed, 3)) / 10,
    popularity: Math.round(between(1 + 5 * standing, 4 + 6 * standing, seed, 4)),
  }
}))

export function findExchange(code: string): Exchange | undefined {
  return exchanges().find(exchange => exchange.code === code)
}
