/*
 * Checks that the range of the last days follows China's date, whatever zone the reader's clock is
 * in.
 */
import { expect, test, vi } from 'vitest'
import { formatDates, whenBeijingShows } from '@/core/time'
import { lastDays } from './day-range'

test.each(['Asia/Shanghai', 'Europe/London', 'America/New_York', 'Asia/Tokyo'])('the last days end at this moment, on today in China, also in %s', (zone) => {
  vi.stubEnv('TZ', zone)
  // evening in New York, and the next morning in Beijing
  const now = Date.UTC(2026, 11, 29, 1)
  // 01:00 UTC is 09:00 on the 29th in Beijing, so seven days back is the 22nd.
  const [first, last] = lastDays(7, now)
  expect([formatDates(first, 'MM-dd hh:mm'), formatDates(last), whenBeijingShows(last.getTime())]).toEqual(['12-22 00:00', '2026-12-29', now])
  vi.unstubAllEnvs()
})
