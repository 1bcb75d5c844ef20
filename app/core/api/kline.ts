// One pair or contract: its figures of the day, and its candles. Prices are in the pair's own quote currency.
import type { List } from './envelope'

export interface PairHeader {
  exchangecode?: string
  exchangename?: string
  logo?: string
  symbol?: string
  market?: string
  /** The kind of contract; empty for a spot pair. */
  contract?: string
  price?: number
  /** The price from which the change counts, and the change in per cent. */
  open?: number
  changerate?: number
  high?: number
  low?: number
  /** What changed hands in 24 hours: its worth, and in coins or contracts. */
  volume?: number
  amount?: number
  /** With "0" a trade's second quantity counts. */
  volumetype?: string
  /** The user follows it. */
  isfocus?: boolean
}

/** A bar of the history; `time` is its start in seconds. */
export type KlineBar = readonly [time: number, high: number, open: number, low: number, close: number, volume: number, secondVolume: number]

type Figure = number | string

/** A minute as the stream pushes it, where any figure may be a text. */
export type PushedMinute = readonly [time: Figure, secondVolume: Figure, open: Figure, close: Figure, high: Figure, low: Figure, volume: Figure]

export interface Kline {
  /** `area`: 24 counts the change over a day, 8 and 0 from midnight in that zone. */
  klinePrice: { sends: { tickerid: string, area?: number }, data: PairHeader }
  /** Bars of `period` minutes, oldest first, up to the one that holds the second `reach`. */
  klineHistory: { sends: { tickerid: string, period: number, reach: number, since: '', utc: 0 }, data: { kline: List<KlineBar> } }
}
