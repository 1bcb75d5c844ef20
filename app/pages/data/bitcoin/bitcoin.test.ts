/*
 * Checks the bitcoin pages' helpers on small inputs worked out by hand: picked days, premiums, the
 * halving cycle and the countdown. The premium cases share one table of rows, whose gaps decide
 * which points survive. The cycle case changes the time zone, which is put back after each test.
 */
import { afterEach, expect, test, vi } from 'vitest'
import type { TimeRow } from '@/components/charts/time-rows'
import { formatDateTimeMinute } from '@/core/time'
import { timeLeft } from '../frame/time-left'
import { readCycle } from './cycle/cycle'
import { isOutside, spanOfDays } from './days'
import { premiumsOf } from './premium/premium'

afterEach(() => vi.unstubAllEnvs())

/**
 * Months count from 0, so 4 is May.
 */
const may = (day: number, hour = 0) => new Date(2020, 4, day, hour)

test('picked days span from midnight to midnight, and one day spans nothing', () => {
  expect(spanOfDays([may(1, 9), may(12, 23)])).toEqual([may(1).getTime(), may(12).getTime()])
  expect(spanOfDays([may(1), may(1, 23)])).toBeUndefined()
})

test('the days of the first and the last row can be picked, their neighbours not', () => {
  // The span runs from 5 May 08:00 to 9 May 08:00. Midnight of 4 May lies more than 24 hours
  // before it, that of 5 May only 8.
  expect([4, 5, 9, 10].map(day => isOutside(may(day), [may(5, 8).getTime(), may(9, 8).getTime()]))).toEqual([true, false, false, true])
})

/**
 * Time, index, Coinbase, OKEX, Binance, Huobipro: the first row gives OKEX 101 - 99 = 2.
 */
const prices: TimeRow[] = [[1, 100, 101, 99, 101, 0], [2, 100, 98, null, 100, 97], [3, 0, 98, 99, 100, 97]]

test.each([
  ['Binance', false, [0, -2]],
  ['Huobipro', false, [1]],
  ['OKEX', false, [2]],
  ['OKEX', true, [2, null]],
] as const)('the premiums over %s (unfiltered: %s)', (exchange, unfiltered, premiums) => {
  expect(premiumsOf(prices, exchange, unfiltered).map(({ premium }) => premium)).toEqual(premiums)
})

test('the halving cycle reads in UTC+8 wherever the reader is', () => {
  vi.stubEnv('TZ', 'America/New_York')
  // 1589212800 is 16:00 UTC on 11 May, thus midnight of 12 May in UTC+8.
  const { rows } = readCycle({ kline: [[1589212800, 1, 8600, 1, 1], [1589299200, 1, 8700, 1, 1]] })
  expect(rows.map(([time, index]) => [formatDateTimeMinute(time), index])).toEqual([['2020-05-12 00:00', 8600], ['2020-05-13 00:00', 8700]])
})

test.each([
  [93_784_900, [1, 2, 3, 4]],
  [123 * 86_400_000, [123, 0, 0, 0]],
  [-5000, [0, 0, 0, 0]],
  [NaN, [0, 0, 0, 0]],
])('the time left until %d ms from now', (ahead, units) => {
  expect(Object.values(timeLeft(1e12 + ahead, 1e12))).toEqual(units)
})
