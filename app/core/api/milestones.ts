// How a coin, an exchange or a wallet has developed, and what it plans.
import type { List } from './envelope'

export interface Milestone {
  eventid: number
  /** The day, as it is shown. */
  time: string
  /** Marks an important one. */
  tag?: string
  title: string
  link?: string
}

export type CoinMilestone = Omit<Milestone, 'time' | 'tag'> & { eventdate: string, tagname?: string }

export interface Milestones {
  bigEven: { sends: { coincode: string }, data: List<CoinMilestone> }
  /** The kind (0 a coin, 1 an exchange, 2 a wallet) and the code follow the path. A wallet's own page names it once more, with `type` 3. */
  commonEvent: { sends: { per_page?: number, code?: string, type?: 3 }, data: List<Milestone> }
  /** The same for an exchange: 1 and its code follow the path. */
  exchange_develoop: { sends: { per_page: number, page: number }, data: List<Milestone> }
}
