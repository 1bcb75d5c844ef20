/*
 * Turns a range of days into request parameters, and the reply into what the history page shows:
 * summary, yearly rows of months, and days. Missing parts get defaults here, such as an empty
 * summary.
 */
import type { DayRange } from '@/components/controls/day-range'
import type { PriceHistory } from '@/core/api/coin-history'
import { rowsOf } from '@/core/api/envelope'
import { formatDates } from '@/core/time'

/** How many days are shown until the reader chooses. */
export const FIRST_DAYS = 30

/**
 * Both days are sent as yyyyMMdd, and the page is fixed at 1.
 */
export const rangeParams = ([first, last]: DayRange) => ({ begintime: formatDates(first, 'yyyyMMdd'), endtime: formatDates(last, 'yyyyMMdd'), page: 1 })

/** Every year gets all its twelve months; 0 stands for no figure. */
const yearsOf = (years: PriceHistory['highpricekline']) => rowsOf(years).filter(({ year }) => year).map(({ year, list }) => ({
  year, months: Array.from({ length: 12 }, (_, month) => list?.[month] ?? 0),
}))

/**
 * Of the changes only the last two years of the reply stay, the last one first: 2021, 2022, 2023
 * become 2023, 2022. The reversal works on the new array from yearsOf, so the reply keeps its
 * order. A day's date is the part of its time before the T, or empty.
 */
export const historyOf = ({ data, changeratekline, highpricekline, list }: PriceHistory) => ({
  summary: data ?? {},
  changes: yearsOf(changeratekline).reverse().slice(0, 2),
  highs: yearsOf(highpricekline),
  days: rowsOf(list).map(day => ({ ...day, date: day.tickertime?.split('T')[0] ?? '' })),
})

export type Year = ReturnType<typeof yearsOf>[number]
export type Day = ReturnType<typeof historyOf>['days'][number]
