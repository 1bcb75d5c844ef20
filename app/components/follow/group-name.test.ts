/*
 * Checks how names are cut to a weight of 12: "一二三四五abc" weighs 13 and loses its last letter.
 */
import { expect, test } from 'vitest'
import { groupNameOf } from './group-name'

test.each([
  ['  ', ''],
  [' abcdefghij ', 'abcdefghij'],
  ['一二三四五六七', '一二三四五六'],
  ['一二三四五abc', '一二三四五ab'],
  ['一二三四五 六', '一二三四五'],
  ['一二三四五🚀', '一二三四五'],
])('%j names a group %j', (text, name) => {
  expect(groupNameOf(text)).toBe(name)
})
