// Coins side by side. Codes are sent joined by ",", and every list of a reply follows their order.
import type { List } from './envelope'

export interface CompareCoin {
  coincode: string
  coinsymbol?: string
  nativename?: string
  logo?: string
  /** US dollars. */
  price?: number
  changerate?: number
}

type Dollars = 'marketcap' | 'highest' | 'minimum' | 'turnover_day'
type Counts = 'max_supply' | 'current_supply' | 'circulation' | 'volume_day' | 'having_reward'
/** The two prices are in US dollars, the others count something; any may be told in words. */
type Told = 'issue_price' | 'crowd_price' | 'exchange_platnum' | 'holders' | 'yearcoin' | 'block_award'
type PerCents =
  | 'marketcap_rate' | 'ico_investment' | 'supply_rate' | 'yearinflation' | `holders_${10 | 20 | 50 | 100}`
  | 'up_day' | `change_${'week' | 'month' | 'threemonth' | 'year' | 'thisyear'}`
type Texts =
  | 'scene' | 'online_date' | 'issue_method' | 'publicchain'
  | 'mining_status' | 'block_speed' | 'excitation_mechanism' | 'core_algorithm' | 'half_time'

/** A figure that is 0 isn't known. */
export interface CompareIndicators extends Partial<Record<Dollars | Counts | PerCents, number> & Record<Told, number | string> & Record<Texts, string>> {
  /** Its sectors. */
  plate?: List<{ concert_id: string, concert_name: string }>
  /** From the day's lowest price to its highest, as a fraction. */
  amplitude_day?: number
  /** Who got the coins, in per cent. */
  coinallot?: List<{ name: string, value?: number }>
  /** Seconds. */
  genesis_block?: number
}

export interface Comparison {
  compareCoins: { sends: { coincode: string }, data: { coinlist: List<CompareCoin> } }
  coinCompare: { sends: { codes: string }, data: List<CompareIndicators> }
  /** Times in milliseconds. A `value` is rows joined by ",": [time, price, price in bitcoin, market value, turnover], in US dollars. */
  compareTrends: { sends: { code: string, type: 'd', begin: number, end: number }, data: { charts: List<{ value?: string }> } }
  /** Days are written 20240131. */
  compareHolders: {
    sends: { codes: string, begintime: string, endtime: string }
    data: { holders: List<{ holdcoin?: { list: List<{ updatedate: number, addrcount: number }> } | null }> }
  }
}
