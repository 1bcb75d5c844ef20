import { changesOf, pairAfter, withPrice, type Priced } from '@/components/coins/coin'
import { entryName } from '@/components/follow/group-entries'
import type { WatchRow } from '@/core/api/watch-list'
import type { ChangeBasis } from '@/core/change'
import { channelOf, type PricePush } from '@/core/use-channels'

/** An entry of the shown group: what was loaded, and beside it the figures that move. */
export interface Watched extends Priced {
  entry: WatchRow
  /** What tells it apart from the others. */
  name: string
  /** Place in its group, from 1. */
  place: number
  /** The exchange's own price, in the pair's market; a coin has none. */
  ownPrice?: number
}

/** A leveraged fund, such as BTC3S, bears the code of its coin, but one of it isn't one of those. */
const isFund = ({ symbol }: WatchRow) => /\d[LS]$/i.test(symbol)

export const watchedOf = (entry: WatchRow, at: number, group: readonly WatchRow[] = []): Watched => ({
  entry,
  name: entryName(entry, group),
  code: isFund(entry) ? '' : entry.coincode,
  place: at + 1,
  price: entry.price || 0,
  move: 0,
  ownPrice: entry.platform ? entry.last : undefined,
  changes: changesOf(entry.changerate, entry.changerate_utc8, entry.changerate_utc),
  high: entry.high,
  low: entry.low,
})

export const channelOfWatched = ({ entry }: Watched, basis: ChangeBasis) => channelOf(entry.platform ? 'marketticker' : 'ticker', entry.code, basis)

/** A coin is pushed in US dollars first, a pair in its own market and then in US dollars. */
export function watchedAfter(row: Watched, push: PricePush, basis: ChangeBasis): Watched {
  const [, price, , change] = push
  return row.entry.platform ? pairAfter(row, push, basis) : withPrice(row, price, change, basis)
}
