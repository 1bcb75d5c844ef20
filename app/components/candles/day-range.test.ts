/*
 * Runs a told quote through a row of pushed prices and checks the range that is shown at the end.
 * Each push is folded into the quote that the one before has left, as a caller has to do it.
 */
import { expect, test } from 'vitest'
import { rangeAfter, shownRange, type PriceRange } from './day-range'

type Quote = PriceRange & { price?: number }
const told: Quote = { low: 90, high: 110, price: 100 }
/**
 * A push of 0 or NaN keeps the last price, so the next one is compared with a real price.
 */
const after = (quote: Quote, price: number): Quote => ({ ...quote, ...rangeAfter(quote, quote.price, price), price: price || quote.price })

// The stray 17400 after 100 gives min(100, 17400) = 100, so 110 stands; 121 and then 120.5 agree
// on 120.5, which lasts.
test.each<[what: string, quote: Quote, pushed: number[], low: number | undefined, high: number | undefined]>([
  ['a price within it', told, [105], 90, 110],
  ['a price beyond it, while that stands', told, [121], 90, 121],
  ['a stray price, once the next is back', told, [17_400, 109], 90, 110],
  ['a high that two pushes have reached', told, [121, 120.5, 109], 90, 120.5],
  ['one that came twice', told, [121, 121, 109], 90, 121],
  ['a low that two pushes have reached', told, [80, 82, 12, 100], 82, 110],
  ['the price that was told beyond it', { ...told, price: 120 }, [], 90, 120],
  ['the first price of all', { low: 90, high: 110 }, [80, 100], 90, 110],
  ['a push without a price', told, [0, NaN, 121], 90, 121],
  ['a price, where nothing was known', { low: 0 }, [121, 122], 0, undefined],
])('the range after %s', (_, quote, pushed, low, high) => {
  expect(shownRange(pushed.reduce(after, quote))).toEqual({ low, high })
})
