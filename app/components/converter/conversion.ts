import { converted, type Money } from '@/core/amount'
import { $getFullNum, asSent, toPlainDecimal } from '@/core/format'
import { typedNumber } from '@/core/input'
import { initialUnits, isUnitCode, type UnitCode, type UnitList } from '@/core/units'

export const fiatChoices = Object.keys(initialUnits).filter(isUnitCode)
  .filter(code => !['btc', 'eth', 'local'].includes(code))
  .map(value => ({ value, text: value.toUpperCase() }))

export type Field = 'coin' | 'fiat'

/** What the user wrote last. It stays as it is; the other field follows the price. */
export interface Entry {
  field: Field
  text: string
}

/** What one coin costs in a currency, with the digits that the price shows elsewhere: the tail of a division would be told too. */
export const priceIn = (price: Money, currency: UnitCode, units: UnitList) => Number(asSent(converted(price, currency, units)))

/** An amount in full, to `decimals` places, or as many as four digits of a tiny one need; "--" for none. */
export function fullText(amount: number, decimals: number): string {
  if (!amount || !Number.isFinite(amount)) return '--'
  // as on paper: 3 × 1.1 is 3.3
  const value = Number(amount.toPrecision(15))
  if (Number.isInteger(value)) return toPlainDecimal(value)
  return $getFullNum(value, Math.min(Math.max(decimals, 3 - Math.floor(Math.log10(Math.abs(value)))), 100))
}

/** With just so many decimals, unless they would make a 0 of it. */
function fixedText(amount: number, decimals: number): string {
  const text = amount.toFixed(decimals)
  return Number(text) && Math.abs(amount) < 1e21 ? text : fullText(amount, decimals)
}

/** Both fields, where a coin costs `price`. What is no number, or not yet one, stays as it was typed and is worth nothing. */
export function fieldsOf({ field, text }: Entry, price: number, decimals?: number): Record<Field, string> {
  const amount = typedNumber(text)
  const write = decimals === undefined ? fullText : fixedText
  const worth = () => amount ? write(field === 'coin' ? amount * price : amount / price, decimals ?? 11) : '0'
  const result = Number.isFinite(amount) ? worth() : ''
  return field === 'coin' ? { coin: text, fiat: result } : { coin: result, fiat: text }
}
