// The trusts of the fund manager 灰度. Money is in US dollars, times in seconds; changes, fees and premiums are fractions.
import type { List } from './envelope'

type Figure = number | null

/** What one trust holds. */
export interface TrustPosition {
  coinsymbol: string
  coincode: string
  grayname?: string
  /** Coins held, their value, and what they are estimated to have cost. */
  contractamount?: Figure
  contractvalue?: Figure
  lastcost?: Figure
  lastvalue_30day?: Figure
  /** Of a share: the trust's own price, that of the secondary market, and the premium of the second. */
  price?: Figure
  secprice?: Figure
  rate?: Figure
  /** In coins. */
  change_24h?: Figure
  change_week?: Figure
  change_30day?: Figure
}

/** Who names a price for a share: the secondary market, or the trust. */
export type ShareMarket = 'market' | 'grayscale'
/** A day, a month, three, twelve, this year, and since the founding. */
export type ShareSpan = 'pre' | 'month' | '3month' | 'year' | 'toyear' | 'total'

export type TrustInfo = Partial<Record<
  | 'tickertime' | 'established_time' | 'annual_fee' | 'per_share' | 'aum'
  | `${ShareMarket}_price` | `${ShareMarket}_price_change_percent` | `${ShareMarket}_price_change_percent_${ShareSpan}`,
  Figure
>> & { shares_outstanding?: Figure | string }

/** An institution that holds shares of the BTC trust. */
export interface Shareholder {
  orgdate: number
  name: string
  /** This is its first subscription. */
  isnew?: boolean
  amount?: Figure
  value?: Figure
  amountchange?: Figure
  valuechange?: Figure
}

export type CostRow = readonly [time: number, held: number, value: number, cost: number, averageCost: number]
type HoldingRow = readonly [time: number, price: number, held: number, value: number, added: number, addedValue: number]

export interface Fund {
  /** `rate` is the change of the total, in per cent. */
  grayposition: { data: { list: List<TrustPosition>, total?: Figure, rate?: Figure } }
  gBtcInfo: { sends: { coincode: string }, data: TrustInfo }
  gBtcTrend: { sends: { coincode: string }, data: List<readonly [time: number, marketPrice: number, trustPrice: number]> }
  /** Newest first. */
  index_openinterest: { sends: { symbol: string }, data: { index: List<HoldingRow> } }
  /** Newest first, by the day and by the period `type`: 1 day, 2 week, 3 month, 4 quarter. */
  grayScaletotalData: { sends: { symbol: string, type: number, length: number }, data: { interestday: List<CostRow>, interest: List<CostRow> } }
  Index_Orgnization: { data: { list: List<Shareholder>, time?: Figure } }
}
