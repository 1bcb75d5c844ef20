// One coin: its record, and how its price has changed.
import type { CoinProfile } from './coin-project'
import type { List } from './envelope'

/** Amounts are in US dollars unless told, changes and shares in per cent. A figure that is 0 isn't known. */
export interface CoinInfo extends CoinProfile {
  code: string
  symbol: string
  name: string
  name_zh?: string
  logo: string
  /** 0 a coin, 1 a token. */
  cointype?: number
  /** Its sectors. */
  plate?: List<{ concert_id: string, concert_name: string, concert_change?: number }>

  price?: number
  /** Over 24 hours: as an amount, and in per cent. */
  change?: number
  change_percent?: number
  /** These four are in yuan: the day's highest and lowest price, the value in circulation, the day's turnover. */
  high?: number
  low?: number
  marketcap?: number
  vol?: number
  /** The highest and the lowest price ever, and their days as they are shown. */
  his_highest_usd?: number
  his_lowest_usd?: number
  his_highprice_time?: string
  his_lowprice_time?: string
  /** The price on its first day, and the gain since. */
  openprice?: number
  openprice_percent?: number
  /** The price of its crowd sale; whether that is public (0), never was (1) or is kept secret (2); the gain since. */
  icoprice_usd?: number
  icoprice_status?: number
  change_percent_ico?: number
  /** How many pairs it is traded in. */
  ticker_num?: number
  /** Seconds: when the figures were last made. */
  updatetime?: number

  marketcap_total_usd?: number
  /** Its share of the whole market's value. */
  marketcappercent?: number
  /** What changed hands in a day: in coins, and of the supply. */
  amount_day?: number
  turn_over?: number
  /** The day's volume against that of a usual day of the week. */
  ratio?: number
  btccorrelation?: number
  exchange_listcount?: number
  /** How many addresses hold it. */
  holders?: number

  isrank?: boolean
  /** From 999999 on there is none. */
  rank?: number
  isactive?: boolean
  ishighrisk?: boolean

  /** Coins in circulation, all that exist, and the most there can be: -1 for no limit. */
  supply?: number
  totalSupply?: number
  maxsupply?: number
  is_infinity_supply?: boolean

  supportfutures?: boolean
  supportoptions?: boolean
  supportetf?: boolean
  /** Users vote on it. */
  haslongshort?: boolean
}

/** Changes of the price in per cent; `change_ico` counts from the coin's beginning. */
export type PeriodChanges = Partial<Record<
  `change_${'day' | 'week' | 'month' | 'threemonth' | 'sixmonth' | 'year' | 'thisyear' | 'ico'}`, number
>>

export interface Coin {
  coinInfo: { sends: { code: string, addlink?: 1 }, data: CoinInfo }
  /** Its crowd sale; no page reads the answer. */
  coinIco: { sends: { code: string }, data: unknown }
  timeRangeChang: { sends: { code: string }, data: PeriodChanges }
}
