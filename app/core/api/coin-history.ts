// A coin's past: its prices, its rank, and where it is traded. Amounts are in US dollars, changes and shares in per cent.
import type { List, PerPage } from './envelope'

/** A day, a week, months, a year, this year, all. */
export type TrendPeriod = 'd' | 'w' | 'm' | '2m' | '3m' | '6m' | 'y' | 'ydt' | 'all'

/** Lists of [milliseconds, price, price in bitcoin, value in circulation, turnover], joined by commas without brackets around them all. */
interface TrendText { value: string }

/** The first seven figures are yesterday's. */
export type PriceSummary = Partial<Record<
  | 'openprice' | 'closedprice' | 'high' | 'low' | 'vol' | 'changerate' | 'change'
  | `${'high' | 'low'}_${'week' | 'month' | '3month' | 'his'}` | 'fallrate_ath', number
>>

/** One figure for each month, January first; 0 for a month without any. */
interface YearOfMonths { year: number, list: List<number> }

interface DayOfPrices extends Partial<Record<'openprice' | 'high' | 'low' | 'closeprice' | 'vol' | 'marketcap', number>> {
  /** 2021-03-01T00:00:00 */
  tickertime?: string
}

export interface PriceHistory {
  data?: PriceSummary | null
  /** The changes of this year and the last, in this order. */
  changeratekline: List<YearOfMonths>
  highpricekline: List<YearOfMonths>
  list: List<DayOfPrices>
}

export interface CoinHistory {
  /** `all_d_kline` asks for one row for each day of the coin's life. */
  coinCharData: { sends: { code: string, type: TrendPeriod | 'all_d_kline' }, body: TrendText, data: TrendText }
  /** The days of a year, oldest first. */
  coinDayPrices: { sends: { code: string, type: 'y' }, data: { list: List<readonly [milliseconds: number, price?: number, ...further: number[]]> } }
  /** The last of the quote currencies stands for all others. */
  coinTrade: { sends: { code: string }, data: List<{ name?: string, percent?: number }> }
  /** Times are milliseconds. From 1000000 on there was no rank. */
  coinHistoryRankChart: { sends: { code: string }, data: List<{ ticker_time: number, rank_no: number }> }
  /** The two days are written as 20210301, and count for `list` alone. */
  coinHistoryMarket: { sends: PerPage & { coincode: string, begintime: string, endtime: string }, data: PriceHistory }
  /** The id of the pair whose candles stand for the coin. */
  klineDefaultTickerid: { sends: { coincode: string }, data: string }
}
