// The futures of the large coins: liquidations, open interest and turnover. Amounts are in US dollars, shares in per cent.
import type { List } from './envelope'

/** The last 30 days: a value for each of the exchanges, in their order. */
interface ExchangeDays {
  exchanges: List<string>
  kline: List<readonly [seconds: number, ...values: number[]]>
}

export interface LiquidationDays {
  jd30: List<readonly [seconds: number, long: number, short: number]>
  jd30e?: ExchangeDays
}

export interface CoinLiquidationRow {
  /** "_" stands for all other coins. */
  symbol: string
  data?: readonly [amount?: number, orders?: number, longShare?: number, shortShare?: number]
}

export type LiquidationPeriod = '1h' | '4h' | '24h'

export interface ExchangeLiquidationRow {
  /** Its code. */
  platform: string
  platform_name: string
  logo?: string
  data?: readonly [amount?: number, longShare?: number, shortShare?: number, share?: number, long?: number, short?: number, orders?: number]
}

type OfOneSize = readonly [amount?: number, longShare?: number, shortShare?: number]

/** A day's index price, and what was liquidated in big, medium and small orders. */
export interface OrderSizeDay { time: number, price?: number, b?: OfOneSize, m?: OfOneSize, s?: OfOneSize }

export interface HoldingRow { platform_name: string, logo?: string, vol?: number }

/** The figures are those of 24 hours. */
interface DealRow { platform_name: string, logo?: string, data?: readonly [quantity?: number, amount?: number, change?: number] }

export interface FuturesData {
  /** No symbol, or an empty one, asks for all coins. */
  liquidationDays: { sends: { symbol?: string }, data: LiquidationDays }
  liquidationByCoin: { data: Record<'h1' | 'h4' | 'h24', List<CoinLiquidationRow>> }
  /** The first row is the whole market. */
  liquidationByExchange: { sends: { timetype: LiquidationPeriod }, data: List<ExchangeLiquidationRow> }
  liquidationBySize: { sends: { type: '30day', symbol: string }, data: { funds: List<OrderSizeDay> } }
  futuresHolding: { sends: { symbol: string }, data: { list: List<HoldingRow>, jd30?: ExchangeDays } }
  /** The first row is the whole market, and has no name. */
  futuresDeal: { sends: { symbol: string }, data: { list: List<DealRow>, jd30?: ExchangeDays } }
}
