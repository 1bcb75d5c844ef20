import type { Numeric } from '@/core/format'
import { readJson, writeJson } from '@/core/storage'

// The gold price lies in local storage: the live prices of the home page and the global figures keep it there.

interface Gold { xauprice?: Numeric, changerate?: Numeric }
const isGold = (value: unknown): value is Gold => typeof value === 'object' && value !== null

export const keptGold = () => readJson('xau', isGold)

const FRESH = 60_000
let keptAt = 0

/** News without a price leave the last one standing. */
export function keepGold({ xauprice, changerate }: Gold) {
  if (!(Number(xauprice) > 0)) return
  writeJson('xau', { xauprice, changerate })
  keptAt = Date.now()
}

/** The global figures know no change, and that of another price isn't theirs. A live price is newer than they are. */
export function keepGoldPrice(xauprice?: number) {
  const isFresh = Date.now() - keptAt < FRESH
  if (!isFresh && Number(keptGold()?.xauprice) !== xauprice) keepGold({ xauprice })
}
