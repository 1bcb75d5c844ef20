// The figures, the calendar and the years of the countdown page.
import { h } from 'vue'
import { eventsByDay } from '@/components/calendar/event-days'
import type { Column } from '@/components/table/column'
import type { DataOf } from '@/core/api'
import { rowsOf } from '@/core/api/envelope'
import type { YearExtremes } from '@/core/api/halving'
import { asSent } from '@/core/format'
import { stampText } from '@/core/time'

/** Blocks from one halving to the next. */
const ERA = 210_000
const DIGITS = ['', ...'一二三四五六七八九']

/** Which halving comes at a block, in Chinese numerals. */
export function ordinalAt(height: number): string {
  const count = Math.round(height / ERA)
  if (!(count > 0 && count < 100)) return '--'
  const tens = Math.floor(count / 10)
  return [tens > 1 ? DIGITS[tens] : '', tens ? '十' : '', DIGITS[count % 10]].join('')
}

/** The day that the service names last comes first. */
export const readCalendar = ({ list }: DataOf<'v3events'>) =>
  eventsByDay(rowsOf(list)).reverse().map(events => ({ time: (events[0]?.begin_date ?? NaN) * 1000, events }))

/** The newest first, each with the width of its bar in px. */
export function readYears(list: DataOf<'reducehalfyearindex'>) {
  const spreadOf = (row: YearExtremes) => Math.max(0, row[5] ?? 0)
  const largest = Math.max(...rowsOf(list).map(spreadOf)) || 1
  return rowsOf(list).toReversed().map((row) => {
    const [year, high, highTime, low, lowTime, difference] = row
    return { year, high, highTime, low, lowTime, difference, width: 460 * spreadOf(row) / largest + 30 }
  })
}

type Year = ReturnType<typeof readYears>[number]

const priceOn = (price: number, time: number) => price ? h('span', [`$${asSent(price)} `, h('span', { class: 'day' }, `(${stampText(time)})`)]) : '--'

export const yearColumns: readonly Column<Year>[] = [
  { title: '时间', width: 150, align: 'left', kind: 'text', value: row => row.year },
  { title: '最低价', width: 240, align: 'left', kind: 'own', value: row => priceOn(row.low, row.lowTime) },
  { title: '最高价', width: 240, align: 'left', kind: 'own', value: row => priceOn(row.high, row.highTime) },
  {
    title: '高低差值', width: 590, align: 'left', kind: 'own',
    value: ({ difference, width }) => difference == null ? '--' : h('p', { class: 'spread' }, [h('i', { style: { width: `${width}px` } }), asSent(difference)]),
  },
]
