import { maxBy, meanBy, minBy, sumBy } from 'es-toolkit'
import { moves, quotesAt } from './coin-quotes'
import { concepts, mainConcept } from './concepts'
import { change, percent } from './prices'
import type { Quote } from './coin-quotes'
import type { Concept } from './concepts'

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

/** A sector as its coins stand; none of it without any. */
function conceptQuote(concept: Concept, quotes: Quote[]): ConceptQuote[] {
  const members = quotes.filter(quote => concept.codes.has(quote.code))
  const best = maxBy(members, quote => quote.change)
  const worst = minBy(members, quote => quote.change)
  if (!best || !worst) return []
  return [{
    ...concept,
    ...moves(members),
    coins: members,
    change: percent(meanBy(members, quote => quote.change) / 100),
    weekChange: percent(meanBy(members, quote => change(quote.week[0] ?? quote.price, quote.price)) / 100),
    best,
    worst,
    value: sumBy(members, quote => quote.value),
    volume: sumBy(members, quote => quote.volume),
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
  const codes = new Set(quotes.map(quote => quote.code).filter(code => !mainConcept(code)))
  return conceptQuote({ id: '其它', name: '其它', meaning: '', kinds: [], codes }, quotes)
}
