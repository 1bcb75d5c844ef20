// Decentralised exchanges. Amounts are in US dollars, changes in per cent.
import type { List } from './envelope'

export interface DexExchangeRow {
  code: string
  name: string
  logo: string
  /** Names of its main nets. */
  coins?: List<string>
  settlement_modes?: List<string>
  vol?: number
  changerate?: number
  /** Trades of 24 hours, and the different addresses that made them. */
  ordercount?: number
  usercount?: number
}

export type DexPeriod = '30day' | '90day' | '1year' | 'all'

/** `code` is empty for all exchanges. */
interface DexTrend {
  sends: { timetype: DexPeriod, code: string }
  data: { exchanges: List<string>, kline: List<readonly [seconds: number, ...values: number[]]> }
}

export type DexIndex = readonly [
  volume?: number, volumeChange?: number, pool?: number, poolChange?: number,
  gwei?: number, etherPrice?: number, etherChange?: number, pending?: number,
]

export interface Dex {
  dexExchangeList: { data: List<DexExchangeRow> }
  dexExchangeTrend: DexTrend
  flowExchange: DexTrend
  dexIndexData: { data: { data: DexIndex | null } }
}
