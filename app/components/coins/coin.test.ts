/*
 * Checks how a live price or push makes the next row out of the last one, and when the very same
 * object must come back.
 */
import { expect, test } from 'vitest'
import { shownRange } from '@/components/candles/day-range'
import { changesOf, coinWithPrice, pairAfter, type Coin } from './coin'

const coin: Coin = {
  code: 'bitcoin', symbol: 'BTC', fullname: 'Bitcoin', logo: '', place: 1,
  price: 50_000, move: 0, marketValue: 1e12, volume: 3e10, supply: 2e7, changes: changesOf(1, 2, 3),
}

test('a live price takes the market value along, and leaves a row without news as it is', () => {
  // The market value follows the price: 1e12 * 55,000 / 50,000 = 1.1e12.
  expect(coinWithPrice(coin, 55_000, 12, 'UTC8')).toMatchObject({ price: 55_000, move: 1, marketValue: 1.1e12, changes: { '24H': 1, 'UTC8': 12 } })
  expect(coinWithPrice(coin, 55_000, NaN, 'UTC8')).toMatchObject({ price: 55_000, changes: { UTC8: 2 } })
  expect(coinWithPrice(coin, 50_000, 2, 'UTC8')).toBe(coin)
  expect(coinWithPrice(coin, NaN, 3, 'UTC8')).toBe(coin)
})

const contract = { code: 'bitcoin', price: 100, ownPrice: 100, move: 0, high: 110, low: 90, changes: changesOf(1) }

test('a row keeps the range that two pushes have reached, also when they are the same', () => {
  // Each push starts from the row before it. The lone 17,400 shows only while it is the present
  // price, then the high is 110 again; 112 came twice, so it outlasts the fall to 91.
  const rows = [17_400, 109, 112, 112, 91].reduce((rows, price) => [...rows, pairAfter(rows.at(-1) ?? contract, [0, price, price, 1], '24H')], [contract])
  expect(rows.map(row => shownRange(row).high)).toEqual([110, 17_400, 110, 112, 112, 112])
  expect(rows.at(-1)).toMatchObject({ price: 91, ownPrice: 91 })
})

test('a missing figure spoils no other, and none is made up', () => {
  expect(pairAfter(contract, [0, NaN, NaN, 1], '24H')).toBe(contract)
  // A high of 0 stays 0 and isn't filled from the new price.
  expect(pairAfter({ ...contract, high: 0 }, [0, 101, 101, 1], '24H')).toMatchObject({ price: 101, high: 0, low: 90 })
})
