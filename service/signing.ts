import { createHash } from 'node:crypto'
import { settings } from '../settings'

/**
 * The text behind a signature: names in the order of their letters' codes, each with its value.
 * Of a list only the last entry counts, and a record looks the same whatever it holds.
 */
export function signedText(fields: Record<string, unknown>): string {
  return Object.keys(fields).sort().map((name) => {
    const value = fields[name]
    if (!Array.isArray(value)) return `${name}=${value}`
    return value.length ? `${name}[${value.length - 1}]=${value.at(-1)}` : ''
  }).join('') + settings.signingSuffix
}

const MINUTES = 10 * 60 * 1000

/** Says what is wrong with the signature of a request, if anything. */
export function signatureFault({ sign, ...fields }: Record<string, unknown>): string | undefined {
  if (fields.client_id !== settings.clientId) return '签名错误：client_id'
  const sentAt = Date.parse(`${String(fields.timestamp).replace(' ', 'T')}Z`)
  if (!(Math.abs(Date.now() - sentAt) < MINUTES)) return '签名错误：timestamp'
  if (!/^\d{10}$/.test(String(fields.nonce))) return '签名错误：nonce'
  return sign === createHash('md5').update(signedText(fields)).digest('hex') ? undefined : '签名错误：sign'
}
