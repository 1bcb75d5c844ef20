// The trusts of the fund manager 灰度. Money is in US dollars, times in seconds; changes, fees and premiums are fractions.
import type { List } from './envelope'

/** What one trust holds. */
export interface TrustPosition {
  coinsymbol: string
  coincode: string
  grayname?: string
  /** Coins held, their value, and what they are estimated to have cost. */
  contractamount?: number
  contractvalue?: number
  lastcost?: number
  lastvalue_30day?: number
  /** Of a share: the trust's own price, that of the secondary market, and the premium of the second. */
  price?: number
  secprice?: number
  rate?: number
  /** In coins. */
  change_24h?: number
  change_week?: number
  change_30day?: number
}

/** Who names a price for a share: the secondary market, or the trust. */
export type ShareMarket = 'market' | 'grayscale'
/** A day, a month, three, twelve, this year, and since the founding. */
export type ShareSpan = 'pre' | 'month' | '3month' | 'year' | 'toyear' | 'total'

export type TrustInfo = Partial<Record<
  | 'tickertime' | 'established_time' | 'shares_outstanding' | 'annual_fee' | 'per_share' | 'aum'
  | `${ShareMarket}_price` | `${ShareMarket}_price_change_percent` | `${ShareMarket}_price_change_percent_${ShareSpan}`,
  number
>>

/** An institution that holds shares of the BTC trust. */
export interface Shareholder {
  orgdate: number
  name: string
  /** This is its first subscription. */
  isnew?: boolean
  amount?: number
  value?: number
  amountchange?: number
  valuechange?: number
}

export type CostRow = readonly [time: number, held: number, value: number, cost: number, averageCost: number]
type HoldingRow = readonly [time: number, price: number, held: number, value: number, added: number, addedValue: number]

export interface Fund {
  /** `rate` is the change of the total, in per cent. */
  grayposition: { data: { list: List<TrustPosition>, total?: number, rate?: number } }
  gBtcInfo: { sends: { coincode: string }, data: TrustInfo }
  gBtcTrend: { sends: { coincode: string }, data: List<readonly [time: number, marketPrice: number, trustPrice: number]> }
  /** Newest first. */
  index_openinterest: { sends: { symbol: string }, data: { index: List<HoldingRow> } }
  /** Newest first, by the day and by the period `type`: 1 day, 2 week, 3 month, 4 quarter. */
  grayScaletotalData: { sends: { symbol: string, type: number, length: number }, data: { interestday: List<CostRow>, interest: List<CostRow> } }
  Index_Orgnization: { data: { list: List<Shareholder>, time?: number } }
}
