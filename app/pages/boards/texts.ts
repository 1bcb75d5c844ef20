import type { Numeric } from '@/core/format'

/** A turnover rate: 3%, 12.50%; what is below a hundredth counts as none. */
export function turnoverText(value?: Numeric): string {
  const rate = value === '' ? NaN : Number(value ?? NaN)
  if (Number.isNaN(rate)) return '--'
  if (rate < 0.01) return '0%'
  return `${Number.isInteger(rate) ? rate : rate.toFixed(3).slice(0, -1)}%`
}

/** The service's year-month-day hours:minutes:seconds, in short: 21/03/05 12:34. */
export const shortTime = (time?: string | null) => time?.slice(2, 16).replaceAll('-', '/') ?? ''

/** The first and the last day of a sale: 17/08/01 - 17/08/31. The service writes 1990-01-01 when nobody knows. */
export const salePeriod = (begins?: string | null, ends?: string | null) =>
  !begins || begins.startsWith('1990-01-01') ? '--' : [begins, ends].map(day => shortTime(day?.slice(0, 10)) || '--').join(' - ')

/** So many of all: 20/24. */
export const countOfAll = (count?: number, all?: number) => count == null ? '--' : `${count}/${all ?? '--'}`
