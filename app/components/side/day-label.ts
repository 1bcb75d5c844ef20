import { formatDates } from '@/core/time'

const DAY = 86_400_000
const nearDays = ['昨天', '今天', '明天']
const midnight = (time: number) => new Date(time).setHours(0, 0, 0, 0)

/** The day of a moment (in seconds): 昨天, 今天, 明天, else month and day; `withYear` tells the years before this one too. */
export function dayLabel(seconds: number, withYear = false): string {
  if (!seconds) return '--'
  const time = seconds * 1000
  const isOld = withYear && new Date(time).getFullYear() < new Date().getFullYear()
  const daysAhead = Math.round((midnight(time) - midnight(Date.now())) / DAY)
  return nearDays[daysAhead + 1] ?? formatDates(time, isOld ? 'yyyy年M月d日' : 'M月d日')
}
