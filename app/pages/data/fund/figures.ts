import { $formatPrice, format, type Numeric } from '@/core/format'

/** A figure as `write` has it; "--" for what is none. */
export const known = (value: Numeric, write: (value: number) => string) =>
  value == null || value === '' || !Number.isFinite(Number(value)) ? '--' : write(Number(value))

export const quantityText = (value: Numeric) => known(value, value => format(value, false, false, true))

/** A fraction in per cent; none at all is a bare 0. */
export const fractionText = (fraction: Numeric) => known(fraction, value => value ? `${(value * 100).toFixed(2)}%` : '0')

/** The same unrounded, but without the noise of the multiplication. */
export const feeText = (fraction: Numeric) => known(fraction, value => `${Number((value * 100).toPrecision(12))}%`)

/** A whole number in groups, any other with two decimals. */
export const exactText = (value: number) => Number.isInteger(value) ? $formatPrice(value) : value.toFixed(2)
