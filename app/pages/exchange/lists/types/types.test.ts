/*
 * Tests the figures and chart looks of the futures, options and DEX pages on small tables worked
 * out by hand. Most cases concern what is unknown or hidden, which must neither pass for a 0 nor
 * shift the values of its neighbours.
 */
import { expect, test } from 'vitest'
import { namedRows } from '@/components/charts/by-name'
import type { TimeLook } from '@/components/charts/time-chart'
import { trendLook } from '@/components/dex/trends'
import { longShorts } from '@/components/futures/long-short'
import { optionsInterestLook, optionsVolumeLook, withLastDay } from './charts'

/**
 * A hidden series becomes an empty text instead of being left out, so the tests also see that its
 * place is kept.
 */
const drawn = ({ series }: TimeLook) => series.map(({ name, hidden }) => hidden ? '' : name)

test('the whole market is the mean of the exchanges whose ratio is known', () => {
  const rows = [1, 3, 0, undefined].map(rate_longshort => ({ exchangename: 'A', rate_longshort }))
  // A ratio r gives a long share of r / (1 + r), so 1, 3 and 0 give 0.5, 0.75 and 0. Their sum of
  // 1.25 is divided by 3 and not 4, as the undefined one does not count.
  expect(longShorts(rows).map(({ long }) => long)).toEqual([1.25 / 3, 0.5, 0.75, 0, undefined])
  expect(longShorts(null)).toEqual([])
})

// The first case has its days in reverse, yet day 2 must count as the last: 60 + 50 = 110 against
// 100 is 10 per cent. From a total of 0, or without a day before, there is no change to tell.
test.each<[[number, ...number[]][], number?, number?]>([
  [[[2, 60, 50], [1, 70, 30]], 110, 10],
  [[[1, 0, 0], [2, 5, 5]], 10, undefined],
  [[[1, 70, 30]], 100, undefined],
  [[], undefined, undefined],
])('the open interest of %j is %s, changed by %s', (rows, total, change) => {
  expect(withLastDay(namedRows(['A', 'B'], rows))).toMatchObject({ total, change })
})

test('a name that is not drawn keeps the place of its values', () => {
  const names = ['A', 'JEX', 'B', '其他']
  expect(drawn(optionsVolumeLook(names, String))).toEqual(['A', 'JEX', 'B', ''])
  expect(drawn(optionsInterestLook(names, String))).toEqual(['A', '', 'B', ''])
  // Only the first two names change places in the legend; the rest keep their order.
  expect(optionsVolumeLook(names, String).legendOrder).toEqual(['JEX', 'A', 'B', '其他'])
  expect(drawn(trendLook(namedRows(['Uniswap v2', 'Curve', 'Balancer'], [])))).toEqual(['', 'Curve', 'Balancer'])
})

test('only on the last day of a DEX is a 0 unknown', () => {
  const trend = namedRows(['Curve'], [[1, 0], [2, 0]])
  const { tip } = trendLook(trend)
  expect(trend.rows.map(row => tip?.([{ name: 'Curve', value: '$0' }], row)[0]?.value)).toEqual(['$0', '--'])
})
