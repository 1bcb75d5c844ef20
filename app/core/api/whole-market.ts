// The whole market over time and in shares, and the markets outside of it.
import type { List } from './envelope'

export type MarketPeriod = '7d' | '1m' | '3m' | '6m' | '1y' | 'all'

export interface MarketLineRow {
  /** A coin; "ALL" for all of them together, "btc全球指数" for the price of bitcoin. */
  symbol: string
  /** Days with their US dollars: "20211110#2.9e12,20211111#…". Over the whole past, the price's days come as milliseconds. */
  line_data: string
}

export interface TopCoinRow {
  /** 1 by market value, 2 by the volume of 24 hours. */
  type: number
  symbol: string
  /** US dollars. */
  totalvlue: number
  /** Of the whole market, in per cent. */
  percentage: number
}

/** A share index, gold or oil. */
export interface OuterDiskRow {
  code: string
  name: string
  price: number
  /** Against the last close, as an amount and in per cent. */
  changevolume: number
  changerate: number
  open: number
  close: number
  /** Turnover. */
  amount: number
  high: number
  low: number
}

export interface WholeMarket {
  gobalMarketcapChar: { sends: { type: MarketPeriod }, data: List<MarketLineRow> }
  gobalVolChar: { sends: { type: MarketPeriod }, data: List<MarketLineRow> }
  mcTop20: { data: List<TopCoinRow> }
  /** How many coins fall in each class of change, from the greatest rise to the greatest fall. */
  distribution: { data: { fallrise: { data: List<number> } } }
  outerDisk: { data: List<OuterDiskRow> }
}
