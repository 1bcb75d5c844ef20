import type { ChangeBasis } from '@/core/change'
import type { ListedPair } from './listed-pair'

export type SortKey = 'price' | 'change'

/** Without one, a list stands as it came. */
export interface Order {
  by: SortKey
  direction: 'descending' | 'ascending'
}

/** A head that is pressed sorts downwards, then upwards, then not at all. */
export function nextOrder(now: Order | undefined, by: SortKey): Order | undefined {
  if (now?.by !== by) return { by, direction: 'descending' }
  return now.direction === 'descending' ? { by, direction: 'ascending' } : undefined
}

/** Pairs without the figure stand last, either way. */
export function inOrder(pairs: readonly ListedPair[], order: Order | undefined, basis: ChangeBasis): readonly ListedPair[] {
  if (!order) return pairs
  const sign = order.direction === 'ascending' ? 1 : -1
  function rank({ price, changes }: ListedPair) {
    const figure = (order?.by === 'price' ? price || undefined : changes[basis]) ?? NaN
    return Number.isNaN(figure) ? Number.MAX_VALUE : sign * figure
  }
  return pairs.toSorted((one, other) => rank(one) - rank(other))
}
