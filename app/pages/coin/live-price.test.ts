/*
 * Checks how a single push alters a live price, with each case starting from the same quote.
 */
import { expect, test } from 'vitest'
import { afterPush, type LivePrice } from './live-price'

const before: LivePrice = { price: 100, rate: 1, change: 0.99, move: -1 }

// The rise works out as 125 - 125 / 1.25 = 25, the fall as 80 - 80 / 0.8 = -20.
test.each<[what: string, price: number, rate: number, after: Partial<LivePrice>]>([
  ['a rise', 125, 25, { price: 125, rate: 25, change: 25, move: 1 }],
  ['a fall', 80, -20, { price: 80, change: -20, move: -1 }],
  ['the same price', 100, 0, { change: 0, move: -1 }],
  ['no price', 0, 5, before],
  ['no change', 101, NaN, { price: 101, rate: 1, change: 0.99, move: 1 }],
])('a push with %s', (_, price, rate, after) => {
  // Only the fields named in a case are compared.
  expect(afterPush(before, [0, price, 0, rate])).toMatchObject(after)
})
