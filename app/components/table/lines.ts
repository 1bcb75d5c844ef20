import type { VNodeChild } from 'vue'

/** A strip across the table that opens a zone of rows. */
export interface Band<Row> {
  /** The band stands before the first row that passes, under the one above it: so never at the top, and not in a sorted table. */
  opens: (row: Row) => boolean
  content: () => VNodeChild
  /** Orange unless told. */
  tone?: 'warning' | 'info'
}

/** A key of its own for each row: a ranking may bring the same record twice, and both are shown. */
export function ownKeys(keys: readonly string[]): string[] {
  const times = new Map<string, number>()
  return keys.map((key) => {
    const time = (times.get(key) ?? 0) + 1
    times.set(key, time)
    return time > 1 ? `${key}\n${time}` : key
  })
}

/** What stands in the table's body: a row, or something across all columns under it. */
export interface Line<Row> {
  key: string
  row: Row
  /** Place of the row from the top, from 0. */
  at: number
  /** Only a row's own line has none. */
  across?: Band<Row> | 'detail'
}

/** Rows as a table shows them, with their keys. */
export interface Keyed<Row> {
  rows: readonly Row[]
  keys: readonly string[]
}

/** The rows, each followed by its detail if that is open, and by the bands of the zones that begin below it. */
export function linesOf<Row>({ rows, keys }: Keyed<Row>, bands: readonly Band<Row>[], opened: ReadonlySet<string>): Line<Row>[] {
  const starts = bands.map(band => rows.findIndex(band.opens))
  const lines: Line<Row>[] = []
  rows.forEach((row, at) => {
    const key = keys[at] ?? ''
    lines.push({ key, row, at })
    if (opened.has(key)) lines.push({ key: `\ndetail ${key}`, row, at, across: 'detail' })
    bands.forEach((band, which) => {
      if (starts[which] === at + 1) lines.push({ key: `\nband ${which}`, row, at, across: band })
    })
  })
  return lines
}
