import type { Move } from '@/components/table/column'
import type { ChangeBasis } from '@/core/change'
import type { CoinRankRow } from '@/core/replies'

/** A coin as every list shows it; amounts in US dollars. */
export interface Coin {
  code: string
  symbol: string
  fullname: string
  logo: string
  /** Place in its list. */
  place: number
  price: number
  /** Direction of the price's last live move. */
  move: Move
  marketValue: number
  volume: number
  supply: number
  /** Share of the supply that changed hands in 24 hours, in per cent. */
  turnover: number
  /** Change of the price in per cent, by the moment from which it counts. */
  changes: Readonly<Record<ChangeBasis, number>>
  /** Prices of the last seven days. */
  week: readonly number[]
  mineable: boolean
  /** Came out of another coin. */
  forked: boolean
  /** Leads its sector. */
  leads: boolean
  tag?: string
}

export const coinPath = (code: string) => `/currencies/${encodeURIComponent(code)}/`

/** Prices that the service joins by ",". */
export const pricesOf = (text?: string | null) => text ? text.split(',').map(Number) : []

export function coinOfRanking(row: CoinRankRow): Coin {
  return {
    code: row.code,
    symbol: row.name,
    fullname: row.fullname ?? '',
    logo: row.logo,
    place: row.rank,
    price: row.current_price_usd,
    move: 0,
    marketValue: row.market_value_usd,
    volume: row.vol_usd,
    supply: row.supply,
    turnover: row.turnoverrate,
    changes: { '24H': row.change_percent || 0, 'UTC8': row.changerate_utc8 || 0, 'UTC0': row.changerate_utc || 0 },
    week: pricesOf(row.kline_data),
    mineable: row.ismineable === 1,
    forked: row.isifo === 1,
    leads: Boolean(row.istap),
  }
}
