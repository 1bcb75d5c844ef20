/*
 * Pins the chance in the wait to both its ends, to check the shortest and longest wait for each
 * basis.
 */
import { expect, test, vi } from 'vitest'
import { headerWait } from './header-wait'

test.each([
  ['UTC8', '15:59:50', 10, 40],
  ['UTC8', '16:00:00', 300, 300],
  ['UTC8', '23:59:50', 300, 300],
  ['UTC0', '23:59:50', 10, 40],
  ['UTC0', '23:55:10', 290, 300],
  ['UTC0', '15:59:50', 300, 300],
  ['24H', '23:59:50', 300, 300],
] as const)('the header of a day by %s is asked for again, at %s UTC, in %i to %i seconds', (basis, time, soonest, latest) => {
  const random = vi.spyOn(Math, 'random')
  // At 15:59:50 the UTC8 day is 10 seconds off: 0 adds nothing, 1 adds 30.
  const waits = [0, 1].map((chance) => {
    random.mockReturnValue(chance)
    return headerWait(basis, Date.parse(`2025-03-05T${time}Z`)) / 1000
  })
  random.mockRestore()
  expect(waits).toEqual([soonest, latest])
})
