import { toPlainDecimal } from './format'

/** The number that a text tells as a whole, with or without thousands separators: 900,000. NaN for any other text. */
export function typedNumber(text: string): number {
  const isGrouped = /^\s*-?\d{1,3}(,\d{3})+(\.\d*)?\s*$/.test(text)
  return text.trim() ? Number(isGrouped ? text.replaceAll(',', '') : text) : NaN
}

export interface InputRules {
  /** Leaves characters that belong to no number. */
  allowOther?: boolean
  allowPoint?: boolean
  allowNegativeNum?: boolean
  /** Most decimals, at least 1. */
  fixed?: number
  maxValue?: number
  /** Most characters (with `fixed`: before the point); a minus sign doesn't count. */
  maxLen?: number
  extraRules?: (text: string) => string
}

/** Cleans what is typed into a number field, at each keystroke. */
export function $dealInput(typed: string, rules: InputRules = {}): string {
  // without its "e", a pasted 1.5e-7 would be 1.57
  const inFull = /\de/i.test(typed) && Number(typed) ? toPlainDecimal(typed) : typed
  const text = withinValue(withinDecimals(digitsOf(inFull, rules), rules), rules)
  const short = withinLength(text, rules)
  return rules.extraRules?.(short) ?? short
}

function digitsOf(text: string, { allowOther, allowPoint, allowNegativeNum }: InputRules): string {
  const allowed = `0-9${allowPoint ? '.' : ''}${allowNegativeNum ? '-' : ''}`
  const digits = allowOther ? text : keepFirst('-', keepFirst('.', text.replace(new RegExp(`[^${allowed}]`, 'g'), '')))
  return digits.replace(/^0+(?=\d)/, '').replace(/^\.(?=.)/, '0.')
}

/** Only the first of a sign. */
function keepFirst(sign: string, text: string): string {
  const [before = '', ...after] = text.split(sign)
  return after.length ? before + sign + after.join('') : text
}

function withinDecimals(text: string, { fixed }: InputRules): string {
  const point = text.indexOf('.')
  return fixed && point >= 0 ? text.slice(0, point + 1 + fixed) : text
}

function withinValue(text: string, { maxValue, fixed }: InputRules): string {
  if (maxValue === undefined || !(Number(text) > maxValue)) return text
  return fixed ? maxValue.toFixed(fixed) : String(maxValue)
}

function withinLength(text: string, { maxLen, fixed }: InputRules): string {
  if (!maxLen) return text
  const most = maxLen + (text.includes('-') ? 1 : 0)
  const point = text.indexOf('.')
  return fixed && point >= 0 ? text.slice(0, Math.min(most, point)) + text.slice(point) : text.slice(0, most)
}
