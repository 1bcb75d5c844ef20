/*
 * Checks which changes a set of pressed groups sends, and whether the entry stays followed.
 */
import { expect, test } from 'vitest'
import { outcomeOf } from './entry'

const groups = [1, 2, 3, 4].map(groupid => ({ groupid, groupname: '', focuscount: 0, exists: groupid < 3 }))

// Additions come first, but the sort is stable: 2, 4, 1, 3 becomes +4 +3 -2 -1.
test.each([
  [[], '', true],
  [[2], '-2', true],
  [[2, 1], '-2 -1', false],
  [[2, 4, 1, 3], '+4 +3 -2 -1', true],
])('pressing the groups %j, of which 1 and 2 hold the entry', (pressed, sent, stays) => {
  const { changes, isFollowed } = outcomeOf(groups, new Set(pressed))
  expect(changes.map(({ type, groupid }) => `${type === 1 ? '+' : '-'}${groupid}`).join(' ')).toBe(sent)
  expect(isFollowed).toBe(stays)
})
