/*
 * Checks the chart's geometry on an area of 900 by 600: the sides of a border, then the axis with
 * its ticks and labels.
 */
import { expect, test } from 'vitest'
import { axisShapes, borderLines } from './geometry'

const size = { width: 900, height: 600 }

// Half of 3, rounded down, is 1, so the right side lies at 900 - 1 = 899; half of 1 is 0, so the
// top stays at 0.
test('a side is set in by half its width, and one without width is left out', () => {
  expect(borderLines(size, [1, 3, 0, 0])).toEqual([
    { from: [0, 0], to: [899, 0], width: 1 },
    { from: [899, 0], to: [899, 600], width: 3 },
  ])
})

// The ends are 90.5 and 810.5, so four labels stand 720 / 3 = 240 apart.
test.each([
  [[0, 10, 20, 30], 'bottom', 540.5, [[90.5, 'start'], [330.5, 'center'], [570.5, 'center'], [810.5, 'right']]],
  [[0, 10], 'top', 60.5, [[90.5, 'start'], [810.5, 'right']]],
  [[0], 'bottom', 540.5, []],
  [[], 'bottom', 540.5, []],
])('an axis with the labels %j at the %s', (texts, position, y, marks) => {
  const { lines: [axis, ...ticks], labels } = axisShapes(size, texts, position)
  expect(axis).toMatchObject({ from: [90.5, y], to: [810.5, y] })
  expect(ticks.map(tick => tick.to)).toEqual(marks.map(([x]) => [x, y + 5]))
  expect(labels.map(({ at, align }) => [...at, align])).toEqual(marks.map(([x, align]) => [x, y + 17, align]))
})
