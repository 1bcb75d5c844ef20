/*
 * Plays turns of the wheel to `useSections` on a fake clock and checks the section it ends on,
 * counted from 0 among four. The stubbed user agent decides how long a pause must be to end a
 * gesture.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { effectScope } from 'vue'
import { useSections } from './use-sections'

afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

/**
 * The pause, in milliseconds, follows the turn.
 */
type Turn = [deltaY: number, pause: number]
const times = (count: number, turn: Turn) => Array.from({ length: count }, () => turn)

// On the Mac, turns come at 0, 150 and 300 ms: the second falls into the slide, the third moves
// on, which makes 2.
test.each<[string, string, Turn[], number]>([
  ['a long gesture moves one section', 'Windows', times(10, [120, 150]), 1],
  ['on a Mac the same pauses part gestures', 'Mac OS X', times(3, [120, 150]), 2],
  ['the last section is the end', 'Windows', times(5, [120, 300]), 3],
  ['a turn during the slide does nothing', 'Windows', [[120, 250], [-120, 250]], 1],
  ['a turn back needs no pause after the slide', 'Windows', [...times(2, [120, 150]), [-120, 0]], 0],
  ['a first turn upward holds nothing up', 'Windows', [[-120, 10], [120, 0]], 1],
  ['a later one slides in place', 'Windows', [[-120, 250], [-120, 10], [120, 0]], 0],
  ['a sideways turn ends the gesture', 'Windows', [...times(2, [120, 150]), ...times(2, [0, 150]), [120, 0]], 2],
])('%s', (_, userAgent, turns, section) => {
  vi.useFakeTimers()
  vi.stubGlobal('navigator', { userAgent })
  // The scope gives `onScopeDispose` something to attach to.
  const sections = effectScope().run(() => useSections(4))
  for (const [deltaY, pause] of turns) {
    sections?.turn({ deltaY })
    vi.advanceTimersByTime(pause)
  }
  expect(sections?.index.value).toBe(section)
})
