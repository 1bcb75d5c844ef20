import { $isToday, formatDates } from '@/core/time'

const DAY = 86_400_000
const nearDays = ['昨天', '今天', '明天']

/** The day of a moment (in seconds): 昨天, 今天, 明天, else month and day. */
export function dayLabel(seconds: number): string {
  const time = seconds * 1000
  return nearDays.find((_, place) => $isToday(time - (place - 1) * DAY)) ?? formatDates(time, 'M月d日')
}
