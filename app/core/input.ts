import { toPlainDecimal } from './format'

/**
 * What the writer means in a field for numbers, phone numbers, addresses or codes, however a Chinese keyboard writes it
 * and whatever was copied around it: １２。５ is 12.5. Passwords and free texts stay as they were typed.
 */
export const meantText = (typed: string) => typed
  .replace(/[！-～]/g, wide => String.fromCharCode(wide.charCodeAt(0) - 0xFEE0))
  .replaceAll('。', '.')
  .replace(/^[\s\p{Cf}]+|[\s\p{Cf}]+$/gu, '')

const exponents: Record<string, string> = { 万: 'e4', 亿: 'e8', 万亿: 'e12' }

/** The number that a text tells as a whole, also with thousands separators or a Chinese unit: 900,000 or 1.5万. NaN for any other text. */
export function typedNumber(typed: string): number {
  const text = meantText(typed).replace(/(?<=\d)\s*(万亿|万|亿)$/, (_, unit: string) => exponents[unit] ?? '')
  const isGrouped = /^-?\d{1,3}(,\d{3})+(\.\d*)?(e\d+)?$/.test(text)
  return text ? Number(isGrouped ? text.replaceAll(',', '') : text) : NaN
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

/** The number that a text means in a field, by its rules. */
export function $dealInput(typed: string, rules: InputRules = {}): string {
  const meant = meantText(typed)
  // without its "e", a pasted 1.5e-7 would be 1.57
  const inFull = /\d\s*[e万亿]/i.test(meant) && typedNumber(meant)
  const text = withinValue(withinDecimals(digitsOf(inFull ? toPlainDecimal(inFull) : meant, rules), rules), rules)
  const short = withinLength(text, rules)
  return rules.extraRules?.(short) ?? short
}

/** The same for what a field shows until it is left: a fraction may yet become a whole number, as 1.5 does with 万 behind it. */
export const unfinishedInput = (typed: string, rules: InputRules = {}) => $dealInput(typed, { ...rules, allowPoint: true })

function digitsOf(text: string, { allowOther, allowPoint, allowNegativeNum }: InputRules): string {
  const allowed = `0-9${allowPoint ? '.' : ''}${allowNegativeNum ? '-' : ''}`
  // without its point, a pasted 1.5 would be 15
  const whole = allowPoint ? text : text.replace(/\..*/, '')
  const digits = allowOther ? text : keepFirst('-', keepFirst('.', whole.replace(new RegExp(`[^${allowed}]`, 'g'), '')))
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
