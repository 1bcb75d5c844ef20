import type { DexIndex } from '@/core/api/dex'
import { useReply } from '@/core/use-reply'

/** What a plain transfer of ether uses. */
const TRANSFER_GAS = 21_000

/** Amounts are in US dollars, changes in per cent. */
function dexFigures(index: DexIndex | null) {
  const [volume, volumeChange, pool, poolChange, gwei, price, change, pending] = index ?? []
  const transferCost = gwei && price ? 1e-9 * TRANSFER_GAS * price * gwei : undefined
  return {
    volume: { amount: volume, change: volumeChange },
    pool: { amount: pool, change: poolChange },
    ether: { price, change, gwei, transferCost, pending },
  }
}

export type DexFigures = ReturnType<typeof dexFigures>

export const useDexFigures = () => useReply(call => call('dexIndexData'), { read: ({ data }) => dexFigures(data) }).data
