/*
 * Pins how clicks and picks mark a period, how its extremes and its change are found, and what a
 * stored row holds when exported. Most tests share one run of seven days, named by ISO dates that
 * sort as plain strings. Clicks are replayed one after another, each on the period the last one
 * left.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { dayPrices } from '../frame/day-prices'
import { csvLine } from './compare-list'
import { afterClick, afterPick, compareRow, extremes, type Period } from './period'
import { periodChart } from './period-chart'

const march = (day: number) => `2021-03-0${day}`
/**
 * Days 1 to 7. The low of 50 and the high of 120 come twice each, and day 7 costs 0.
 */
const prices = [80, 50, 120, 50, 120, 70, 0].map((price, at) => ({ day: march(at + 1), price }))
const clicked = (days: number[], from: Period = {}) => days.map(march).reduce(afterClick, from)

afterEach(() => vi.unstubAllEnvs())

// An end of 0 stands for none. In the last case 3 and 7 set both ends, 4 isn't after 7 and so
// moves the start, and 1 lies before that start and moves it again, which leaves 1 to 7.
test.each([
  [[1], 1, 0],
  [[3, 3], 3, 0],
  [[3, 2], 2, 0],
  [[3, 5], 3, 5],
  [[3, 5, 7], 3, 7],
  [[3, 7, 4], 4, 7],
  [[3, 7, 4, 5], 4, 5],
  [[3, 7, 4, 1], 1, 7],
])('clicks on the days %j mark %i to %i', (days, start, end) => {
  const period = clicked(days)
  expect([period.start, period.end]).toEqual([march(start), end ? march(end) : undefined])
})

test('clicks go on from a picked period, and anew after a single day', () => {
  const picked = afterPick({}, march(2), march(5))
  // Day 5 was marked last, so the very same object comes back.
  expect(clicked([5], picked)).toBe(picked)
  expect(clicked([3], picked)).toMatchObject({ start: march(3), end: march(5) })
  expect(clicked([3], afterPick(picked, march(2), march(2))).end).toBeUndefined()
})

test('the earliest of equal extremes is marked', () => {
  // Day 7 is left out, or its 0 would be the low.
  expect(extremes(prices, march(1), march(6))).toEqual({ low: prices[1], high: prices[2] })
})

test('the marks of the extremes tell prices without the tail of a division', () => {
  const theme = { text: '#111', muted: '#888', line: '#ccc', ground: '#fff', tip: '#fff', rise: '#0a0', fall: '#a00', accent: '#00a', font: 'Arial' }
  const days = [61015.92, 0.00000345].map((price, at) => ({ day: march(at + 1), price: price * (1 + 1e-10) }))
  const [line] = periodChart(days, theme, clicked([1, 2])).series
  expect(line).toMatchObject({ markPoint: { data: [{}, {}, { name: '阶段低点 $0.00000345' }, { name: '阶段高点 $61015.92' }] } })
})

// From day 1 to day 6 the price falls from 80 to 70, by 12.5 per cent. A start at 0 gives null,
// while day 9 has no price and so yields no row at all.
test.each([[1, 3, 50], [1, 6, -12.5], [2, 2, 0], [7, 7, null], [1, 9, undefined]])('from day %i to day %i the change is %s', (start, end, rate) => {
  expect(compareRow({ code: 'a' }, prices, { start: march(start), end: march(end) })?.changeRate).toBe(rate)
})

test('west of Greenwich the picked day is the one that is priced and exported', () => {
  // At 0:00 UTC on 2 March it is still 1 March in New York.
  vi.stubEnv('TZ', 'America/New_York')
  const days = dayPrices([[Date.UTC(2021, 2, 2), 80], [Date.UTC(2021, 2, 2, 1), 81], [Date.UTC(2021, 2, 3), null], [Date.UTC(2021, 2, 4), 70]])
  const row = compareRow({ code: 'a', name: 'A' }, days, { start: march(1), end: march(3) })
  expect(row?.startTime).toBe(Date.UTC(2021, 2, 1))
  expect(row && csvLine(row, [row])).toEqual(['A', '2021-03-01', '80', '2021-03-03', '70', '-12.50%'])
})
