import type { ConceptCoinRow } from '@/core/api/concepts'
import { pricesOf, sharedPart, type Coin } from './coin'
import { coinColumns as c } from './columns'

/** The coins of a sector, whose names carry two tags. */
export const sectorColumns = [
  c.place, { ...c.name, width: 196 }, c.marketValue, c.price, c.volume, { ...c.supply, width: 118 }, c.turnoverRate, { ...c.change, width: 90 }, c.week,
]

/** A coin in the list of a sector, from 0. */
export const coinOfConcept = (row: ConceptCoinRow, place: number): Coin => ({
  ...sharedPart(row),
  symbol: row.symbol,
  fullname: row.name,
  place: place + 1,
  price: row.current_price,
  marketValue: row.market_value,
  volume: row.volum_24h,
  week: pricesOf(row.kLine_week),
  tag: row.codetag,
})

/** A coin of a sector whose coins can all be mined, though the service may not say so of each. */
export const minedCoin = (coin: Coin): Coin => ({ ...coin, mineable: coin.mineable ?? true })
