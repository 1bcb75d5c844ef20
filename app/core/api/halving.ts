// Bitcoin's past, as the countdown to its halving tells it. Times are in seconds, prices in US dollars.
import type { List } from './envelope'
import type { CoinEvent } from './overview'

/** Unlike other series, these bring the value first. */
export type Readings = List<readonly [value: number, time: number]>

export type YearExtremes = readonly [year: string, high: number, highTime: number, low: number, lowTime: number, difference: number]

export interface Halving {
  /** The calendar of one coin, oldest first. */
  v3events: { sends: { coincode: string, per_page: number }, data: { list: List<CoinEvent> } }
  reducehalfyearindex: { data: List<YearExtremes> }
  /** Hashes a second. */
  computingpower: { data: Readings }
  reducehalfaddresstrend: { sends: { coincode: 'bitcoin' }, data: Readings }
  coindaysdestroyed: { data: Readings }
  tradingvolume: { data: Readings }
  /** Its share of the whole market, from 0 to 1. */
  reducehalfmarketvalue: { sends: { coincode: 'bitcoin' }, data: Readings }
}
