/** The service's year-month-day hours:minutes:seconds, in short: 21/03/05 12:34. */
export const shortTime = (time?: string | null) => time?.slice(2, 16).replaceAll('-', '/') ?? ''

/** The first and the last day of a sale: 17/08/01 - 17/08/31. The service writes 1990-01-01 when nobody knows. */
export const salePeriod = (begins?: string | null, ends?: string | null) =>
  !begins || begins.startsWith('1990-01-01') ? '--' : [begins, ends].map(day => shortTime(day?.slice(0, 10)) || '--').join(' - ')

/** So many of all: 20/24. */
export const countOfAll = (count?: number, all?: number) => count == null ? '--' : `${count}/${all ?? '--'}`
