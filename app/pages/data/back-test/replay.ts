// A plan of fixed purchases, replayed over a coin's past. USDT counts as US dollars.
import { parseRows, valueAt } from '@/components/charts/time-rows'
import { format } from '@/core/format'
import { dayOfTime, dayPrices, timeOfDay, type DayPrice } from '../frame/day-prices'

const DAY = 86_400_000

export interface Past {
  /** The moment of its first row. */
  since?: number
  days: readonly DayPrice[]
  latestPrice: number
}

export function readPast(text: string): Past {
  const rows = parseRows(text).filter(row => valueAt(row, 0) !== null)
  return { since: rows[0]?.[0], days: dayPrices(rows), latestPrice: valueAt(rows.at(-1), 0) ?? 0 }
}

export interface Plan {
  amount: number
  start: string
  end: string
  /** Days from one purchase to the next. */
  every: number
  /** Nothing is bought at this price or above. */
  limit?: number
}

export interface Purchase {
  date: string
  /** The money put in on that day, its price, and the quantity that it bought. */
  fixedprice: number
  buyPrice: number
  buynum: number
  /** Money, quantity and average cost so far; no cost while nothing is held. */
  dindex: number
  totalNum: number
  fixaverage: number | null
}

export interface Outcome {
  records: Purchase[]
  /** The last record, which holds the totals. */
  total: Purchase
  /** At the latest price, whenever the plan ended. */
  value: number
  profit: number
}

/** A day without a price takes that of the day before it; days after the last price buy nothing. */
function purchaseDays(days: readonly DayPrice[], { start, end, every }: Plan): DayPrice[] {
  const until = Math.min(timeOfDay(end), timeOfDay(days.at(-1)?.day ?? ''))
  const due: DayPrice[] = []
  for (let time = timeOfDay(start); time <= until; time += every * DAY) {
    const day = dayOfTime(time)
    const known = days.findLast(other => other.day <= day)
    if (known) due.push({ day, price: known.price })
  }
  return due
}

/** Below 1 as above it: a column of growing quantities keeps its decimals. */
export const figureText = (value: number) => format(value, false, false, true)

/** Nothing where the plan buys on no day. */
export function replay({ days, latestPrice }: Past, plan: Plan): Outcome | undefined {
  const { amount, limit = Infinity } = plan
  let totalNum = 0
  const records = purchaseDays(days, plan).filter(({ price }) => price < limit).map(({ day, price }, before) => {
    const buynum = price ? amount / price : 0
    const dindex = (before + 1) * amount
    totalNum += buynum
    return { date: day, fixedprice: amount, buyPrice: price, buynum, dindex, totalNum, fixaverage: totalNum ? dindex / totalNum : null }
  })
  const total = records.at(-1)
  const value = Number((totalNum * latestPrice).toFixed(4))
  return total && { records, total, value, profit: value - total.dindex }
}
