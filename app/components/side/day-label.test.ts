/*
 * Checks day labels from a fixed noon, close to midnight on either side and a year back.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { dayLabel } from './day-label'

afterEach(() => { vi.useRealTimers() })

test.each([
  [new Date(2026, 1, 28, 0, 5), '昨天'],
  [new Date(2026, 2, 1, 23, 55), '今天'],
  [new Date(2026, 2, 2, 0, 5), '明天'],
  [new Date(2026, 2, 5), '3月5日'],
  [new Date(2025, 2, 1), '3月1日'],
])('%s is called %s on the first of March', (date, label) => {
  // February 2026 has 28 days, so the 28th is yesterday.
  vi.useFakeTimers({ now: new Date(2026, 2, 1, 12) })
  expect(dayLabel(date.getTime() / 1000)).toBe(label)
})
