// The course of each compared coin over a range of days.
import { attempt, delay } from 'es-toolkit'
import { computed, type Ref } from 'vue'
import { joinRows, parseRows, rowsOnBeijingClock, type TimeRow } from '@/components/charts/time-rows'
import type { DayRange } from '@/components/controls/day-range'
import { rowsOf } from '@/core/api/envelope'
import { formatDates, timeOfDayNumber, whenBeijingShows } from '@/core/time'
import { joined, useReply } from '@/core/use-reply'
import { $formatDollarPrice } from '@/store'
import { askedFor, byCode } from './codes'

/** Where a coin's rows have each measure. Holders come in rows of their own. */
const columns = { price: 1, value: 3, turnover: 4, holders: 1 }
export type Measure = keyof typeof columns

/** Changes that follow each other within this time make one request. */
const PAUSE = 500

/** Told by their days alone, which are those of the range. A broken text costs that coin's line alone. */
const rowsOrNone = (text?: string | null) => attempt(() => parseRows(text ?? '', rowsOnBeijingClock))[1] ?? []

/** Rows with a column for each coin: amounts in the chosen currency, or addresses. */
export function useCourses(codes: Ref<string[]>, measure: Ref<Measure>, range: Ref<DayRange>) {
  let pause = 0
  const amounts = useReply((call, signal) => {
    if (!codes.value.length || measure.value === 'holders') return undefined
    const [begin, end] = range.value
    const sends = { code: codes.value.join(), type: 'd', begin: whenBeijingShows(begin.getTime()), end: whenBeijingShows(end.getTime()) } as const
    const paused = delay(pause, { signal })
    pause = PAUSE
    return paused.then(() => call('compareTrends', sends), () => undefined).then(askedFor(codes.value))
  }, { read: ({ charts }, reply) => byCode(reply.codes, charts, ({ value }) => rowsOrNone(value)) })

  const holders = useReply((call) => {
    if (!codes.value.length || measure.value !== 'holders') return undefined
    const [begin, end] = range.value
    const days = { begintime: formatDates(begin, 'yyyyMMdd'), endtime: formatDates(end, 'yyyyMMdd') }
    return call('compareHolders', { codes: codes.value.join(), ...days }).then(askedFor(codes.value))
  }, {
    read: (data, reply) => byCode(reply.codes, data.holders, ({ holdcoin }) =>
      rowsOf(holdcoin?.list).filter(({ updatedate }) => updatedate).map(({ updatedate, addrcount }): TimeRow => [timeOfDayNumber(updatedate), addrcount])),
  })

  const shown = () => measure.value === 'holders' ? holders : amounts
  function courseOf(code: string) {
    // converted before they are drawn, so that the axis has round steps in any currency
    const rate = measure.value === 'holders' ? 1 : $formatDollarPrice(1)
    return (shown().data.value?.get(code) ?? []).map((row): TimeRow => [row[0], Number(row[columns[measure.value]]) * rate || null])
  }
  return {
    rows: computed(() => joinRows(codes.value.map(courseOf))),
    load: joined(amounts.load, holders.load),
  }
}
