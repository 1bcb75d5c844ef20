/*
 * Checks the date helpers against a clock that stands still at 6 March 2024, 10:37:12 local time.
 * Expected texts are mostly in local time as well, so they hold in whatever zone the tests run;
 * the zone test sets its own.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { $getPeriodTime, $isToday, $updateTime, formatDates, onBeijingClock, stampText, whenBeijingShows } from './time'

beforeEach(() => vi.useFakeTimers({ now: new Date(2024, 2, 6, 10, 37, 12) }))
afterEach(() => vi.useRealTimers())

test.each([
  ['yyyy-MM-dd hh:mm:ss', '2024-03-05 09:07:03'],
  ['yy/M/d h时m分', '24/3/5 9时7分'],
])('formatDates %s', (pattern, text) => {
  expect(formatDates(new Date(2024, 2, 5, 9, 7, 3), pattern)).toBe(text)
  expect(formatDates(String(new Date(2024, 2, 5, 9, 7, 3).getTime()), pattern)).toBe(text)
})

// Both upper limits are inclusive: exactly 3600 seconds still reads as minutes, exactly 86400 as
// hours. A moment in the future counts as just now.
test.each([
  [-60, '刚刚'],
  [59, '刚刚'],
  [59 * 60, '59分钟前'],
  [3600, '60分钟前'],
  [86400, '24小时前'],
  [30 * 3600, '昨天'],
  [6 * 86400, '2024-02-29 10:37'],
])('%i seconds ago', (seconds, text) => {
  expect($updateTime(Date.now() - seconds * 1000)).toBe(text)
})

test.each(['Asia/Shanghai', 'America/New_York', 'Asia/Tokyo', 'Australia/Sydney'])('a day of the service is the day in China also in %s', (zone) => {
  vi.stubEnv('TZ', zone)
  // Sydney's clocks change on that day
  const day = Date.UTC(2026, 9, 3, 16)
  // The day begins at 16:00 UTC, midnight in Beijing; the way back must give the same moment.
  expect([formatDates(onBeijingClock(day)), whenBeijingShows(onBeijingClock(day))]).toEqual(['2026-10-04', day])
  // midnight, and the minute before it
  expect([1_709_568_000, 1_709_567_940].map(time => stampText(time))).toEqual(['2024-03-05', '2024-03-04'])
  vi.unstubAllEnvs()
})

test('the last day of the month before is a date', () => {
  vi.setSystemTime(new Date(2024, 2, 1, 20))
  // Yesterday by the calendar, but in another month, so the date is shown.
  expect($updateTime(new Date(2024, 1, 29, 9, 5))).toBe('2024-02-29 09:05')
  expect($updateTime(0)).toBe('--')
  expect($isToday(new Date(2024, 2, 1))).toBe(true)
  expect($isToday(new Date(2024, 1, 29))).toBe(false)
})

// 10:37 is minute 637 of the day: steps of 5 give 635, or 10:35, and steps of 240 give 480, or
// 08:00. Bars count only from a day on; a week without bars and an unknown interval give nothing.
test.each([
  ['line', '03-06 10:37'],
  ['5', '03-06 10:35'],
  ['30', '03-06 10:30'],
  ['60', '03-06 10:00'],
  ['240', '03-06 08:00'],
  ['D', '03-06 08:00', '03-06 09:00'],
  ['10080', undefined, '03-06 09:00'],
  ['1M', '03-01 00:00', '03-06 09:00'],
  ['7', undefined, undefined],
])('the open bar of interval %s began at %s, or where the last bar does', (interval, start, last = start) => {
  // Two bars, to show that the last one is taken.
  const bars: [number, number][] = [[0, 1], [new Date(2024, 2, 6, 9).getTime() / 1000, 1]]
  const textOf = (time?: number) => time && formatDates(time, 'MM-dd hh:mm')
  expect([textOf($getPeriodTime(interval)), textOf($getPeriodTime(interval, bars))]).toEqual([start, last])
})
