/*
 * Pins the exact texts and paths that amounts, changes and sparklines come out as. The amount
 * cases share one table of fixed rates, so every expected figure can be worked out by hand.
 * Changes and lines need no rates and are checked straight from their input.
 */
import { expect, test } from 'vitest'
import { amountText, indexText, type Amount } from './amount'
import { changeText, type Change, type ChangeBasis } from './change'
import { sparklinePath } from './sparkline'
import { initialUnits, unitsFor, withRates } from './units'

/**
 * Rates count units per US dollar: 36 yuan / 7.2 is $5. No euro rate is given, so converting to or
 * from it yields "--".
 */
const units = withRates(initialUnits, [{ cny: 7.2, btc: 0.00004, eth: 0.0005, jpy: 150, idr: 0.1 }])

// 1.234e-9 dollars × 0.00004 is 4.936e-14, which has 13 zeros after the point, hence 0.0₁₃4936.
test.each<[amount: Amount, text: string, live: string]>([
  [{ num: 123456, unit: 'usd' }, '12.34万', '12.34万'],
  [{ num: 125000, unit: 'usd' }, '12.5万', '12.50万'],
  [{ num: 102412.359, unit: 'usd', type: 3, inFull: true }, '$102412.35', '$102412.35'],
  [{ num: 123456, unit: 'btc' }, '4.93824', '4.938240'],
  [{ num: 0.000000001, unit: 'usd' }, '0.000000001', '0.000000001000'],
  [{ num: 1.234e-9, unit: 'btc' }, '0.0₁₃4936', '0.0₁₃4936'],
  [{ num: 0.000001234, unit: 'usd' }, '0.000001234', '0.000001234'],
  [{ num: 0.0134567, unit: 'btc' }, '0.0000005383', '0.0000005383'],
  [{ num: 0.2, unit: 'idr' }, '0.02', '0.020000'],
  [{ num: '1.5' }, '10.8', '10.8000'],
  [{ num: -1.5 }, '-10.8', '-10.8000'],
  [{ num: 1000, unit: 'eth', type: 3 }, '0.5Eth', '0.500000Eth'],
  [{ num: 25000, unit: 'btc', type: 3 }, '฿1', '฿1'],
  [{ num: 10, unit: 'jpy', type: 3 }, '1500円', '1500円'],
  [{ num: 10, type: 3 }, '¥72', '¥72'],
  [{ num: 1234567.891, unit: 'usd', type: 1 }, '1,234,567.89', '1,234,567.89'],
  [{ num: 0.5, unit: 'usd', type: 1 }, '0.5', '0.5000'],
  [{ num: 2, unit: 'btc', type: 1 }, '0.00008', '0.00008000'],
  [{ num: 5, unit: 'eur', type: 1 }, '--', '--'],
  [{ num: 0, unit: 'usd' }, '--', '--'],
  [{ num: 36, from: 'cny', unit: 'usd' }, '5', '5'],
  [{ num: 36, from: 'eur', unit: 'eur' }, '36', '36'],
  [{ num: 36, from: 'eur', unit: 'usd' }, '--', '--'],
  [{ num: '--', unit: 'usd' }, '--', '--'],
])('%o', (amount, text, live) => {
  expect([amountText(amount, units), indexText(amount, units)]).toEqual([text, live])
})

test('one of a currency is one, whatever its rate was some minutes ago', () => {
  // At the table's 0.00004, 24,990 dollars would be 0.9996 bitcoin; the coin's own price has to
  // replace that rate.
  const bitcoin = unitsFor({ code: 'bitcoin', price: 24_990 }, units)
  expect([24_990, 2 * 24_990].map(num => amountText({ num, unit: 'btc' }, bitcoin))).toEqual(['1', '2'])
  expect(unitsFor({ code: 'ripple', price: 0.5 }, units)).toBe(units)
})

test('decimals may be fixed', () => {
  expect(amountText({ num: 0.123456, unit: 'usd' }, units, 2)).toBe('0.12')
  expect(amountText({ num: 1250000, unit: 'usd' }, units, 3)).toBe('125.000万')
})

// Of a list, UTC0 takes the last entry and no basis the first; a gap at the chosen place gives
// "--".
test.each<[change: Change, text: string, basis?: ChangeBasis]>([
  [12.346, '+12.35%'],
  [-12.346, '-12.35%'],
  [2.1, '+2.10%'],
  [0, '0%'],
  [0.004, '0%'],
  [-0.004, '0.00%'],
  [23456.7, '+23456%'],
  [-23456.7, '-23456.00%'],
  ['', ''],
  [[1, 2, 3], '+3.00%', 'UTC0'],
  [[1, 2, 3], '+1.00%'],
  [null, '--'],
  [undefined, '--'],
  [[1, undefined, 3], '--', 'UTC8'],
])('change of %s', (change, text, basis) => {
  expect(changeText(change, basis)).toBe(text)
})

// The path is in tenths of a unit, with y from 5 (highest) to 155. With a bottom near 0, the value
// 1 of 3 climbs a third of the 150, to 105.
test.each<[values: number[], path: string, bottom?: number]>([
  [[1, 3, 2], 'M0 155L250 5L500 80'],
  [[1, 3, 2], 'M0 105L250 5L500 55', 0.000001],
  [[4, 4], 'M0 155L500 155'],
  [[4], 'M0 155H500'],
])('line over %s', (values, path, bottom) => {
  expect(sparklinePath(values, 50, 16, bottom)).toBe(path)
})
