/*
 * Holds one ordered list of the trend's periods and derives two choices from it, so both keep the
 * same order and texts.
 */
import type { PeriodChanges } from '@/core/api/coin'
import type { TrendPeriod } from '@/core/api/coin-history'
import type { Choice } from '@/components/controls/choice'

const periods: readonly (Choice<TrendPeriod> & { change?: keyof PeriodChanges })[] = [
  { value: 'd', text: '24小时', change: 'change_day' },
  { value: 'w', text: '近7天', change: 'change_week' },
  { value: 'm', text: '近30天', change: 'change_month' },
  { value: '2m', text: '近60天' },
  { value: '3m', text: '近3月', change: 'change_threemonth' },
  { value: '6m', text: '近6月', change: 'change_sixmonth' },
  { value: 'y', text: '近1年', change: 'change_year' },
  { value: 'ydt', text: '今年来', change: 'change_thisyear' },
  { value: 'all', text: '所有', change: 'change_ico' },
]

/**
 * Drops '2m', which has no change field, and makes `change` certain in the type.
 */
export const periodsWithChange = periods.flatMap(({ change, ...period }) => change ? [{ ...period, change }] : [])
/**
 * Keeps '2m' but leaves out '6m'.
 */
export const fullScreenPeriods = periods.filter(({ value }) => value !== '6m')
