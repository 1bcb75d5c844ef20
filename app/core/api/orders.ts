// The offers and the last trades of one pair or contract, in its own quote currency.
import type { List } from './envelope'

type SentLevel = readonly [price: number, quantity: number]

/** Side 0 is a buy. The time is in milliseconds; on the stream, in seconds. */
type SentTrade = readonly [time: number, price: number, side: number, quantity: number, secondQuantity: number]

export interface Orders {
  /** The best offer of each side comes first. */
  futureDepth: { sends: { tickerid: string, per_page: number }, data: { sells: List<SentLevel>, buys: List<SentLevel> } }
  /** The newest comes first. */
  tradeData: { sends: { tickerid: string, per_page?: number }, data: { data: List<SentTrade> } }
}
