/*
 * Checks the earnings by period and the impermanent loss, with figures passed as typed text.
 */
import { expect, test } from 'vitest'
import { growthByChange, growthByValue, impermanentLoss, periodEarnings } from './calculators'

/**
 * Joins period, rate and earnings, in the order in which the line holds them.
 */
const linesOf = (money: string, apy: string) => periodEarnings(money, apy).map(line => Object.values(line).join(' '))

test('a rate is spread over 365 days, and a month is a twelfth of the year', () => {
  expect(linesOf('1000', '10')).toEqual([
    '分钟 0.0000190259 0.000', '小时 0.0011415525 0.011', '天 0.0273972603 0.274', '月 0.8333333333 8.333', '年 10 100.000',
  ])
})

// A rate that is empty or no number gives '--', while an empty sum earns 0. The year repeats the
// rate as typed, so 7.50 keeps its last 0.
test.each([['1000', '', '年 -- --'], ['1000', '.', '年 -- --'], ['', '7.50', '年 7.50 0.000'], ['1000', '0', '年 0 0.000']])('"%s" at "%s" gives %s', (money, apy, year) => {
  expect(linesOf(money, apy).at(-1)).toBe(year)
})

// At -100 the ratio is 0 and all is lost. At -200 it is -1, which has no square root, so '--'
// shows; with a weight of 100 the power is 1 and nothing is lost.
test.each([
  ['0', '', '50', '0.00000000'],
  // 1 - √2 / 1.5, 1 - 2^0.8 / 1.8, 1 - 2 / 2.5
  ['100', '0', '50', '5.71909584'], ['100', '0', '80', '3.27215963'], ['300', '0', '50', '20.00000000'],
  ['0', '100', '20', '3.27215963'], ['-100', '0', '50', '100.00000000'], ['100', '0', '', '0.00000000'],
  ['-200', '0', '50', '--'], ['-200', '0', '100', '0.00000000'], ['0', '-100', '50', '--'], ['-', '0', '50', '--'],
])('changes of "%s" and "%s" with a first weight of "%s" lose %s', (first, second, weight, loss) => {
  expect(impermanentLoss(growthByChange(first), growthByChange(second), weight)).toBe(loss)
})

test('values lose what their changes do, and nothing is told without a deposit', () => {
  expect(impermanentLoss(growthByValue('1000', '2000'), growthByValue('1000', '1000'), '50')).toBe('5.71909584')
  // 0 / 0 is NaN, which fails the last comparison and ends as '--'.
  expect(impermanentLoss(growthByValue('0', '0'), growthByValue('0', '0'), '50')).toBe('--')
})
