import { uniq } from 'es-toolkit'
import type { List } from '@/core/api/envelope'

export const MOST_COINS = 4

/** The codes of a list that is kept as text, each once; a longer list keeps its first ones. */
export const codesOf = (list: string) => uniq(list.split(',').map(code => code.trim()).filter(Boolean)).slice(0, MOST_COINS)

/** Lets a reply remember the coins that it was asked for: the columns may have changed since. */
export const askedFor = <Reply extends object>(codes: readonly string[]) => (reply?: Reply) => reply && { ...reply, codes }

/** The items of a reply don't name their coins or exchanges, only their order does. With one too few, nobody knows whose they are. */
export function byCode<Item, Shown>(codes: readonly string[], items: List<Item>, read: (item: Item) => Shown): Map<string, Shown> {
  return new Map(items?.length === codes.length ? items.map((item, place) => [codes[place] ?? '', read(item)]) : [])
}
