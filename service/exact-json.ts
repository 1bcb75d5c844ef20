import { randomUUID } from 'node:crypto'
import { ExactNumber } from '../app/core/exact-json'

/** Texts are matched too, so that the digits in them are passed over. */
const TEXT_OR_NUMBER = /"[^"\\]*(?:\\.[^"\\]*)*"|-?\d[\d.e+-]*/gi

const wouldBeRounded = (token: string) => /^[\d.]{16,}$/.test(token) && String(Number(token)) !== token

/** `JSON.parse` that gives an `ExactNumber` where a `number` would lose digits. */
export function parseExactly(json: string): unknown {
  const mark = randomUUID()
  const marked = json.replace(TEXT_OR_NUMBER, token => wouldBeRounded(token) ? `"${mark}${token}"` : token)
  return JSON.parse(marked, (_name, value: unknown) =>
    typeof value === 'string' && value.startsWith(mark) ? new ExactNumber(value.slice(mark.length)) : value)
}
