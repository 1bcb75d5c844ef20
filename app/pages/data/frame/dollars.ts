import { format, type Numeric } from '@/core/format'

/** An amount of US dollars; one that isn't known has no sign. */
export const dollarText = (value: Numeric) => Number(value) ? `$${format(value)}` : '--'
