import { now } from '@/core/clock'
import { daysAhead, formatDates } from '@/core/time'

/** 昨天, 今天 or 明天; nothing for any other day. */
export const nearDay = (time: number): string | undefined => ['昨天', '今天', '明天'][daysAhead(time) + 1]

/** The day of a moment (in seconds): 昨天, 今天, 明天, else month and day; `withYear` tells the years before this one too. */
export function dayLabel(seconds: number, withYear = false): string {
  if (!seconds) return '--'
  const time = seconds * 1000
  const isOld = withYear && new Date(time).getFullYear() < new Date(now()).getFullYear()
  return nearDay(time) ?? formatDates(time, isOld ? 'yyyy年M月d日' : 'M月d日')
}
