import { expect, test } from 'vitest'
import { changesOf, coinWithPrice, pairAfter, type Coin } from './coin'

const coin: Coin = {
  code: 'bitcoin', symbol: 'BTC', fullname: 'Bitcoin', logo: '', place: 1,
  price: 50_000, move: 0, marketValue: 1e12, volume: 3e10, supply: 2e7, changes: changesOf(1, 2, 3),
}

test('a live price takes the market value along, and leaves a row without news as it is', () => {
  expect(coinWithPrice(coin, 55_000, 12, 'UTC8')).toMatchObject({ price: 55_000, move: 1, marketValue: 1.1e12, changes: { '24H': 1, 'UTC8': 12 } })
  expect(coinWithPrice(coin, 55_000, NaN, 'UTC8')).toMatchObject({ price: 55_000, changes: { UTC8: 2 } })
  expect(coinWithPrice(coin, 50_000, 2, 'UTC8')).toBe(coin)
  expect(coinWithPrice(coin, NaN, 3, 'UTC8')).toBe(coin)
})

const contract = { code: 'bitcoin', price: 100, ownPrice: 100, move: 0, high: 110, low: 90, changes: changesOf(1) }

test.each([
  [100, [110, 90]],
  [111, [111, 90]],
  [89, [110, 89]],
])('a price of %i lies within the day', (price, range) => {
  const { high, low, ownPrice } = pairAfter(contract, [0, price, price, 1], '24H')
  expect([[high, low], ownPrice]).toEqual([range, price])
})

test('a range that one push has widened is the told one again as soon as the price is back within it', () => {
  const ranges = [17_400, 112, 108, 12, 91].reduce((rows, price) => [...rows, pairAfter(rows.at(-1) ?? contract, [0, price, price, 1], '24H')], [contract])
  expect(ranges.map(({ high, low }) => [high, low])).toEqual([[110, 90], [17_400, 90], [17_400, 90], [110, 90], [110, 12], [110, 90]])
})

test('a missing figure spoils no other, and none is made up', () => {
  expect(pairAfter(contract, [0, NaN, NaN, 1], '24H')).toBe(contract)
  expect(pairAfter({ ...contract, high: 0 }, [0, 101, 101, 1], '24H')).toMatchObject({ price: 101, high: 0, low: 90 })
})
