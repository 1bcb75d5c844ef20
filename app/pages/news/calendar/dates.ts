// Days of the machine's time zone, each as its midnight. They are counted by the calendar: a day isn't always 24 hours long.
import { chunk, range } from 'es-toolkit'
import { nearDay } from '@/components/side/day-label'
import { formatDates, weekdayOf } from '@/core/time'

export const addDays = (day: Date, count: number) => new Date(day.getFullYear(), day.getMonth(), day.getDate() + count)
export const sundayOf = (day: Date) => addDays(day, -day.getDay())

/** The 1st of a day's month, or of the month so many later. */
export const monthOf = (day: Date, later = 0) => new Date(day.getFullYear(), day.getMonth() + later)

/** Sunday to Saturday around a day. */
export const weekOf = (day: Date) => range(7).map(place => addDays(sundayOf(day), place))

/** The weeks of a day's month, completed with days of the months before and after. */
export function monthGrid(day: Date): Date[][] {
  const first = monthOf(day)
  const length = addDays(monthOf(day, 1), -1).getDate()
  const weeks = Math.ceil((first.getDay() + length) / 7)
  return chunk(range(weeks * 7).map(place => addDays(sundayOf(first), place)), 7)
}

export const secondsOf = (time: Date) => Math.round(time.getTime() / 1000)

export const weekdays = [...'日一二三四五六']
const monthNumerals = [...'一二三四五六七八九十', '十一', '十二']

export const monthName = (day: Date) => `${monthNumerals[day.getMonth()]}月`
export const dayText = (day: Date) => formatDates(day, 'yyyy年MM月dd日')
export const monthText = (day: Date) => formatDates(day, 'yyyy年MM月')

/** The day of a moment (in seconds): 昨天, 今天, 明天, else its whole date with the weekday. */
export function fullDayLabel(seconds: number): string {
  if (!seconds) return '--'
  const time = seconds * 1000
  return nearDay(time) ?? `${formatDates(time, 'yyyy年M月d日')} ${weekdayOf(time)}`
}
