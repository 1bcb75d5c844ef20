import { expect, test } from 'vitest'
import { byCode } from './codes'

test.each([
  ['a hole costs its own coin alone', [1, null, 3], { a: 1, c: 3 }],
  ['a list that is too short belongs to nobody', [1, 3], {}],
  ['no list', null, {}],
])('figures never stand under another coin: %s', (_what, items, shown) => {
  expect(Object.fromEntries(byCode(['a', 'b', 'c'], items, item => item))).toEqual(shown)
})
