import { sumBy } from 'es-toolkit'
import type { Slice } from '@/components/charts/ring'

/** Amounts as per cents of their sum; none where there is nothing to share out. */
export function sharesOf<Part extends { name: string, size?: number }>(parts: readonly Part[]): (Part & Slice)[] {
  const total = sumBy(parts, ({ size }) => size ?? 0)
  return total > 0 ? parts.map(part => ({ ...part, value: (part.size ?? NaN) / total * 100 })) : []
}
