/*
 * Checks what both converter fields read after one is typed in: the typed text must come back
 * untouched while the other is worked out from the price.
 */
import { expect, test } from 'vitest'
import { fieldsOf } from './conversion'

test.each([
  ['coin', '3', 1.1, '3', '3.3'],
  ['coin', '2.', 350000, '2.', '700000'],
  ['coin', '0.0', 7, '0.0', '0'],
  ['coin', '1', 1.23456e-13, '1', '0.0000000000001235'],
  ['fiat', '0.01', 400000, '0.000000025', '0.01'],
  ['fiat', '1', 3, '0.33333333333', '1'],
  ['coin', '1', NaN, '1', '--'],
  ['fiat', '5', 0, '--', '5'],
  ['coin', '1,5', 7, '1,5', ''],
  ['coin', '1,500', 7, '1,500', '10500'],
  ['fiat', '.', 7, '', '.'],
  ['fiat', '', 7, '', ''],
] as const)('%s "%s" at a price of %d reads "%s" and "%s"', (field, text, price, coin, fiat) => {
  expect(fieldsOf({ field, text }, price)).toEqual({ coin, fiat })
})

// At 1.5e-10, toFixed(8) would give only zeros, so fullText takes over with 13 places, 3 -
// floor(-9.82), and drops the idle zeros.
test.each([
  [350000, '350000.00000000'],
  [1.5e-10, '0.00000000015'],
  [NaN, '--'],
  [Infinity, '--'],
])('with 8 decimals a coin at %d is worth "%s"', (price, fiat) => {
  expect(fieldsOf({ field: 'coin', text: '1' }, price, 8).fiat).toBe(fiat)
})
