import { format, $formatPrice, rounded } from '@/core/format'

/** A figure as `write` has it; "--" for what is none. */
export const known = (value: number | undefined, write: (value: number) => string) => value === undefined || Number.isNaN(value) ? '--' : write(value)

export const quantityText = (value?: number) => known(value, value => format(value, false, false, true))

/** A fraction in per cent, with the four decimals that a fee may have. */
export const feeText = (fraction?: number) => known(fraction, value => `${rounded(value * 100, 4)}%`)

/** A whole number in groups, any other with two decimals. */
export const exactText = (value: number) => Number.isInteger(value) ? $formatPrice(value) : value.toFixed(2)
