import { asSent, format, $formatPrice } from '@/core/format'

/** A figure as `write` has it; "--" for what is none. */
export const known = (value: number | undefined, write: (value: number) => string) => value === undefined || Number.isNaN(value) ? '--' : write(value)

export const quantityText = (value?: number) => known(value, value => format(value, false, false, true))

/** A fraction in per cent, with all its digits. */
export const feeText = (fraction?: number) => known(fraction, value => `${asSent(value * 100)}%`)

/** A whole number in groups, any other with two decimals. */
export const exactText = (value: number) => Number.isInteger(value) ? $formatPrice(value) : value.toFixed(2)
