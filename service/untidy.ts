// The service's habits of writing: a client that needs one of them to be different isn't ready for users.
import { chance, seedOf } from './market/noise'
import type { Shape } from '../app/core/api/shape'

/** How many figures of a list are missing, though their rows are there. */
const GAPS = 0.02

/**
 * An answer as the service writes it. It holds what its contract lists and nothing else; numbers and ids come now as
 * numbers and now as texts, flags now as true and now as 1; what may be missing sometimes is.
 */
export function untidy(answer: unknown, shape: Shape, path: string): unknown {
  const seed = seedOf(path)
  let place = 0
  const drawn = () => chance(seed, place++)

  function write(value: unknown, shape: Shape, inList: boolean): unknown {
    if (value == null) return value
    if (typeof shape === 'string') return isMissing(shape, inList) ? undefined : written(isTraded(path) ? value : unround(value), shape.charAt(0), drawn() < 0.5)
    if (Array.isArray(value)) return value.map((item, at) => write(item, (Array.isArray(shape) ? shape[0] : shape[at] ?? shape['*']) ?? '', inList || at > 0))
    if (typeof value !== 'object' || Array.isArray(shape)) return value
    const members = Object.entries(value).map(([name, member]) => [name, shape[name] ?? shape['*'], member] as const)
    return Object.fromEntries(members.flatMap(([name, shape, member]) => shape === undefined ? [] : [[name, write(member, shape, inList)]]))
  }

  const isMissing = (kind: string, inList: boolean) => inList && kind.endsWith('?') && drawn() < GAPS

  return write(answer, shape, false)
}

/** What an exchange trades at has decimals of its own: candles, books and trades, and all that is pushed. */
const isTraded = (path: string) => /\/kline\/|^\w+:/.test(path)

/** Sums and shares come with all the digits that a division leaves. */
const unround = (value: unknown) => typeof value === 'number' && !Number.isInteger(value) ? value * (1 + 1e-10) : value

function written(value: unknown, kind: string, otherwise: boolean): unknown {
  if (!otherwise) return value
  if (typeof value === 'boolean') return Number(value)
  if (kind === 'n' && typeof value === 'number') return String(value)
  return kind === 's' && Number.isSafeInteger(Number(value)) && String(Number(value)) === value ? Number(value) : value
}
