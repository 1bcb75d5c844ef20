/*
 * Checks that latestOf takes its value from the last point and its change from the last two.
 */
import { expect, test } from 'vitest'
import { latestOf } from './indices'

test.each([
  [[80, 40, 50], 50, 25],
  [[40, 0], 0, -100],
  [[0, 50], 50, undefined],
  [[50], 50, undefined],
  [[], null, undefined],
])('an index of %j stands at %s, changed by %s', (values, value, change) => {
  expect(latestOf(values.map((one, time) => [time, one]))).toMatchObject({ value, change })
})
