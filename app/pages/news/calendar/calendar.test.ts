/*
 * Checks the calendar's date arithmetic, the steps of its navigator and the reading of its
 * addresses. The dates are picked for their edges: turns of the year, months that begin on a
 * Sunday, a change of clocks and the last minute of a day.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { formatDates } from '@/core/time'
import { fullDayLabel, monthGrid, secondsOf, weekOf } from './dates'
import { DAY_VIEW, MONTH_VIEW, positionAt, startOf, stepped, toMonth, toPresent, WEEK_VIEW } from './navigator'
import { subjectOf } from './subject'

/**
 * Without a zone at its end, the text is read as local time, which is how the calendar counts its
 * midnights.
 */
const day = (text: string) => new Date(`${text}T00:00`)

afterEach(() => {
  vi.unstubAllEnvs()
  vi.useRealTimers()
})

// January 2027 begins on a Friday, so 5 days before it and its own 31 make 36, which need 6 weeks.
// February 2026 begins on a Sunday and fills exactly 4.
test.each([
  ['2026-02-14', 4, '2026-02-01', '2026-02-28'],
  ['2027-01-31', 6, '2026-12-27', '2027-02-06'],
  ['2026-12-01', 5, '2026-11-29', '2027-01-02'],
  ['2032-02-01', 5, '2032-02-01', '2032-03-06'],
])('the month of %s has %i weeks, from %s to %s', (date, weeks, first, last) => {
  const grid = monthGrid(day(date))
  expect([grid.length, grid[0]?.[0], grid.at(-1)?.[6]]).toEqual([weeks, day(first), day(last)])
})

// In New York, 1 November 2026 has 25 hours. Adding 24 hours to its midnight would give 23:00 on
// the same day.
test('a week in which the clocks change has seven midnights', () => {
  vi.stubEnv('TZ', 'America/New_York')
  expect(weekOf(day('2026-11-04')).map(date => formatDates(date, 'd/h')).join(' ')).toBe('1/0 2/0 3/0 4/0 5/0 6/0 7/0')
})

// A month's step starts from the 1st: January 31 leads to February 1, and doesn't run over into
// March.
test.each([
  [DAY_VIEW, '2026-12-30', 1, '2027-01-06'],
  [WEEK_VIEW, '2026-11-03', -1, '2026-10-25'],
  [WEEK_VIEW, '2027-01-01', 1, '2027-01-03'],
  [MONTH_VIEW, '2027-01-31', 1, '2027-02-01'],
  [MONTH_VIEW, '2027-01-15', -1, '2026-12-01'],
] as const)('view %i at %s, stepped by %i, begins on %s', (view, from, step, start) => {
  expect(startOf(stepped(positionAt(view, day(from)), step))).toEqual(day(start))
})

test('the strip moves with its steps and begins anew with a picked month, while the years stay', () => {
  // The selected day is moved away from the strip's first month, to show that a step shifts both
  // by one month.
  const inStrip = { ...positionAt(MONTH_VIEW, day('2026-12-05')), day: day('2027-03-01') }
  expect(stepped(inStrip, 1)).toMatchObject({ day: day('2027-04-01'), strip: day('2027-01-01') })
  expect(toMonth(inStrip, day('2025-03-01'))).toMatchObject({ strip: day('2025-03-01'), year: 2026 })
})

test('the present week is selected by its Sunday', () => {
  expect(toPresent(positionAt(WEEK_VIEW, day('2025-05-05')), day('2027-01-01'))).toMatchObject({ day: day('2026-12-27') })
})

test.each([
  ['2026-12-31', '昨天'], ['2027-01-01', '今天'], ['2027-01-02', '明天'], ['2027-01-03', '2027年1月3日 星期日'], ['2026-01-01', '2026年1月1日 星期四'],
])('late on New Year\'s Day %s is called %s', (date, label) => {
  // At 23:59 the next midnight is a minute away and is already 明天, so the labels go by dates and
  // not by hours passed.
  vi.useFakeTimers({ now: new Date(2027, 0, 1, 23, 59) })
  expect(fullDayLabel(secondsOf(day(date)))).toBe(label)
})

// One character may follow the digits of a sector's id, so "12a" is a sector and "1inch" a coin.
test.each([
  ['index', { coincode: '' }, '日历', '/calendar/'],
  ['12', { tagcode: '12' }, '板块', '/concept/12.html'],
  ['12a', { tagcode: '12a' }, '板块', '/concept/12a.html'],
  ['0x', { coincode: '0x' }, '0x', '/currencies/0x/'],
  ['1inch', { coincode: '1inch' }, '1inch', '/currencies/1inch/'],
])('the calendar of "%s" asks for %o', (code, asked, text, to) => {
  const subject = subjectOf(code)
  expect([subject.asked, subject.crumb()]).toEqual([asked, { text, to }])
})
