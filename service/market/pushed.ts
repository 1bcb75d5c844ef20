import { range } from 'es-toolkit'
import { DAY, HOUR } from './time'

/** Code of a coin, a pair or an outside market → hour → the lowest and the highest price that was pushed in it. */
const pushed = new Map<string, Map<number, number[]>>()

const hourOf = (time: number) => Math.floor(time / HOUR)

/** Keeps a price that is pushed in mind for a day, in which no range that is told may leave it out, and gives it back. */
export function notePush(code: string, time: number, price: number): number {
  const hours = pushed.get(code) ?? new Map<number, number[]>()
  const prices = [price, ...hours.get(hourOf(time)) ?? []]
  pushed.set(code, hours.set(hourOf(time), [Math.min(...prices), Math.max(...prices)]))
  hours.delete(hourOf(time - DAY) - 1)
  return price
}

/** The extremes of what was pushed in each hour of a span. */
export const pushedBetween = (code: string, from: number, to: number) =>
  range(hourOf(from), hourOf(to) + 1).flatMap(hour => pushed.get(code)?.get(hour) ?? [])
