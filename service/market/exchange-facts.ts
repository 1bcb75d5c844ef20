import { once } from 'es-toolkit'
import { exchanges } from './exchanges'
import { between, chance } from './noise'
import { contracts, funds, pairsByExchange } from './pairs'
import type { Exchange } from './exchanges'

export const spotPairsAt = ({ code }: Exchange) => pairsByExchange()[code] ?? []
export const contractsAt = (exchange: Exchange) => contracts().filter(pair => pair.exchange.code === exchange.code)
export const fundsAt = (exchange: Exchange) => funds().filter(pair => pair.exchange.code === exchange.code)
/** The pairs that its figures count: its spot pairs, or where it has none its contracts. */
export const countedPairsAt = (exchange: Exchange) => pairsByExchange()[exchange.code] ?? contractsAt(exchange)

export const optionHouses = ['okex', 'binance', 'huobipro']

/** Exchanges by grade; those that users complain of, those that have stopped and those outside the ranking follow. */
export const graded = once(() => {
  const standings = ['sound', 'risky', 'stopped', 'unranked']
  return exchanges().toSorted((one, other) => standings.indexOf(one.standing) - standings.indexOf(other.standing) || other.grade - one.grade)
})

export const rankOf = (exchange: Exchange) => exchange.standing === 'unranked' ? 1000000 : graded().findIndex(({ code }) => code === exchange.code) + 1
export const riskOf = ({ standing }: Exchange) => ({ sound: 0, unranked: 0, risky: 4, stopped: 16 })[standing]

export const isDex = ({ weight, seed }: Exchange) => weight < 20 && chance(seed, 70) < 0.14
export const discloses = (exchange: Exchange) => exchange.weight > 20
/** What it keeps against losses, in US dollars; most keep nothing. */
export const reserveOf = ({ weight, seed }: Exchange) => weight > 30 ? Math.round(weight * between(4e6, 9e6, seed, 71)) : 0

/** The kinds of trading that it offers. */
export function labelsOf(exchange: Exchange): string[] {
  const offers = (odds: number, place: number) => !isDex(exchange) && (exchange.weight > 40 || chance(exchange.seed, place) < odds)
  const labels = {
    spot: spotPairsAt(exchange).length > 0, futures: contractsAt(exchange).length > 0, option: optionHouses.includes(exchange.code),
    otc: offers(0.2, 72), fiat: offers(0.3, 73), mining: offers(0.1, 74), dex: isDex(exchange), settlement_mode_reserve_pool: isDex(exchange),
  }
  return Object.entries(labels).filter(([, has]) => has).map(([label]) => label)
}
