/*
 * Checks that the asset tooltip finds a coin's count by its place among all coins, not among those
 * shown.
 */
import { expect, test } from 'vitest'
import { assetsLook } from './looks'

test('the total of a day counts only the coins that are shown, and each has its own count', () => {
  const { tip } = assetsLook(['BTC', 'ETH', 'USDT'])
  const shown = [{ name: 'BTC', value: '$100' }, { name: 'USDT', value: '$3' }]
  expect(tip?.(shown, [0, 100, 20, 3, 7, 8, 9]).map(({ value }) => value)).toEqual(['$103', '$100(7枚)', '$3(9枚)'])
})
