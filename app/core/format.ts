/** A number as the service sends it: some endpoints write it as text, some leave it out. */
export type Numeric = number | string | null | undefined

export const $isNumber = (value: unknown): value is number => Number.isFinite(value)

const ZEROS = ['', '.0', '.00', '.000', '.0000', '.00000', '.000000']
const groups = new Intl.NumberFormat('zh-CN', { maximumFractionDigits: 2 })
const groupsInFull = new Intl.NumberFormat('zh-CN', { maximumFractionDigits: 3 })

/** The number, or 0 for what is none. */
function numberOf(value: Numeric): number {
  const number = Number(value)
  return Number.isFinite(number) ? number : 0
}

/** Fixed decimals, the last one cut and not rounded; `toFixed` changes to exponents from 1e21 on. */
function cut(value: number, decimals: number): string {
  if (value >= 1e21) return `${BigInt(value)}${ZEROS[decimals]}`
  return value.toFixed(decimals + 1).slice(0, -1)
}

function cutTidy(value: number, decimals: number): string {
  const text = cut(value, decimals)
  return text.endsWith(ZEROS[decimals] ?? '') ? text.slice(0, -decimals - 1) : text
}

/** The digits of a magnitude that no unit shortens. */
export const inDigits = (m: number) => cutTidy(m, m >= 100 ? 2 : 4)

/** The digits of a magnitude and its Chinese unit; `bigUnits` knows one unit more and shows more decimals. */
export function scaled(m: number, bigUnits = false): [digits: string, unit: string] {
  if (m >= 1e5) {
    if (m >= 1e16 && bigUnits) return [cutTidy(m / 1e16, 2), '京']
    if (m >= 1e12) return [cutTidy(m / 1e12, 2), '万亿']
    if (m >= 1e8) return [cutTidy(m / 1e8, 2), '亿']
    return [cutTidy(m / 1e4, 2), '万']
  }
  if (m <= 0.1) return [toPlainDecimal(Number(m.toPrecision(4))), '']
  if (bigUnits) return [cutTidy(m, m >= 1000 ? 4 : 6), '']
  return [inDigits(m), '']
}

/** The magnitude with thousands separators and at most two decimals. */
export const grouped = (value: number) => groups.format(Math.abs(value))

/** A figure with Chinese units: 1.23亿. No value and 0 give "--", or "0" with `zeroAsZero`; `group` writes 1,234.56 instead. */
export function format(value: Numeric, bigUnits = false, group = false, zeroAsZero = false): string {
  const number = numberOf(value)
  if (group) return grouped(number)
  if (!number) return zeroAsZero ? '0' : '--'
  return (number < 0 ? '-' : '') + scaled(Math.abs(number), bigUnits).join('')
}

/** A signed change in per cent, from 1000 times on as a multiple: +12.34%, +1500.00倍. A fall too small for two decimals has no sign.
 *  Digits are cut, not rounded: it is for returns and the changes of periods; all else takes `changeText`. */
export function formatPercent(value: Numeric, plainMultiple = false): string {
  const number = numberOf(value)
  if (!number) return '0'
  const m = Math.abs(number)
  return (number > 0 ? '+' : m < 0.01 ? '' : '-') + percentDigits(m, plainMultiple)
}

function percentDigits(m: number, plainMultiple: boolean): string {
  if (m >= 100_000) return `${plainMultiple ? format(m / 100) : cut(m / 100, 2)}倍`
  if (m >= 10_000) return `${Math.trunc(m)}%`
  return m >= 0.01 ? `${cut(m, 2)}%` : '0.0%'
}

/** A share or a rate in per cent, with two decimals and no plus sign: 12.30%. Only what is none reads 0%, and only what nobody knows "--". */
export function percentText(percent: Numeric): string {
  const value = Number.parseFloat(String(percent))
  if (!Number.isFinite(value)) return '--'
  if (!value) return '0%'
  return value > 0 && value < 0.005 ? '<0.01%' : `${$fixedNum(value)}%`
}

/** The same for a part of 1. */
export const fractionText = (fraction: Numeric) => percentText(100 * Number(fraction ?? NaN))

/** The same, but a whole one without decimals: 3%, 12.50%. */
export const shortPercentText = (percent: Numeric) => percentText(percent).replace('.00%', '%')

function shortened(value: Numeric, shorten: (number: number) => string): string {
  if (value == null || value === '' || Number.isNaN(Number(value))) return '--'
  const number = Number(shorten(Number(value)))
  return number ? toPlainDecimal(number) : '0'
}

/** A figure with at most so many decimals: 7.5, 3.13. No value gives "--". */
export const rounded = (value: Numeric, decimals = 2) => shortened(value, number => $fixedNum(number, decimals))

/** A price, a count or a coefficient with all the digits that tell it apart from the next, as the service sent it.
 *  Only the tail that a division leaves goes: 7.2312 for 7.231200000723. Words stay as they are. */
export const asSent = (value: Numeric) => typeof value === 'string' && Number.isNaN(Number(value)) ? value
  : shortened(value, number => Math.abs(number) < 1e9 ? number.toPrecision(9) : $fixedNum(number, 0))

/** A figure behind the sign of its currency; one that nobody knows has no sign. */
export const withSign = (sign: string, figure: string) => figure === '--' ? figure : sign + figure

/** A figure before its unit; one that nobody knows has no unit. */
export const withUnit = (figure: string, unit: string) => figure === '--' ? figure : figure + unit

/** An amount of US dollars: $1.23亿. */
export const dollarText = (value: Numeric) => withSign('$', format(value))

/** Every digit, never an exponent: 0.00000015. */
export function toPlainDecimal(value: Numeric): string {
  const number = numberOf(value)
  if (!number) return '--'
  const [mantissa = '', exponent] = String(number).split('e')
  if (!exponent) return mantissa
  const decimals = (mantissa.split('.')[1]?.length ?? 0) - Number(exponent)
  return decimals > 0 ? number.toFixed(Math.min(decimals, 100)) : String(BigInt(number))
}

/** A count in whole 万 or 亿, for axes. */
export function $formatting(count: Numeric): string {
  const number = numberOf(count)
  const m = Math.abs(number)
  if (m < 1e4) return String(number)
  return (number < 0 ? '-' : '') + (m < 1e8 ? `${Math.trunc(m / 1e4)}万` : `${Math.trunc(m / 1e8)}亿`)
}

/** Takes 12.3万 apart: ['12.3', '万']. */
export function $splitNumAndChinese(text: string): [digits: string, rest: string] | [null, null] {
  const digits = /^-?\d+(\.\d*)?/.exec(text)?.[0]
  return digits ? [digits, text.slice(digits.length)] : [null, null]
}

/** The number with thousands separators; what is none gives the empty text. */
export function $formatPrice(value: Numeric): string {
  return value == null || value === '' || Number.isNaN(Number(value)) ? '' : groupsInFull.format(Number(value))
}

/** Fixed decimals. A fall that they round to nothing has no sign. */
export const $fixedNum = (value: Numeric, digits = 2) => Number(value).toFixed(digits).replace(/^-(?=[0.]+$)/, '')

/** What a converter's field shows: no exponent, and `digits` decimals unless it needs fewer. */
export function $getFullNum(value: number | string, digits = 11): string {
  const text = String(value)
  const number = Number(value)
  if (text === '' || Number.isNaN(number)) return text
  if (number === 0) return '0'
  if (text.includes('e')) return number.toFixed(digits).replace(/\.?0+$/, '')
  const decimals = text.split('.')[1]?.length
  return decimals && decimals < digits ? text : number.toFixed(digits)
}
