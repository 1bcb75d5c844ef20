import { grouped, scaled, toPlainDecimal, type Numeric } from './format'
import type { UnitCode, UnitList } from './units'

/** An amount in US dollars, and how it is to be shown. */
export interface Amount {
  num?: Numeric
  /** Currency to show it in. */
  unit?: UnitCode
  /** 1 writes thousands separators, 3 adds the currency's symbol; any other shows the figure alone. */
  type?: number
}

/** The amount in its currency, without closing zeros unless `decimals` fixes them; "--" when there is none, or no rate yet. */
export const amountText = (amount: Amount, units: UnitList, decimals?: number) =>
  valueText(amount, units, digits => decimals == null ? toPlainDecimal(digits) : Number(digits).toFixed(decimals))

/** The same with all decimals of its magnitude, so that a live price keeps its width. */
export const indexText = (amount: Amount, units: UnitList) => valueText(amount, units, digits => digits)

function valueText({ num, unit = 'cny', type }: Amount, units: UnitList, write: (digits: string) => string): string {
  const [symbol, rate] = units[unit]
  const value = times(Number(num), rate)
  if (!value) return '--'
  if (type === 1 && value > 1) return grouped(value)
  const [digits, magnitude] = scaled(Math.abs(value), unit === 'btc' || unit === 'eth')
  const text = (value < 0 ? '-' : '') + write(digits) + magnitude
  if (type !== 3) return text
  return unit === 'eth' || unit === 'jpy' ? text + symbol : symbol + text
}

/** The product as on paper: 0.1 × 0.2 is 0.02. No number gives 0. */
function times(a: number, b: number): number {
  const product = a * b
  if (!Number.isFinite(product)) return 0
  if (b === 1) return a
  // only amounts up to 0.1 are shown with more digits than these
  return Math.abs(product) > 0.1 ? Number(product.toPrecision(15)) : exactProduct(a, b)
}

function exactProduct(a: number, b: number): number {
  const [digitsA, exponentA] = decimalOf(a)
  const [digitsB, exponentB] = decimalOf(b)
  return Number(`${digitsA * digitsB}e${exponentA + exponentB}`)
}

function decimalOf(value: number): [digits: bigint, exponent: number] {
  const [mantissa = '', exponent] = value.toExponential().split('e')
  const [whole = '', fraction = ''] = mantissa.split('.')
  return [BigInt(whole + fraction), Number(exponent) - fraction.length]
}
