import { rowsOf, type List } from '@/core/api/envelope'
import type { OuterDiskRow } from '@/core/api/whole-market'
import { readJson, writeJson } from '@/core/storage'
import type { OutsidePush } from '@/core/use-channels'

export interface OutsideQuote extends OuterDiskRow {
  /** Direction of the price's last move: 1 up, -1 down. */
  move?: number
}

const KEY = 'outerDiskList'
const isList = (value: unknown): value is List<OuterDiskRow> => Array.isArray(value)

/** The list as it last came: it stands in until the new one is there. */
export const keptQuotes = (): OutsideQuote[] => rowsOf(readJson(KEY, isList))

export function keepQuotes(list: List<OuterDiskRow>): OutsideQuote[] {
  writeJson(KEY, list)
  return isList(list) ? rowsOf(list) : []
}

/** A push counts only with a price, and a new one. */
export function withPush(quote: OutsideQuote, push?: OutsidePush): OutsideQuote {
  if (!push) return quote
  const [, price, changevolume, changerate, , , amount, high, low] = push
  if (!price || price === quote.price) return quote
  return { ...quote, price, changevolume, changerate, amount, high, low, move: quote.price < price ? 1 : -1 }
}
