/*
 * Checks the texts of the analysis page at the edges of their ranges and for unusable input.
 */
import { expect, test } from 'vitest'
import { flowLabel, studyTime } from './texts'
import { forceOf, signalOf } from './verdicts'

// A value right on a bound belongs to the lower band: 60 is no longer the strongest, while -60 is
// already the weakest.
test.each([
  [61, '多方强势'], [60, '多方主导'], [21, '多方主导'], [20, '弱势市场'], [-19, '弱势市场'], [-20, '空方主导'], [-59, '空方主导'], [-60, '空方强势'],
])('a force of %i is %s', (force, text) => {
  expect(forceOf(force)?.force).toBe(text)
})

// Unknown and missing signals both read "--".
test.each([[-3, '超卖'], [-2, '卖出'], [0, '中立'], [1, '正面'], [7, '波动正常'], [10, '--'], [undefined, '--']])('the signal %j reads %s', (signal, text) => {
  expect(signalOf(signal).text).toBe(text)
})

test.each([[12345, '1.23万'], [150000, '15万'], [-5000, '-5000.00'], [0, '0']])('a flow of %i is labelled %s', (value, text) => {
  expect(flowLabel(value)).toBe(text)
})

// 16:05 UTC on the last day of 2021 is already the new year at UTC+8. A second beyond what a Date
// can hold gives an empty text.
test.each([[Date.UTC(2021, 11, 31, 16, 5) / 1000, '2022年01月01日 00:05 (UTC+8)'], [undefined, ''], [1e20, '']])('the second %s is "%s"', (seconds, text) => {
  expect(studyTime(seconds)).toBe(text)
})
