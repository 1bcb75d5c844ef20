/*
 * Pins how rates, limits and kinds read, mostly at the edges: spans from 0, ends that round alike,
 * and limits that are absent.
 */
import { expect, test } from 'vitest'
import { coinKindText, limitText, rateText, spanText } from './texts'

test.each([
  [[1.5, 5], '1.50%~5.00%', '1.50%~5.00%'],
  [[0, 5], '5.00%', '0.00%~5.00%'],
  [[3.001, 3.002], '3.00%', '3.00%'],
  [[0, 0], '0.00%', '0.00%'],
  [null, '--', '--'],
])('the rates %j read %s in a table and %s on a card', (span, inTable, onCard) => {
  expect([rateText(span), spanText(span)]).toEqual([inTable, onCard])
})

// A limit of 0 or below counts as none, so 0 and 1000 leave only the upper bound. 0.0001 must keep
// its digits, and a name on the unlimited list reads "--" whatever its limits are.
test.each([
  ['a', 0, 1000, '最高1,000BTC'],
  ['a', 100, -1, '最低100BTC'],
  ['a', 0.0001, 1000, '0.0001-1,000BTC'],
  ['a', -1, -1, '--'],
  ['余币宝', 100, 1000, '--'],
])('the limits of %s from %d to %d read %s', (name, least, most, text) => {
  expect(limitText({ name, limitbuydd: [least], limitbuyup: [most] }, 'BTC')).toBe(text)
})

test('only the tab of all products tells the kinds of a coin', () => {
  expect((['0', '1', '3'] as const).map(tab => coinKindText({ type: 2 }, tab))).toEqual(['活期/定期', '活期', '定期'])
})
