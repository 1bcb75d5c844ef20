/*
 * Checks that byCode pairs codes with items by position, and that it gives no pairs when their
 * counts differ.
 */
import { expect, test } from 'vitest'
import { byCode } from './codes'

test.each([
  ['each has its place', [1, 2, 3], { a: 1, b: 2, c: 3 }],
  ['a list that is too short belongs to nobody', [1, 3], {}],
  ['no list', null, {}],
])('figures never stand under another coin: %s', (_what, items, shown) => {
  expect(Object.fromEntries(byCode(['a', 'b', 'c'], items, item => item))).toEqual(shown)
})
