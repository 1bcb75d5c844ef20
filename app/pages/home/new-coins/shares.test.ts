/*
 * Checks how shares are merged and shortened for the list, and how they become the angles of a
 * pie.
 */
import { expect, test } from 'vitest'
import { shortPercentText } from '@/core/format'
import { mainShares, pieOf } from './shares'

/**
 * Names the parts by their place, and undefined stands for an unknown percentage.
 */
const sharesOf = (...percents: (number | undefined)[]) => percents.map((percent, place) => ({ name: `份${place}`, percent }))

test.each([
  ['four parts stay', sharesOf(40, 30, 20, 10), [['份0', '40%'], ['份1', '30%'], ['份2', '20%'], ['份3', '10%']]],
  ['from five on the last ones are one', sharesOf(40, 30, 20, 5.1, 3.2, 1.7), [['份0', '40%'], ['份1', '30%'], ['份2', '20%'], ['其他', '10%']]],
  ['one that is missing leaves no sum', sharesOf(40, 30, 20, 5, undefined), [['份0', '40%'], ['份1', '30%'], ['份2', '20%'], ['其他', '--']]],
  ['a long name is cut', [{ name: '私募轮早期投资者', percent: 100 }], [['私募轮早期...', '100%']]],
  ['none has more than two decimals', sharesOf(33.33333, undefined), [['份0', '33.33%'], ['份1', '--']]],
])('%s', (_, shares, shown) => {
  // Compared as shown texts, so a rounding remainder in the sum of 5.1, 3.2 and 1.7 does not
  // matter.
  expect(mainShares(shares).map(share => [share.name, shortPercentText(share.percent)])).toEqual(shown)
})

// The known parts sum to 40, so 30 takes 75%. The unknown part has no width, and its colour starts
// over at red.
test('a pie is whole, whatever the shares add up to', () => {
  expect(pieOf(sharesOf(30, 10, undefined), ['red', 'blue'])).toBe('conic-gradient(red 0% 75%,blue 75% 100%,red 100% 100%)')
})
