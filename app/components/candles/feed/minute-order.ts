import type { Bar } from './bars'

/** How a pushed minute stands to those before it. */
export interface Place {
  /** From which push its volume counts: the last one on it, or else the newest. Nothing before the very first. */
  before?: Bar
  /** The last word on a minute that is over, after the first one on the next. */
  isLate: boolean
  /** Pushes go on behind the newest one: that was from the future, and counts no more. */
  isBack: boolean
}

/** Pushed minutes mostly come one after the other. This tells those that don't. */
export class MinuteOrder {
  newest?: Bar
  /** The last push on the minute before. */
  private closed?: Bar
  private wasLate = false

  take(minute: Bar): Place {
    const { newest, closed } = this
    const isBehind = newest !== undefined && minute.timestamp < newest.timestamp
    const isLate = isBehind && !this.wasLate
    this.wasLate = isLate
    if (isLate) this.closed = minute
    else this.newest = minute
    if (newest && minute.timestamp > newest.timestamp) this.closed = newest
    const known = [newest, closed].find(push => push?.timestamp === minute.timestamp)
    return { before: known ?? (isBehind ? minute : newest), isLate, isBack: isBehind && !isLate }
  }
}
