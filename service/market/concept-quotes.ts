import { concepts } from './concepts'
import { change, moves, percent, quotesAt } from './prices'
import type { Concept } from './concepts'
import type { Quote } from './prices'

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
    ...moves(members),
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
