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
  /** Users complain of a risky one; a stopped one has no pairs. */
  standing: 'sound' | 'risky' | 'stopped' | 'unranked'
}

function inventedRows(): ExchangeRow[] {
  return exchangeEndings.flatMap(([ending, endingZh], turn) => exchangeOpenings.map(([opening, openingZh], place): ExchangeRow => {
    const seed = seedOf(opening + ending)
    const weight = 34 / (1 + turn * exchangeOpenings.length + place) ** 0.9
    return [(opening + ending).toLowerCase(), opening + ending, endingZh && openingZh + endingZh, weight, pick(countries, seed, 1), 2013 + Math.floor(between(0, 11, seed, 2))]
  }))
}

const COUNT = 120

/** The smallest are in trouble, four in each way. */
const standingAt = (place: number) => (['unranked', 'stopped', 'risky'] as const)[Math.floor((COUNT - 1 - place) / 4)] ?? 'sound'

export const exchanges = once((): Exchange[] => [...knownExchanges, ...inventedRows()].slice(0, COUNT).map(([code, name, nameZh, weight, country, year], place) => {
  const seed = seedOf(`exchange ${code}`)
  const size = Math.min(1, weight / 30)
  return {
    code, name, nameZh, weight, country, year, seed, standing: standingAt(place),
    logo: `${code}.svg`,
    grade: Math.round(10 * between(2 + 5 * size, 5 + 5 * size, seed, 3)) / 10,
    popularity: Math.round(between(1 + 5 * size, 4 + 6 * size, seed, 4)),
  }
}))

export function findExchange(code: string): Exchange | undefined {
  return exchanges().find(exchange => exchange.code === code)
}
