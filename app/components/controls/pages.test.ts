/*
 * Checks which numbers a pager shows, and that an address pattern gives both its first page and
 * the page number back.
 */
import { expect, test } from 'vitest'
import { firstPageOf, pageNumbers, pageOf } from './pages'

test.each([
  [3, 5, '1 2 3 4 5'],
  [4, 6, '1 2 3 4 5 … 6'],
  [5, 6, '1 … 2 3 4 5 6'],
  [4, 7, '1 2 3 4 5 … 7'],
  [5, 7, '1 … 3 4 5 6 7'],
  [7, 10, '1 … 6 7 8 … 10'],
  [8, 10, '1 … 6 7 8 9 10'],
])('page %i of %i: %s', (page, total, shown) => {
  // The 0 of a gap is falsy and prints as "…": page 4 of 7 gives 1 to 5, 0, 7.
  expect(pageNumbers(page, total).map(number => number || '…').join(' ')).toBe(shown)
})

test.each([
  ['/list_#.html', '/'],
  ['/currencies/list_#.html', '/currencies/'],
  ['/hot/ieonewscoin.html/list_#.html', '/hot/ieonewscoin.html'],
  ['/coinmarket/bitcoin/list_#.html?feature=1', '/coinmarket/bitcoin/?feature=1'],
  ['/futures/?page=#', '/futures/'],
  ['/exchange/?type=spot&page=#', '/exchange/?type=spot'],
  ['/exchange/?page=#&type=spot', '/exchange/?type=spot'],
])('the pages %s begin at %s', (pattern, first) => {
  expect(firstPageOf(pattern)).toBe(first)
  // The first page's address has no number, so it reads as 1.
  expect([pattern.replace('#', '12'), first].map(pageOf)).toEqual([12, 1])
})
