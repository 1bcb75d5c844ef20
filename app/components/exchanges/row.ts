import { rowsOf, type List } from '@/core/api/envelope'
import type { FollowedExchangeRow, OlderFollowedExchangeRow, RankedExchangeRow, ViewedExchangeRow } from '@/core/api/exchange-lists'
import type { Numeric } from '@/core/format'
import { CLOSED } from './marks'

/** An exchange in a list. Amounts are in US dollars; what its endpoint doesn't tell is missing. */
export interface Exchange {
  code: string
  name: string
  logo: string
  /** The turnover of 24 hours, and its change in per cent. */
  volume?: Numeric
  change?: number
  assets?: Numeric
  pairs?: number
  /** The turnover of seven days, with the change that gives its line the colour. */
  week: { prices: number[], change?: number }
  /** From 0 to 10. */
  grade?: number
  popularity?: number
  rank?: number
  risk?: number
  country?: string
  /** Kinds of trading. */
  labels: string[]
  /** From 0 to 5. */
  stars?: number
}

/** The fields of an exchange under all their names. */
type AnyRow = Partial<Omit<RankedExchangeRow & FollowedExchangeRow & OlderFollowedExchangeRow & ViewedExchangeRow, 'volume'>>
  & { volume?: Numeric, assets?: Numeric }

/** Where an endpoint means the grade by `rank`, pass it as `tarvolin`. Beside a `platform`, `code` isn't the exchange's. */
export const exchangeOf = (row: AnyRow): Exchange => ({
  code: row.platform ?? row.code ?? row.id ?? '',
  name: row.platform_name || row.name || '',
  logo: row.logo ?? '',
  volume: row.volumn ?? row.volume ?? row.vol,
  change: row.change_volumn,
  assets: row.assets_usd ?? row.assets,
  pairs: row.pairnum ?? row.tradepair_count,
  week: { prices: String(row.kline_data).split(',').map(parseFloat).filter(Number.isFinite), change: row.change_volumn },
  grade: row.tarvolin,
  popularity: row.hotindex,
  rank: row.rank,
  risk: row.risk_level,
  country: row.country_name,
  labels: rowsOf(row.tags).map(({ code }) => code),
  stars: row.star,
})

/** The last figures of an exchange that has closed are no longer true. */
const withoutStaleFigures = (exchange: Exchange): Exchange =>
  exchange.risk === CLOSED ? { ...exchange, volume: undefined, change: undefined, assets: undefined, pairs: undefined } : exchange

export const exchangeRows = (rows: List<AnyRow>) => rowsOf(rows).map(row => withoutStaleFigures(exchangeOf(row)))
