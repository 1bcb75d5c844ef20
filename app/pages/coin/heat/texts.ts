import { $formatPrice, format, type Numeric } from '@/core/format'

/** A count with all its digits. */
export const countText = (count: Numeric) => $formatPrice(count) || '--'

/** A count both ways: 1,234,567(123.45万). */
export const twiceText = (count?: number) => count == null ? '--' : `${countText(count)}(${format(count, false, false, true)})`
