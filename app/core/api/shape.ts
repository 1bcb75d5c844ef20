/**
 * What a contract says of a value, for code that runs: `scripts/contract-shapes.mjs` reads it out of the types.
 * - 'n' a number, 's' a text, 'b' a flag, '' what may be one or the other; with a closing '?' it may be missing,
 * - [shape] a list; a second element tells that the list may be missing,
 * - { member: shape } a record, or a row by its places; '*' stands for all others.
 */
export type Shape = string | Shape[] | { [member: string]: Shape }

const isFilled = (value: unknown) => value != null && String(value).trim() !== ''

const readers: Record<string, (value: unknown) => unknown> = {
  n: (value) => {
    const number = isFilled(value) ? Number(value) : NaN
    return Number.isFinite(number) ? number : undefined
  },
  s: value => value == null || typeof value === 'object' ? value ?? undefined : String(value),
  b: value => isFilled(value) ? [true, 1, '1', 'true'].some(yes => yes === value) : undefined,
}

/** Names of members → their kind, wherever no shape says otherwise. */
export type Kinds = ReadonlyMap<string, string>

export const kindsOf = (names: Record<string, string>): Kinds =>
  new Map(Object.entries(names).flatMap(([kind, joined]) => joined.split(' ').map(name => [name, kind] as const)))

/**
 * Makes a value what its contract promises, however the service wrote it: a number that came as text is one again,
 * a flag is true or false, a list that is `null` is empty. What can't be read is missing.
 */
export function fitted(value: unknown, shape: Shape | undefined, kinds: Kinds = new Map()): unknown {
  if (shape === undefined) return value
  if (typeof shape === 'string') return shape.charAt(0) in readers ? readers[shape.charAt(0)]?.(value) : value
  if (Array.isArray(shape)) return fittedList(value, shape, kinds)
  if (Array.isArray(value)) return value.map((item, place) => fitted(item, shape[place] ?? shape['*'], kinds))
  if (typeof value !== 'object' || !value) return value ?? undefined
  return fittedRecord(value, shape, kinds)
}

function fittedList(value: unknown, [row, optional]: Shape[], kinds: Kinds): unknown {
  if (!isFilled(value)) return value === undefined && optional !== undefined ? undefined : []
  if (!Array.isArray(value)) return value
  // a missing figure keeps its place, a missing record has none
  return (typeof row === 'string' ? value : value.filter(item => item != null)).map(item => fitted(item, row, kinds))
}

function fittedRecord(record: object, shape: Record<string, Shape>, kinds: Kinds): object {
  const { '*': others, ...known } = shape
  const members = new Map<string, unknown>(Object.entries(record))
  for (const name of Object.keys({ ...record, ...known })) {
    const member = fitted(members.get(name), known[name] ?? others ?? kinds.get(name), kinds)
    if (member !== undefined || members.has(name)) members.set(name, member)
  }
  return Object.fromEntries(members)
}
