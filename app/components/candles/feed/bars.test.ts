/*
 * Checks how a pushed minute grows a bar, opens the next or leaves the question to the service,
 * and how the service's rows become bars. Both tables of merges start from the one bar `open`, so
 * an expected value that spreads it shows just what the push has changed.
 */
import { expect, test } from 'vitest'
import { mergeMinute, MINUTE, readHistory, readMinutes, type Bar } from './bars'

/**
 * February of a leap year: its month's bar must last 29 days, not 30 or 28.
 */
const START = Date.UTC(2024, 1, 1)
const open: Bar = { timestamp: START, open: 10, high: 20, low: 5, close: 12, volume: 100 }
/**
 * High and low lie within those of `open`, so the range moves only where `more` says so.
 */
const minute = (n: number, volume: number, more: Partial<Bar> = {}): Bar =>
  ({ timestamp: START + n * MINUTE, open: 12, high: 14, low: 11, close: 13, volume, ...more })

// Going from 7 to 9 within a minute adds 2, which makes 102; a new minute adds its whole 9, which
// makes 109. Minute 6 lies one bar of five ahead, so a bar opens at minute 5; minute 10 lies two
// ahead, which gives nothing.
test.each<[string, number, Bar, Bar | undefined, Bar | undefined]>([
  ['a minute tells its own volume', 1, minute(0, 120), minute(0, 110), { ...open, close: 13, volume: 120 }],
  ['the first push is in the history already', 5, minute(2, 7), undefined, { ...open, close: 13 }],
  ['the same minute adds what is new', 5, minute(2, 9), minute(2, 7), { ...open, close: 13, volume: 102 }],
  ['the next minute adds all', 240, minute(60, 9, { high: 21, low: 4 }), minute(59, 7), { ...open, high: 21, low: 4, close: 13, volume: 109 }],
  ['the next bar opens', 5, minute(6, 3), minute(4, 7), minute(5, 3)],
  ['an older minute changes nothing', 5, minute(-1, 3), undefined, open],
  ['a bar was missed', 5, minute(10, 3), undefined, undefined],
  ['the day is over', 1440, minute(1440, 3), undefined, undefined],
  ['the last minute of February', 43200, minute(29 * 1440 - 1, 3), undefined, { ...open, close: 13 }],
  ['the first of March', 43200, minute(29 * 1440, 3), undefined, undefined],
])('%s', (_, minutes, pushed, before, merged) => {
  expect(mergeMinute(open, minutes, pushed, before)).toEqual(merged)
})

// With bars of one minute the newest push lies outside the bar, so the late one sets close and
// volume. With bars of five it lies inside: the close stays 12, and the volume grows by 9 - 7.
test.each<[string, number, Bar, Partial<Bar>]>([
  ['closes its own bar', 1, minute(1, 5), { high: 30, close: 13, volume: 9 }],
  ['is a part of a bar that goes on', 5, minute(1, 5), { high: 30, close: 12, volume: 102 }],
  ['closes its own bar under one from the future', 5, minute(60, 5), { high: 30, close: 13, volume: 9 }],
])('the last word on a minute, after the first on another, %s', (_, minutes, newest, mended) => {
  expect(mergeMinute(open, minutes, minute(0, 9, { high: 30 }), minute(0, 7), newest)).toEqual({ ...open, ...mended })
})

test('both orders of columns give the same bar, and a broken row gives none', () => {
  const bar = { timestamp: 60_000, open: 2, high: 4, low: 1, close: 3 }
  expect(readHistory([[60, 4, 2, 1, 3, 50, 7], [120, 4, 2, 1, NaN, 50, 7]], false)).toEqual([{ ...bar, volume: 50 }])
  expect(readHistory([[60, 4, 2, 1, 3, 50, 7]], true)).toEqual([{ ...bar, volume: 7 }])
  // Pushed rows order their columns differently from the history and may hold strings; the flag
  // picks 7 or 50 as the volume.
  expect([true, false].flatMap(second => readMinutes([['60', '7', '2', 3, '4', 1, '50']], second))).toEqual([{ ...bar, volume: 7 }, { ...bar, volume: 50 }])
})

test('a page that repeats a row, or brings one late, gives each bar once, oldest first', () => {
  const rows = [3, 2, 3, 4, 2].map(minute => [60 * minute, 4, 2, 1, 3, 50, 7] as const)
  expect(readHistory(rows, false).map(({ timestamp }) => timestamp / MINUTE)).toEqual([2, 3, 4])
})
