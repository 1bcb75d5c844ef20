/*
 * Checks which of eleven points a sketch keeps as the share in sight shrinks.
 */
import { range } from 'es-toolkit'
import { expect, test } from 'vitest'
import { thinned } from './sketch'

test.each([
  ['all in sight', 1, [0, 4, 8, 10]],
  ['half in sight', 0.5, [0, 2, 4, 6, 8, 10]],
  ['few enough in sight', 0.2, range(11)],
])('a sketch keeps both ends, and more points the closer the zoom: %s', (_, share, kept) => {
  // Room for 3: a share of 1 gives step ceil(11 / 3) = 4, and 10 stays as the end.
  expect(thinned(range(11), share, 3)).toEqual(kept)
})
