/*
 * Checks how typed or pasted text becomes a number or a clean code. $dealInput is tried on whole
 * texts and, through unfinishedInput, key by key; meantText and typedNumber, on which it builds,
 * have tables of their own.
 */
import { expect, test } from 'vitest'
import { $dealInput, meantText, typedNumber, unfinishedInput, type InputRules } from './input'

const money = { allowPoint: true, fixed: 2 }

// With maxLen 4 the minus isn't counted, so -12.5 fits; with fixed, maxLen limits only the digits
// before the point.
test.each<[typed: string, rules: InputRules, text: string]>([
  ['00012.345', money, '12.34'],
  ['1.2.3', money, '1.23'],
  ['.5', money, '0.5'],
  ['.', money, '.'],
  ['000.5', money, '0.5'],
  ['150', { ...money, maxValue: 100 }, '100.00'],
  ['99999999.123', { ...money, maxLen: 5 }, '99999.12'],
  ['05', {}, '5'],
  ['0', {}, '0'],
  ['abc', {}, ''],
  ['1.5e-7', { allowPoint: true }, '0.00000015'],
  ['1。', money, '1.'],
  ['１２．５', money, '12.5'],
  ['1.5万', {}, '15000'],
  ['1,234.56', {}, '1234'],
  ['1001', { maxValue: 1000 }, '1000'],
  ['1234567890', { maxLen: 5 }, '12345'],
  ['-1-2.5x', { allowPoint: true, allowNegativeNum: true, maxLen: 4 }, '-12.5'],
  ['12 BTC', { allowOther: true, extraRules: text => text.toLowerCase() }, '12 btc'],
])('%s', (typed, rules, text) => {
  expect($dealInput(typed, rules)).toBe(text)
})

test.each([
  ['1.5万', {}, '15000'],
  ['1500.50', {}, '1500'],
  ['1。5', {}, '1'],
  ['2000.5', { maxValue: 1000 }, '1000'],
])('%s means the same whether it is typed or pasted', (text, rules, number) => {
  // Each key is added to what the field already shows. If the point were dropped while typing,
  // 1.5万 would pass through 15 and end as 150000.
  const typed = [...text].reduce((shown, key) => unfinishedInput(shown + key, rules), '')
  expect([typed, text].map(whole => $dealInput(whole, rules))).toEqual([number, number])
})

test.each([
  ['\u202D１３８－０ \u202C\r\n', '138-0'],
  ['\u3000Ｔｒａｄｅｒ＠qq。com\u200B', 'Trader@qq.com'],
  ['two words', 'two words'],
])('%j means "%s"', (typed, meant) => {
  expect(meantText(typed)).toBe(meant)
})

// A comma counts only before groups of three digits, so 1,5 is no number. A unit must follow a
// digit directly or after spaces, which rules out 1千万.
test.each([
  ['900,000', 900000], ['1,234.5', 1234.5], ['.5', 0.5], ['1e3', 1000], ['１。５', 1.5], ['1.13万', 11300], ['2 万亿', 2e12], ['1,200亿', 1.2e11],
  ['1,5', NaN], ['1,2345', NaN], ['12x', NaN], ['1千万', NaN], ['万', NaN], [' ', NaN],
])('"%s" is read as %d', (text, number) => {
  expect(typedNumber(text)).toBe(number)
})
