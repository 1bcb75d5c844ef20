// The market at a glance, and its calendar.
import type { List, Paged, PerPage } from './envelope'

/** An event in the life of a coin. */
export interface CoinEvent {
  id: number
  /** Seconds: the day on which it takes place. */
  begin_date: number
  code: string
  symbol: string
  name: string
  native_name: string
  logo: string
  /** Importance, 0 to 3. */
  star?: number
  title: string
  type_id: number
  type_name: string
  type_color?: [string, string]
  /** Its source; may be empty. */
  link_url: string
}

/** A coin with a recent event; its change is that of the list's period, in per cent. */
interface EventQuote {
  code: string
  symbol: string
  name: string
  logo: string
  price_cny: number
  change_percent: number
}

/** The quotes of 24 hours or of 7 days. */
export interface EventQuotes {
  data: List<EventQuote>
}

/** How many coins rose and fell in 24 hours. */
export interface Moves {
  rise_count: number
  fall_count: number
}

/** The whole market, in US dollars. */
export interface MarketTotals {
  maketcap_value: number
  /** Of that value in seven days, as an amount and in per cent. */
  change_week: number
  change_percent_week: number
  volume: number
  /** How many coins and exchanges are recorded, and how many of them have a rank. */
  coins: number
  markets: number
  coin_ranking_count: number
  exchange_ranking_count: number
}

export interface Overview {
  trend: { data: { market: MarketTotals, fallrise: Moves } }
  eventsMenus: { sends: { imei: 'web' }, data: { menus: List<{ id: number, name: string }> } }
  /** `filter` is the range in days, back from now when below 0. */
  /** `isfocus` 1 keeps to the coins that the user follows. */
  eventsList: {
    sends: PerPage & { timestamp: number, type?: number, filter?: number, minstar?: number, isfocus?: number, tagcode?: string, coincode?: string }
    data: Paged<CoinEvent> & { page: number }
  }
  /** First the list of 24 hours, then that of 7 days. */
  eventsQuotes: { sends: { per_page: number }, data: List<EventQuotes> }
}
