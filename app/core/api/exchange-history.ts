// How an exchange's figures went. Times are in seconds, amounts in US dollars.
import type { List } from './envelope'

/** A time, then values. */
export type Point = readonly [time: number, ...values: (number | null)[]]

interface ExchangeVolumeRow {
  timestamp: number
  /** Of all kinds of market together. */
  volume?: number
  spot?: number
  futures?: number
  options?: number
}

export type VolumeRange = '7day' | '1month' | '1year' | 'all'
export type PoolRange = '7day' | '30day' | '90day' | '1year' | 'all'

export interface ExchangeHistory {
  exchangehischarts: { sends: { exchangecode: string, timetype: VolumeRange }, data: List<ExchangeVolumeRow> }
  /** Liquidity pools: a value for each of `exchanges`. The empty code asks for all of them. */
  dexflowcell: { sends: { code: string, timetype: PoolRange }, data: { kline?: List<Point>, exchanges?: List<string> } }
  /** The exchange's code follows the path. A point has a count and a value for each coin of `pairs`; `asset` is the total. */
  exchanegasset: { sends: { pre: true }, data: { kline?: List<Point>, pairs?: List<string>, asset?: number } }
  /** The exchange's code follows the path; empty choices ask for the whole reserve. The second of `data` is the total. */
  risk_reverse: {
    sends: { symbol: string, market: 'USDT' | 'USD' | '' }
    data: { kline?: List<Point>, pairs?: List<string>, data?: List<number> }
  }
}
