import { now } from './clock'
import type { Numeric } from './format'

const MINUTE = 60_000
const HOUR = 60 * MINUTE
const DAY = 24 * HOUR

/** A moment: a date, or milliseconds as number or text, where 0 stands for none. */
type Time = Date | number | string

const dateOf = (time: Time) => time instanceof Date ? time : new Date(Number(time) || NaN)
const twoDigits = (value: number) => String(value).padStart(2, '0')

/** Fills a pattern with the local time: y year, M month, d day, h hour (0 to 23), m minute, s second; one letter pads nothing. No moment gives "--". */
export function formatDates(time: Time, pattern = 'yyyy-MM-dd'): string {
  const date = dateOf(time)
  if (Number.isNaN(date.getTime())) return '--'
  const values: [letters: RegExp, value: number][] = [
    [/M+/, date.getMonth() + 1],
    [/d+/, date.getDate()],
    [/h+/, date.getHours()],
    [/m+/, date.getMinutes()],
    [/s+/, date.getSeconds()],
  ]
  const withYear = pattern.replace(/y+/, letters => String(date.getFullYear()).slice(-letters.length))
  return values.reduce((text, [letters, value]) =>
    text.replace(letters, run => run.length > 1 ? twoDigits(value) : String(value)), withYear)
}

export const formatDateTimeMinute = (time: Time) => formatDates(time, 'yyyy-MM-dd hh:mm')

/**
 * When the local clock shows what Beijing's does at a time. A day of the service is a day in China, wherever the reader is;
 * charts and patterns read the local clock.
 */
export function onBeijingClock(time: number): number {
  const shifted = (clock: number) => time + behindBeijing(clock)
  // the local clock may have changed between the two moments
  return shifted(shifted(time))
}

/** The moment at which Beijing's clock shows what the local one does at a time: when a day that was picked here begins there. */
export const whenBeijingShows = (time: number) => time - behindBeijing(time)

/** Milliseconds. */
const behindBeijing = (time: number) => (new Date(time).getTimezoneOffset() + 8 * 60) * MINUTE

/** Fills a pattern with a time that the service gives in seconds, where 0 stands for none. Without hours it tells a day. */
export function stampText(seconds: Numeric, pattern = 'yyyy-MM-dd'): string {
  const time = Number(seconds) * 1000
  return time ? formatDates(pattern.includes('h') ? time : onBeijingClock(time), pattern) : '--'
}

/** The day 20211110 as its local midnight, so that it reads the same in every zone; NaN for what is no day. */
export const timeOfDayNumber = (day: Numeric) => /^\d{8}$/.test(String(day)) ? Date.parse(String(day).replace(/(....)(..)(..)/, '$1-$2-$3T00:00')) : NaN

/** A moment to the second in UTC+8, wherever the reader is. No moment gives "--". */
export function beijingTime(time: Time): string {
  const date = new Date(dateOf(time).getTime() + 8 * HOUR)
  return Number.isNaN(date.getTime()) ? '--' : date.toISOString().slice(0, 19).replace('T', ' ')
}

/** How long ago something was: 刚刚, 5分钟前, 3小时前, 昨天, else the date. */
export function $updateTime(time: Time): string {
  const date = dateOf(time)
  const today = new Date(now())
  const ago = today.getTime() - date.getTime()
  if (ago < MINUTE) return '刚刚'
  if (ago <= HOUR) return `${Math.floor(ago / MINUTE)}分钟前`
  if (ago <= DAY) return `${Math.floor(ago / HOUR)}小时前`
  // the last day of the month before is shown as a date
  const isYesterday = isSameMonth(date, today) && date.getDate() === today.getDate() - 1
  return isYesterday ? '昨天' : formatDates(date, 'yyyy-MM-dd hh:mm')
}

const spans = [['year', 365 * DAY], ['month', 30 * DAY], ['day', DAY], ['hour', HOUR], ['minute', MINUTE]] as const

/** How far away a moment is, either way: 5分钟前, 3天后. */
export function fromNow(time: Time): string {
  const ahead = dateOf(time).getTime() - now()
  if (Number.isNaN(ahead)) return '--'
  const [unit, length] = spans.find(([, length]) => Math.abs(ahead) >= length) ?? ['second', 1000]
  return new Intl.RelativeTimeFormat('zh-CN').format(Math.round(ahead / length), unit)
}

export const isSameMonth = (a: Date, b: Date) => a.getFullYear() === b.getFullYear() && a.getMonth() === b.getMonth()
export const isSameDay = (a: Date, b: Date) => a.toDateString() === b.toDateString()

export const $isToday = (time?: Time | null) => time != null && isSameDay(dateOf(time), new Date(now()))

const midnight = (time: Time) => new Date(dateOf(time)).setHours(0, 0, 0, 0)

/** The midnight at which today began. */
export const startOfToday = () => midnight(now())

/** Days from today to the day of a moment: -1 for yesterday. */
export const daysAhead = (time: Time) => Math.round((midnight(time) - startOfToday()) / DAY)

const barMinutes: Readonly<Record<string, number>> = { line: 1, 1: 1, 5: 5, 15: 15, 30: 30, 60: 60, 240: 240 }
const longBars: Readonly<Record<string, 'day' | 'week' | 'month'>> = { 1440: 'day', D: 'day', 10080: 'week', '1W': 'week', 43200: 'month', '1M': 'month' }

/** When the open bar of a candle chart began. From a day on it is the last one of `bars`, which begin with their time in seconds. */
export function $getPeriodTime(interval: string, bars: readonly (readonly [seconds: number, ...unknown[]])[] = []): number | undefined {
  const today = new Date(now())
  const minutes = barMinutes[interval]
  if (minutes) return today.setHours(0, Math.floor((today.getHours() * 60 + today.getMinutes()) / minutes) * minutes, 0, 0)
  const span = longBars[interval]
  const last = bars.at(-1)
  if (span && last) return last[0] * 1000
  if (span === 'day') return today.setHours(8, 0, 0, 0)
  return span === 'month' ? new Date(today.getFullYear(), today.getMonth()).getTime() : undefined
}

/** 星期日 to 星期六; empty for no moment. */
export const weekdayOf = (time: Time) => ['星期日', '星期一', '星期二', '星期三', '星期四', '星期五', '星期六'][dateOf(time).getDay()] ?? ''
