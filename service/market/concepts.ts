import { once } from 'es-toolkit'
import { coins, findCoin } from './coins'
import { conceptTable } from './concept-table'
import { chance, seedOf } from './noise'
import { change, percent, quotesAt } from './prices'
import type { Coin } from './coins'
import type { Quote } from './prices'

export interface Concept {
  id: string
  name: string
  meaning: string
  /** Sub-types by name, each with the codes of its coins; few sectors have any. */
  kinds: { id: string, name: string, codes: Set<string> }[]
  codes: Set<string>
}

const split = (codes: string) => codes.split(' ').filter(code => findCoin(code))

function joinsByChance(coin: Coin, place: number): boolean {
  if (coin.swing < 1 || coin.standing === 'unrecorded') return false
  const first = Math.floor(chance(coin.seed, 20) * conceptTable.length)
  return place === first || (coin.standing === 'ranked' && place === (first + 7) % conceptTable.length)
}

export const concepts = once((): Concept[] => conceptTable.map(([id, name, leaders, meaning, kinds = {}], place) => ({
  id,
  name,
  meaning,
  kinds: Object.entries(kinds).map(([kind, codes], at) => ({ id: String(at + 1), name: kind, codes: new Set(split(codes)) })),
  codes: new Set([
    ...split([leaders, ...Object.values(kinds)].join(' ')),
    ...coins().filter(coin => name === '矿币' ? coin.isMineable : name === '分叉币' ? coin.isForked : joinsByChance(coin, place)).map(coin => coin.code),
  ]),
})))

export interface ConceptQuote extends Concept {
  /** Its coins, largest market value first. */
  coins: Quote[]
  /** Average changes of its coins, in percent. */
  change: number
  weekChange: number
  risen: number
  fallen: number
  best: Quote
  worst: Quote
  value: number
  volume: number
}

const sum = (list: Quote[], figure: (quote: Quote) => number) => list.reduce((total, quote) => total + figure(quote), 0)

function conceptQuote(concept: Concept, quotes: Quote[]): ConceptQuote[] {
  const members = quotes.filter(quote => concept.codes.has(quote.code))
  const [first] = members
  if (!first) return []
  return [{
    ...concept,
    coins: members,
    change: percent(sum(members, quote => quote.change) / members.length / 100),
    weekChange: percent(sum(members, quote => change(quote.week[0] ?? quote.price, quote.price)) / members.length / 100),
    risen: members.filter(quote => quote.change > 0).length,
    fallen: members.filter(quote => quote.change < 0).length,
    best: members.reduce((best, quote) => quote.change > best.change ? quote : best, first),
    worst: members.reduce((worst, quote) => quote.change < worst.change ? quote : worst, first),
    value: sum(members, quote => quote.value),
    volume: sum(members, quote => quote.volume),
  }]
}

/** All sectors as they stand at a time, the one that rose most first. */
export function conceptsAt(time: number): ConceptQuote[] {
  const quotes = quotesAt(time)
  return concepts().flatMap(concept => conceptQuote(concept, quotes)).sort((one, other) => other.change - one.change)
}

/** What the service files under no sector. */
export function othersAt(time: number): ConceptQuote[] {
  const quotes = quotesAt(time)
  const codes = new Set(quotes.map(quote => quote.code).filter(code => !concepts().some(concept => concept.codes.has(code))))
  return conceptQuote({ id: '其它', name: '其它', meaning: '', kinds: [], codes }, quotes)
}

/** How much a sector is searched for: the same order all day. */
export function heat(concept: Concept): number {
  return seedOf(concept.name) >>> 0
}
