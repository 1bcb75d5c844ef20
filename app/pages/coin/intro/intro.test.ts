/*
 * Pins the edge cases of the text helpers behind a coin's introduction, one table of inputs and
 * expected results for each helper.
 */
import { expect, test } from 'vitest'
import { addressesIn } from '@/core/text'
import { knownGain } from '../record'
import { circulation, figureIn } from './texts'

// A maximum of -1 means unlimited and counts as full circulation, while a 0 on either side gives
// no text.
test.each([
  [{ supply: 1, maxsupply: 3 }, '33.33%'],
  [{ supply: 1, maxsupply: -1 }, '100.00%'],
  [{ supply: 1, maxsupply: 0 }, ''],
  [{ supply: 0, maxsupply: 3 }, ''],
])('circulation of %j', (coin, text) => expect(circulation(coin)).toBe(text))

test.each([
  [6.25, '6.25BTC'],
  ['6.25', '6.25BTC'],
  ['6.25 BTC', '6.25 BTC'],
  ['逐年递减', '逐年递减'],
  [undefined, ''],
])('a reward of %j', (reward, text) => expect(figureIn(reward, 'BTC')).toBe(text))

test.each([
  [0, [0, undefined], undefined],
  [0, ['未公开', '0.0000'], undefined],
  [0, ['未公开', '0.05-0.08'], 0],
  [12, [], 12],
])('a gain of %j since first prices of %j', (percent, firstPrices, known) => expect(knownGain(percent, ...firstPrices)).toBe(known))

test('blank lines are no addresses', () => expect(addressesIn('https://a.example\r\n\nhttps://b.example\n')).toEqual(['https://a.example', 'https://b.example']))
