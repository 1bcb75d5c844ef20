// Where the date navigator stands, and where each of its controls leads.
import { addDays, monthOf, sundayOf } from './dates'

export const DAY_VIEW = 0
export const WEEK_VIEW = 1
export const MONTH_VIEW = 2
export type View = typeof DAY_VIEW | typeof WEEK_VIEW | typeof MONTH_VIEW

export interface Position {
  view: View
  /** The selected day. The selected week and month are those that hold it. */
  day: Date
  /** The first of the strip's seven months. */
  strip: Date
  /** The middle of the three years that the pop-up of months offers. */
  year: number
}

/** A view with everything gathered around a day. */
export const positionAt = (view: View, day: Date): Position =>
  ({ view, day, strip: monthOf(day), year: day.getFullYear() })

export const toDay = (from: Position, day: Date): Position => ({ ...from, view: DAY_VIEW, day })

export const toWeek = (from: Position, day: Date): Position => ({ ...from, day: sundayOf(day) })

/** A month out of the pop-up: the strip begins anew with it. */
export const toMonth = (from: Position, month: Date): Position => ({ ...from, day: month, strip: month })

export function toPresent(from: Position, today: Date): Position {
  const day = from.view === WEEK_VIEW ? sundayOf(today) : today
  return { ...from, day, strip: monthOf(today) }
}

/** A week or, in the month view, a month back or on. */
export function stepped(from: Position, step: -1 | 1): Position {
  return from.view === MONTH_VIEW
    ? { ...from, day: monthOf(from.day, step), strip: monthOf(from.strip, step) }
    : { ...from, day: addDays(from.day, 7 * step) }
}

/** The first day of what is selected. */
export const startOf = ({ view, day }: Position) => ({ [DAY_VIEW]: day, [WEEK_VIEW]: sundayOf(day), [MONTH_VIEW]: monthOf(day) })[view]
