import { daysAhead, formatDates } from '@/core/time'

const nearDays = ['昨天', '今天', '明天']

/** The day of a moment (in seconds): 昨天, 今天, 明天, else month and day; `withYear` tells the years before this one too. */
export function dayLabel(seconds: number, withYear = false): string {
  if (!seconds) return '--'
  const time = seconds * 1000
  const isOld = withYear && new Date(time).getFullYear() < new Date().getFullYear()
  return nearDays[daysAhead(time) + 1] ?? formatDates(time, isOld ? 'yyyy年M月d日' : 'M月d日')
}
