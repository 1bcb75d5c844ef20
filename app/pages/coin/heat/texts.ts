import { $formatPrice, format, type Numeric } from '@/core/format'

/** A count with all its digits. */
export const countText = (count: Numeric) => $formatPrice(count) || '--'

/** A count both ways: 1,234,567(123.45万). */
export const twiceText = (count?: number) => count == null ? '--' : `${countText(count)}(${format(count, false, false, true)})`

/** A share in per cent: whole, or cut after two decimals. */
export function shareText(share?: number): string {
  if (share == null) return '--'
  if (share < 0.01) return '0%'
  const [whole, decimals] = String(share).split('.')
  return decimals ? `${whole}.${decimals.padEnd(2, '0').slice(0, 2)}%` : `${whole}%`
}
