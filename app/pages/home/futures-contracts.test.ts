/*
 * Checks how a new price changes a contract and its range of the day.
 */
import { expect, test } from 'vitest'
import { changesOf } from '@/components/coins/coin'
import { contractAfter, type Contract } from './futures-contracts'

/**
 * The day's range of 90 to 110 is the base that the cases below stay in or widen.
 */
const contract: Contract = {
  id: 'okex_btc_swap_usdt', code: 'bitcoin', name: 'BTC/USDT', title: '', logo: '', note: '', place: 1, hasKline: true,
  price: 100, ownPrice: 100, move: 0, high: 110, low: 90, volume: 1, amount: 1, changes: changesOf(1),
}

// Only a price outside the range moves a bound, and only the one it passed.
test.each([
  [100, [110, 90]],
  [111, [111, 90]],
  [89, [110, 89]],
])('a price of %i lies within the day', (price, range) => {
  const { high, low, ownPrice } = contractAfter(contract, [0, price, price, 1], '24H')
  expect([[high, low], ownPrice]).toEqual([range, price])
})

// Without usable prices the very same object comes back. A high of 0 stays 0 and is not replaced
// by the new price.
test('a missing figure spoils no other, and none is made up', () => {
  expect(contractAfter(contract, [0, NaN, NaN, 1], '24H')).toBe(contract)
  expect(contractAfter({ ...contract, high: 0 }, [0, 101, 101, 1], '24H')).toMatchObject({ price: 101, high: 0, low: 90 })
})
