/*
 * Checks that the largest counted unit takes in those above it: 1 day and 02:03 make 1440 + 123 =
 * 1563 minutes.
 */
import { expect, test } from 'vitest'
import { flipCells } from './flip-cells'

test.each([
  [1, 4, true, '0,1 0,2 0,3 0,4'], [123, 4, true, '1,2,3 0,2 0,3 0,4'], [1, 3, false, '26 03 04'], [1, 2, false, '1563 04'], [1, 1, false, '93784'],
] as const)('%i days and 02:03:04 on the cards of %i units', (days, units, byDigit, cells) => {
  expect(flipCells({ days, hours: 2, minutes: 3, seconds: 4 }, units, byDigit).join(' ')).toBe(cells)
})
