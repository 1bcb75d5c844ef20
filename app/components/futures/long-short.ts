import { mean } from 'es-toolkit'
import type { LongShortRow } from '@/core/api/derivatives'
import { rowsOf, type List } from '@/core/api/envelope'

/** The long share `x` and the short share `y`, as parts of 1, of a ratio of long to short positions. */
function splitLongShortRatio(ratio: number) {
  const y = 1 / (1 + ratio)
  return { x: ratio * y, y }
}

interface LongShort {
  name: string
  logo?: string
  /** The long positions' part of 1; missing when nobody knows. */
  long?: number
}

const longOf = ({ rate_longshort: ratio = -1 }: LongShortRow) => ratio >= 0 ? splitLongShortRatio(ratio).x : undefined

/** The exchanges behind the whole market, in which each of them counts alike. */
export function longShorts(rows: List<LongShortRow>): LongShort[] {
  const exchanges = rowsOf(rows).map(row => ({ name: row.exchangename, logo: row.exchangelogo, long: longOf(row) }))
  const known = exchanges.flatMap(({ long }) => long ?? [])
  return known.length ? [{ name: '全网', long: mean(known) }, ...exchanges] : []
}
