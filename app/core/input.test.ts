import { expect, test } from 'vitest'
import { $dealInput, type InputRules } from './input'

const money = { allowPoint: true, fixed: 2 }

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
  ['1001', { maxValue: 1000 }, '1000'],
  ['1234567890', { maxLen: 5 }, '12345'],
  ['-1-2.5x', { allowPoint: true, allowNegativeNum: true, maxLen: 4 }, '-12.5'],
  ['12 BTC', { allowOther: true, extraRules: text => text.toLowerCase() }, '12 btc'],
])('%s', (typed, rules, text) => {
  expect($dealInput(typed, rules)).toBe(text)
})
