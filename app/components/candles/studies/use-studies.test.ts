/*
 * Two calls of `useStudies` over one emptied storage play the two windows, and a third reads what
 * they left.
 */
import { expect, test } from 'vitest'
import { emptyStorage } from '@/core/storage.fake'
import { useStudies } from './use-studies'

test('a window that was opened earlier leaves what a later one has chosen, and what is being typed in it', () => {
  emptyStorage()
  const openWindow = () => useStudies(() => false)
  const [earlier, later] = [openWindow(), openWindow()]
  const average = earlier.main[0]?.typed[0]
  Object.assign(average ?? {}, { value: 7 })
  later.main.filter(({ id }) => id === 'BOLL').forEach(later.toggle)
  earlier.sub.filter(({ id }) => id === 'MACD').forEach(earlier.toggle)
  // MA and VOL are there as the first of their lists; BOLL comes from the later window, MACD from
  // the earlier.
  expect(openWindow().shown.value.map(({ id }) => id)).toEqual(['main_MA', 'main_BOLL', 'sub_VOL', 'sub_MACD'])
  expect(average?.value).toBe(7)
})
