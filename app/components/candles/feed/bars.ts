import { sortBy, uniqBy } from 'es-toolkit'
import type { KlineBar, PushedMinute } from '@/core/api/kline'
import { rowsOf, type List } from '@/core/api/envelope'

/** One candle; it begins at `timestamp`, in milliseconds. */
export type Bar = { timestamp: number, open: number, high: number, low: number, close: number, volume: number }

export const MINUTE = 60_000
const DAY = 1440 * MINUTE

/** Nothing for a row without its time or one of its prices. */
function barOf(figures: readonly (number | string)[]): Bar[] {
  const [seconds = 0, open = 0, high = 0, low = 0, close = 0, volume = 0] = figures.map(Number)
  const isWhole = [seconds, open, high, low, close].every(figure => figure > 0 && Number.isFinite(figure))
  return isWhole ? [{ timestamp: seconds * 1000, open, high, low, close, volume: volume || 0 }] : []
}

/** Oldest first and each bar once, also where a page repeats one: the chart would go back in time there. */
export function readHistory(rows: List<KlineBar>, isSpecialVol: boolean): Bar[] {
  const bars = rowsOf(rows).filter(Array.isArray)
    .flatMap(([time, high, open, low, close, volume, second]) => barOf([time, open, high, low, close, isSpecialVol ? second : volume]))
  return sortBy(uniqBy(bars, bar => bar.timestamp), ['timestamp'])
}

export const readMinutes = (rows: readonly PushedMinute[], isSpecialVol: boolean) =>
  rows.flatMap(([time, second, open, close, high, low, volume]) => barOf([time, open, high, low, close, isSpecialVol ? second : volume]))

/** Milliseconds that a bar lasts. A month's bar may begin on the eve of its month, by our clock. */
function lengthOf({ timestamp }: Bar, minutes: number): number {
  if (minutes < 43200) return minutes * MINUTE
  const within = new Date(timestamp + DAY)
  return new Date(Date.UTC(within.getUTCFullYear(), within.getUTCMonth() + 1, 0)).getUTCDate() * DAY
}

/** The range of a minute never shrinks by itself: what told more of the same one was wrong. */
export const isTakenBack = (before: Bar, minute: Bar) =>
  minute.timestamp === before.timestamp && (minute.high < before.high || minute.low > before.low)

/** A push tells the volume of its minute so far. What the history has counted of the very first one is unknown: it adds nothing. */
function addedVolume(minute: Bar, before?: Bar): number {
  if (!before) return 0
  return before.timestamp === minute.timestamp ? Math.max(0, minute.volume - before.volume) : minute.volume
}

/**
 * A bar of a chart of so many `minutes` after a pushed minute: the same one, grown, or the next. `before` is the push from which its volume counts,
 * `newest` the newest minute so far, when this one is a late word on another.
 * Nothing when only the service can tell: where a day, week or month begins, or what happened in bars that were missed.
 */
export function mergeMinute(bar: Bar, minutes: number, minute: Bar, before?: Bar, newest = minute): Bar | undefined {
  const length = lengthOf(bar, minutes)
  const barsAhead = Math.floor((minute.timestamp - bar.timestamp) / length)
  if (barsAhead < 0) return bar
  if (barsAhead > 0) return barsAhead === 1 && length < DAY ? { ...minute, timestamp: bar.timestamp + length } : undefined
  const isOvertaken = newest.timestamp > minute.timestamp && newest.timestamp < bar.timestamp + length
  return {
    ...bar,
    high: Math.max(bar.high, minute.high, minute.close),
    low: Math.min(bar.low, minute.low, minute.close),
    close: isOvertaken ? bar.close : minute.close,
    volume: minute.timestamp === bar.timestamp && !isOvertaken ? minute.volume : bar.volume + addedVolume(minute, before),
  }
}

/** A bar evened out with the evened bar before it. */
export function heikinAshi(bar: Bar, before: Pick<Bar, 'open' | 'close'> = bar): Bar {
  const open = (before.open + before.close) / 2
  const close = (bar.open + bar.high + bar.low + bar.close) / 4
  return { ...bar, open, close, high: Math.max(bar.high, open), low: Math.min(bar.low, open) }
}
