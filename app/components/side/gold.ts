import type { Numeric } from '@/core/format'
import { readJson, writeJson } from '@/core/storage'

// The gold price lies in local storage: live prices keep it there.

interface Gold { xauprice?: Numeric, changerate?: Numeric }
const isGold = (value: unknown): value is Gold => typeof value === 'object' && value !== null

export const keptGold = () => readJson('xau', isGold)

/** News without a price leave the last one standing. */
export function keepGold({ xauprice, changerate }: Gold) {
  if (Number(xauprice) > 0) writeJson('xau', { xauprice, changerate })
}

/** Serves until the first live price: the global figures know no change. */
export function seedGold(xauprice?: number) {
  if (!keptGold()) keepGold({ xauprice })
}
