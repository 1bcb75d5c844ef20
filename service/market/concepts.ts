import { once } from 'es-toolkit'
import { coins, findCoin } from './coins'
import { conceptTable } from './concept-table'
import { chance, seedOf } from './noise'
import type { Coin } from './coins'
import type { ConceptRow } from './concept-table'

export interface Concept {
  id: string
  name: string
  meaning: string
  /** Sub-types by name, each with the codes of its coins; few sectors have any. */
  kinds: { id: string, name: string, codes: Set<string> }[]
  codes: Set<string>
}

const split = (codes: string) => codes.split(' ').filter(code => findCoin(code))

const namedIn = ([, , leaders, , kinds = {}]: ConceptRow) => split([leaders, ...Object.values(kinds)].join(' '))
const named = once(() => new Set(conceptTable.flatMap(namedIn)))

/** Sectors whose coins are a matter of fact, as what they are pegged to or which funds hold them: no other coin gets there by chance. */
const factual = ['稳定币', '黄金锚定', '灰度概念']

/** Whether a coin joins the sector at a place in the table, though that doesn't name it. */
function joins(coin: Coin, name: string, place: number): boolean {
  if (name === '矿币') return coin.isMineable
  if (name === '分叉币') return coin.isForked
  if (named().has(coin.code) || coin.swing < 1 || coin.standing === 'unrecorded' || factual.includes(name)) return false
  const first = Math.floor(chance(coin.seed, 20) * conceptTable.length)
  return place === first || (coin.standing === 'ranked' && place === (first + 7) % conceptTable.length)
}

function conceptOf(row: ConceptRow, place: number): Concept {
  const [id, name, , meaning, kinds = {}] = row
  return {
    id,
    name,
    meaning,
    kinds: Object.entries(kinds).map(([kind, codes], at) => ({ id: String(at + 1), name: kind, codes: new Set(split(codes)) })),
    codes: new Set([...namedIn(row), ...coins().filter(coin => joins(coin, name, place)).map(coin => coin.code)]),
  }
}

export const concepts = once(() => conceptTable.map(conceptOf))

const smallestFirst = once(() => concepts().toSorted((one, other) => one.codes.size - other.codes.size))

/** The one sector that stands for a coin: the smallest of its sectors says most about it. */
export function mainConcept(code: string): Concept | undefined {
  return smallestFirst().find(concept => concept.codes.has(code))
}

/** How much a sector is searched for: the same order all day. */
export function heat(concept: Concept): number {
  return seedOf(concept.name) >>> 0
}
