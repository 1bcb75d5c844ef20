import type { Numeric } from '@/core/format'
import { readJson, writeJson } from '@/core/storage'

// The gold price lies in local storage: the live prices of the home page and the global figures keep it there.

interface Gold { xauprice?: Numeric, changerate?: Numeric }
const isGold = (value: unknown): value is Gold => typeof value === 'object' && value !== null

export const keptGold = () => readJson('xau', isGold)

/** News without a price leave the last one standing. */
export function keepGold({ xauprice, changerate }: Gold) {
  if (Number(xauprice) > 0) writeJson('xau', { xauprice, changerate })
}

/** The global figures know no change: the last one stays until a live price brings another. */
export const keepGoldPrice = (xauprice?: number) => keepGold({ ...keptGold(), xauprice })
