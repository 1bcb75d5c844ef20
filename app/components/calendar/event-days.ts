import { groupBy } from 'es-toolkit'
import type { CoinEvent } from '@/core/api/overview'
import { formatDates } from '@/core/time'

/** One list for each local date, in the order in which the dates first occur. */
export const eventsByDay = (events: readonly CoinEvent[]): CoinEvent[][] =>
  Object.values(groupBy(events, event => formatDates(event.begin_date * 1000)))
