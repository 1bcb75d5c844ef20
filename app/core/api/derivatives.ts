// Futures and options, by exchange. Amounts are in US dollars, changes in per cent.
import type { List } from './envelope'

export interface DerivativesExchangeRow {
  /** Its code. */
  platform: string
  platform_name: string
  logo: string
  /** Its grade, 0 to 10. */
  rank?: number
  volume?: number
  /** The turnover of seven days. */
  kline_trend?: List<number>
}

export interface FuturesExchangeRow extends DerivativesExchangeRow {
  netinflow?: number
  /** In bitcoin's contracts. */
  openInterest?: number
  futuresmarkets?: number
  futurestype?: List<string>
}

export interface OptionsExchangeRow extends DerivativesExchangeRow {
  /** Below 0 there is no figure. */
  openinterest?: number
  optionsmarkets?: number
  optionstype?: List<string>
}

/** `rate_longshort` is the long positions divided by the short ones. */
export interface LongShortRow { exchangename: string, exchangelogo?: string, rate_longshort?: number }

/** An empty `symbol` stands for all other coins; `long_ratio` is in per cent. */
interface LiquidationRow { symbol?: string, volume?: number, count?: number, long_ratio?: number }

type Platforms = List<{ platform_name: string }>
/** A value for each of the platforms, in their order. */
type Days = List<readonly [seconds: number, ...values: number[]]>

export interface Derivatives {
  futures_list: { data: { list: List<FuturesExchangeRow> } }
  options_list: { data: { list: List<OptionsExchangeRow> } }
  longShortRatios: { sends: { coincode: string, pair2: string, ratetype: string, timetype: string }, data: List<LongShortRow> }
  /** The first row is the whole market. */
  liquidation: { sends: { timetype: '24H' }, data: List<LiquidationRow> }
  futuresStat: { sends: { type: 'open_interest' }, data: { stat_open_interest: Platforms, index_open_interest: Days } }
  optionsTrend: {
    data: {
      exchanges: Platforms
      vol_chart: Days
      openinterest_trend: Days
      /** Today's turnover. */
      amount?: number
      changerate_vol?: number
      openinterest?: number
      changerate_opi?: number
    }
  }
}
