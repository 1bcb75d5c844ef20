import { grouped, inDigits, scaled, toPlainDecimal, type Numeric } from './format'
import type { UnitCode, UnitList } from './units'

/** An amount as it came. */
export interface Money {
  num?: Numeric
  /** Its currency; US dollars unless told. */
  from?: UnitCode
}

/** An amount, and how it is to be shown. */
export interface Amount extends Money {
  /** Currency to show it in. */
  unit?: UnitCode
  /** 1 writes thousands separators, 3 adds the currency's symbol; any other shows the figure alone. */
  type?: number
  /** A price whose digits count: 102412.35 in place of 10.24万. */
  inFull?: boolean
}

/** The amount in its currency, without closing zeros unless `decimals` fixes them; "--" when there is none, or no rate yet. */
export const amountText = (amount: Amount, units: UnitList, decimals?: number) =>
  valueText(amount, units, digits => decimals == null ? toPlainDecimal(digits) : Number(digits).toFixed(decimals))

/** The same with all decimals of its magnitude, so that a live price keeps its width. */
export const indexText = (amount: Amount, units: UnitList) => valueText(amount, units, digits => digits)

/** An amount in another currency: 0 or no finite number while a rate is missing. Its own currency needs none. */
export const converted = ({ num, from = 'usd' }: Money, unit: UnitCode, units: UnitList) =>
  from === unit ? Number(num) : Number(num) * units[unit][1] / units[from][1]

/** Whether a currency's sign stands behind the figure. */
export const signFollows = (unit: UnitCode) => unit === 'eth' || unit === 'jpy'

function valueText(amount: Amount, units: UnitList, write: (digits: string) => string): string {
  const { unit = 'cny', type, inFull } = amount
  const [symbol] = units[unit]
  const product = converted(amount, unit, units)
  if (!product || !Number.isFinite(product)) return '--'
  // as on paper: 3 × 1.1 is 3.3
  const value = Number(product.toPrecision(15))
  if (type === 1 && value > 1) return grouped(value)
  const m = Math.abs(value)
  const isInDigits = inFull && m >= 1e5
  const [digits, magnitude] = m < 0.1 ? [smallDigits(m), ''] : isInDigits ? [inDigits(m), ''] : scaled(m, unit === 'btc' || unit === 'eth')
  const text = (value < 0 ? '-' : '') + withZerosCounted(write(digits)) + magnitude
  if (type !== 3) return text
  return signFollows(unit) ? text + symbol : symbol + text
}

/** Six decimals, or as many as four digits need: a cell that had to cut a longer text, or an exponent, would show a wrong price. */
const smallDigits = (m: number) => m.toFixed(Math.min(Math.max(6, 3 - Math.floor(Math.log10(m))), 100))

/** From nine zeros on, their number stands for them: 0.0₉1234. Nobody counts them right, and no cell has the room. */
const withZerosCounted = (text: string) => text.replace(/^0\.(0{9,})(?=[1-9])/, (_, zeros: string) =>
  `0.0${String(zeros.length).replace(/\d/g, digit => '₀₁₂₃₄₅₆₇₈₉'.charAt(Number(digit)))}`)
