import { rangeAfter, type PriceRange } from '@/components/candles/day-range'
import type { Move } from '@/components/table/column'
import type { ConceptCoinRow } from '@/core/api/concepts'
import type { CoinRankRow } from '@/core/api/rankings'
import type { ChangeBasis } from '@/core/change'
import type { PricePush } from '@/core/use-channels'

/** What has a live price, in US dollars, and maybe a range of prices, of the day or ever: `shownRange` tells it with the present one. */
export interface Priced extends PriceRange {
  /** Code of its coin: the amounts of one that is a currency have rates of their own. */
  code: string
  price: number
  /** Direction of the price's last live move. */
  move: Move
  /** Change of the price in per cent, by the moment from which it counts; missing where the service tells none. */
  changes: Readonly<Record<ChangeBasis, number | undefined>>
}

/** A coin as every list shows it; amounts in US dollars. */
export interface Coin extends Priced {
  symbol: string
  fullname: string
  logo: string
  /** Place in its list. */
  place: number
  marketValue: number
  volume: number
  supply: number

  // what not every list knows
  /** Share of the supply that changed hands in 24 hours, in per cent. */
  turnoverRate?: number
  /** Prices of the last seven days. */
  week?: readonly number[]
  mineable?: boolean
  /** Came out of another coin. */
  forked?: boolean
  /** Leads its sector. */
  leads?: boolean
  tag?: string
}

/** Address of a coin's page; empty for a coin that has none. */
export const coinPath = (code?: string | null) => code ? `/currencies/${encodeURIComponent(code)}/` : ''

/** Prices that the service joins by ",". */
export const pricesOf = (text?: string | null) => text ? text.split(',').map(Number).filter(Number.isFinite) : []

/** The changes of 24 hours, since midnight UTC+8 and since midnight UTC. */
export const changesOf = (day?: number, utc8?: number, utc0?: number): Priced['changes'] => ({ '24H': day, 'UTC8': utc8, 'UTC0': utc0 })

/** A row with a new price and the change since `basis`; the same one when nothing is new, or the price is missing: 0 is none. A missing change leaves the old one. */
export function withPrice<Row extends Priced>(row: Row, price: number, pushed: number, basis: ChangeBasis): Row {
  const change = Number.isNaN(pushed) ? row.changes[basis] : pushed
  const { low, high } = rangeAfter(row, row.price, price)
  const isNew = price !== row.price || change !== row.changes[basis] || low !== row.low || high !== row.high
  if (!(price > 0) || !isNew) return row
  return { ...row, price, low, high, move: Math.sign(price - row.price) || row.move, changes: { ...row.changes, [basis]: change } }
}

/** The same for a coin, whose market value goes with its price. */
export function coinWithPrice(coin: Coin, price: number, change: number, basis: ChangeBasis): Coin {
  const next = withPrice(coin, price, change, basis)
  return next.price === coin.price || !coin.price ? next : { ...next, marketValue: coin.marketValue * price / coin.price }
}

/** A pair or a contract after a push, which tells its own price too. A figure that is missing changes nothing. */
export function pairAfter<Row extends Priced & { ownPrice?: number }>(row: Row, [, ownPrice, price, change]: PricePush, basis: ChangeBasis): Row {
  const next = withPrice(row, price, change, basis)
  return !ownPrice || ownPrice === row.ownPrice ? next : { ...next, ownPrice }
}

/** What rankings and sectors call by the same names. */
export const sharedPart = (row: CoinRankRow | ConceptCoinRow) => ({
  code: row.code,
  logo: row.logo,
  move: 0,
  supply: row.supply,
  turnoverRate: row.turnoverrate,
  changes: changesOf(row.change_percent, row.changerate_utc8, row.changerate_utc),
  leads: row.istap,
  mineable: row.ismineable,
  forked: row.isifo,
})

export const coinOfRanking = (row: CoinRankRow): Coin => ({
  ...sharedPart(row),
  symbol: row.name,
  fullname: row.fullname ?? '',
  place: row.rank,
  price: row.current_price_usd,
  marketValue: row.market_value_usd,
  volume: row.vol_usd,
  week: pricesOf(row.kline_data),
})
