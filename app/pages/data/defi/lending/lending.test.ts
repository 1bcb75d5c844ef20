/*
 * Checks the tooltip and the currency signs of the lending chart, on a single point whose three
 * platforms add up to its total of 400.
 */
import { expect, test } from 'vitest'
import type { LendingPoint } from '@/core/api/defi'
import { initialUnits } from '@/core/units'
import { lendingChart } from './lending-chart'

const point: LendingPoint = { time: 1, volume: 400, data: [['a', 'A', 200], ['b', 'B', 100], ['c', 'C', 100]] }

/**
 * The lines are told with empty values, so that only the sum and the shares are left to compare.
 */
function tipOf(shown: string[], of = point, yuan = 7) {
  const { rows: [row], look } = lendingChart([of], '借贷价值', 'cny', { ...initialUnits, cny: ['¥', yuan, '人民币'] })
  return row && look.tip?.(shown.map(name => ({ name, value: '' })), row).map(({ name, value }) => `${name} ${value.trim()}`)
}

// A and C make 300 dollars, or 2100 yuan at 7; A's share is 200 of 400, though B is hidden.
test('the tooltip sums the lines that show, and their shares stay those of the whole', () => {
  expect(tipOf(['A', 'C'])).toEqual(['借贷价值: ¥2100', 'A: 占比 : 50.00%', 'C: 占比 : 25.00%'])
})

test('no share without a total, and no sum without a rate', () => {
  expect(tipOf(['A'], { ...point, volume: 0 })).toEqual(['借贷价值: ¥1400', 'A: 占比 : --'])
  expect(tipOf(['A'], point, 0)?.[0]).toBe('借贷价值: --')
})

test('a sign that follows its figures does so in the tooltip too', () => {
  const { look } = lendingChart([point], '借贷价值', 'jpy', { ...initialUnits, jpy: ['円', 150, '日元'] })
  expect(look.series[0]?.write?.(30_000)).toBe('30000円')
})
