// What the projects behind the coins tell of themselves: their people, their records, their nets.
import { range, sum } from 'es-toolkit'
import { mostSupply } from './coin-facts'
import { between, chance } from './noise'
import { suits } from './story'
import { anchor, DAY } from './time'
import type { Coin } from './coins'

/** Whether a project tells of something: the examined ones tell more. */
export const tells = (coin: Coin, what: number, share: number) => chance(coin.seed, what) < (coin.standing === 'ranked' ? share : share / 4)

/** The places of a list that so many projects have, with up to `most` entries. */
export const entries = (coin: Coin, what: number, share: number, most: number) =>
  tells(coin, what, share) ? range(Math.ceil(between(0, most, coin.seed, what + 1))) : []

/** Up to `most` moments of a coin's life, the latest first. */
export function moments(coin: Coin, what: number, share: number, most: number): number[] {
  const places = coin.since < anchor - 30 * DAY ? entries(coin, what, share, most) : []
  return places.map(place => Math.floor(anchor - (anchor - coin.since) * (place + chance(coin.seed + place, what)) / places.length))
}

export const mainNets = ['ETH', 'BSC', 'HECO'] as const

/** The nets that a token lives on; nobody knows an explorer for the last one. */
export const netsOf = (coin: Coin) =>
  coin.isToken ? [...mainNets, 'SOL'].filter((_, place) => !place || coin.code === 'tether' || chance(coin.seed, 300 + place) < 0.3) : []

export const contractAddress = (coin: Coin, place: number) =>
  `0x${range(40).map(digit => Math.floor(16 * chance(coin.seed + place, 1000 + digit)).toString(16)).join('')}`

const holders = ['社区激励', '创始团队', '基金会', '私募投资人', '公开发售', '生态建设', '流动性储备', '顾问', '空投', '市场推广', '安全基金', '合作伙伴']

/** Who was given how many per cent of all coins. */
export function allotmentOf(coin: Coin) {
  if (!suits(coin, 'project') || !tells(coin, 310, 0.8)) return []
  const weights = range(Math.floor(between(3, 13, coin.seed, 311))).map(place => between(1, 9, coin.seed, 1100 + place))
  const shares = weights.slice(1).map(weight => Math.round(1000 * weight / sum(weights)) / 10)
  const all = Math.max(mostSupply(coin), coin.totalSupply)
  return [Number((100 - sum(shares)).toFixed(1)), ...shares].map((value, place) => ({ name: holders[place], value, number: Math.round(all * value / 100) }))
}

const givenNames = ['Alden', 'Brisa', 'Corin', 'Dara', 'Emeric', 'Fenna', 'Galen', 'Hana', 'Ivo', 'Maximiliana'] as const
const familyNames = ['Ashgrove', 'Brennick', 'Calloway', 'Dunmore', 'Elwes', 'Farrant', 'Greaves', 'Holloway'] as const

/** Within a project, each place has another name. */
export function personOf({ seed }: Coin, place: number): string {
  const inTurn = (names: readonly string[]) => names.at((seed + place) % names.length)
  return `${inTurn(givenNames)} ${inTurn(familyNames)}`
}
