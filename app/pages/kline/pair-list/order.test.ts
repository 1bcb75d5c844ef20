/*
 * Presses column heads in turn through `nextOrder`, then checks how `inOrder` arranges four pairs.
 * Pair b has neither a price nor a change, so it shows where a missing figure ends up.
 */
import { expect, test } from 'vitest'
import { marketPair } from './listed-pair'
import { inOrder, nextOrder, type Order, type SortKey } from './order'

const pairs = [
  { org_tickerid: 'a', price: 9, changerate: 0, changerate_utc: 3 },
  { org_tickerid: 'b' },
  { org_tickerid: 'c', price: 100, changerate: -2, changerate_utc: 4 },
  { org_tickerid: 'd', price: 0.5, changerate: 1, changerate_utc: -1 },
].map(row => marketPair({ symbol: '', market: '', title: '', platform_name: '', ...row }, ' '))

// Another head starts downwards again: price, then change, gives d (1), a (0), c (-2), then b.
test.each<[SortKey[], '24H' | 'UTC0', string]>([
  [['price'], '24H', 'cadb'],
  [['price', 'price'], '24H', 'dacb'],
  [['price', 'price', 'price'], '24H', 'abcd'],
  [['price', 'change'], '24H', 'dacb'],
  [['change', 'change'], '24H', 'cadb'],
  [['change'], 'UTC0', 'cadb'],
])('pressing %j under %s gives %s', (presses, basis, ids) => {
  const order = presses.reduce<Order | undefined>(nextOrder, undefined)
  expect(inOrder(pairs, order, basis).map(pair => pair.id).join('')).toBe(ids)
})
