/*
 * Pins down how figures read on the page, formatter by formatter. The first two tables run one
 * value through a pair of variants, so a change to shared code shows in both columns. The long
 * table further down mixes the remaining formatters, and its rows sit mostly at the limits where a
 * unit, a sign or the number of decimals changes.
 */
import { expect, test } from 'vitest'
import {
  $fixedNum, $formatPrice, $formatting, $getFullNum, $splitNumAndChinese, asSent, dollarText, format, formatPercent, percentText, shortPercentText, toPlainDecimal, type Numeric,
} from './format'

// Units start at 100000, so 99999 stays in digits. Decimals are cut: 123456 is 12.3456万 and reads
// 12.34万. At 0.1 and below the fixed decimals end, hence 0.1 beside 0.5000. 1e34 still leaves 1e22
// before 万亿, where toFixed would write an exponent.
test.each<[value: Numeric, plain: string, bigUnits: string]>([
  [123456789, '1.23亿', '1.23亿'],
  [56789, '56789', '56789'],
  [99999, '99999', '99999'],
  [100000, '10万', '10万'],
  [123456, '12.34万', '12.34万'],
  [-1500000, '-150万', '-150万'],
  [1234.5, '1234.50', '1234.5000'],
  [150, '150', '150'],
  [1.2399, '1.2399', '1.239900'],
  [0.5, '0.5000', '0.500000'],
  [0.1, '0.1', '0.1'],
  [0.00000012, '0.00000012', '0.00000012'],
  [2.5e16, '25000万亿', '2.50京'],
  [1e34, '10000000000000000000000万亿', '1000000000000000000京'],
  ['12.5', '12.5000', '12.500000'],
  [0, '--', '--'],
  [undefined, '--', '--'],
  [Infinity, '--', '--'],
])('format %s', (value, plain, bigUnits) => {
  expect([format(value), format(value, true)]).toEqual([plain, bigUnits])
})

// 0.004 would round to 0.00, so it reads <0.01% to differ from a true 0. A fall as small only
// loses its sign, and the short form then drops its decimals too.
test.each([
  [undefined, '--', '--'], [null, '--', '--'], ['', '--', '--'], [NaN, '--', '--'],
  [0, '0%', '0%'], [0.004, '<0.01%', '<0.01%'], [0.006, '0.01%', '0.01%'], [-0.004, '0.00%', '0%'], [-1.5, '-1.50%', '-1.50%'],
  [3, '3.00%', '3%'], [1.256, '1.26%', '1.26%'], ['12.3', '12.30%', '12.30%'],
])('a share of %s reads %s, or %s', (share, text, short) => {
  expect([percentText(share), shortPercentText(share)]).toEqual([text, short])
})

test('format with separators, or with 0 as a figure', () => {
  // Grouping writes the magnitude alone, so the minus is gone and a caller has to show the
  // direction itself.
  expect([format(-1234567.891, false, true), format(0, false, false, true)]).toEqual(['1,234,567.89', '0'])
})

// The first cells are computed while the table is built: a formatter that throws fails the whole
// file, not one row.
test.each<[text: string, shown: string]>([
  [formatPercent(12.345), '+12.34%'],
  [formatPercent(-0.005), '0.0%'],
  [formatPercent(150000), '+1500.00倍'],
  [formatPercent(150000, true), '+1500倍'],
  [formatPercent(-23456.7), '-23456%'],
  [formatPercent(0), '0'],
  [toPlainDecimal(1.5e-7), '0.00000015'],
  [toPlainDecimal(1e-9), '0.000000001'],
  [toPlainDecimal(123.45), '123.45'],
  [toPlainDecimal(null), '--'],
  [asSent(7.2312 * (1 + 1e-10)), '7.2312'],
  [asSent(1234567.89), '1234567.89'],
  [asSent('0.00000015'), '0.00000015'],
  [asSent(12345678901.5), '12345678902'],
  [asSent('6.25 BTC'), '6.25 BTC'],
  [asSent(0), '0'],
  [asSent(''), '--'],
  [$formatting(9999.5), '9999.5'],
  [$formatting(-19999), '-1万'],
  [$formatting(250000000), '2亿'],
  [$formatPrice(1234567.5), '1,234,567.5'],
  [$formatPrice(0), '0'],
  [$formatPrice(''), ''],
  [$formatPrice('-'), ''],
  [$fixedNum('3.14159'), '3.14'],
  [$fixedNum(-0.00004, 4), '0.0000'],
  [dollarText(-150000), '$-15万'],
  [dollarText(undefined), '--'],
  [$getFullNum(5), '5.00000000000'],
  [$getFullNum(1.25), '1.25'],
  [$getFullNum(1.23456789, 4), '1.2346'],
  [$getFullNum(1.5e-7), '0.00000015'],
  [$getFullNum('abc'), 'abc'],
])('%s', (text, shown) => {
  expect(text).toBe(shown)
})

test('a figure comes apart from its unit', () => {
  expect($splitNumAndChinese('-12.30万')).toEqual(['-12.30', '万'])
  // Without a leading digit both parts are null, not empty texts.
  expect($splitNumAndChinese('--')).toEqual([null, null])
})
