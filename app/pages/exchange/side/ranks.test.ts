/*
 * Checks where a chart range begins and which rank rows survive parsing.
 */
import { expect, test } from 'vitest'
import { onBeijingClock } from '@/core/time'
import { beginOf, ranksOf } from './ranks'

// Months count from 0 here: the second case goes from 31 March to 29 February, as there is no
// 31st.
test.each([
  ['7天', new Date(2024, 2, 3, 9), new Date(2024, 1, 26, 9)],
  ['30天', new Date(2024, 2, 31, 9), new Date(2024, 1, 29, 9)],
  ['30天', new Date(2024, 0, 15, 9), new Date(2023, 11, 15, 9)],
  ['1年', new Date(2024, 1, 29, 9), new Date(2023, 1, 28, 9)],
] as const)('%s until %s begins on %s', (range, end, begin) => {
  expect(beginOf(range, end.getTime())).toBe(begin.getTime())
})

// Zero, null and a missing row all go.
test('a day without a rank is left out', () => {
  expect(ranksOf('[[1,3],[2,0],[3,null],null,[4,2]]')).toEqual([[onBeijingClock(1), 3], [onBeijingClock(4), 2]])
})
