import { chance, seedOf } from './market/noise'

const modes = ['silent', 'dead', 'code', 'status', 'slow', 'body', 'empty', 'nulls', 'hostile', 'broken-frames', 'rate', 'normal'] as const
type Mode = typeof modes[number]

/** These hold beside another; of all others a path can follow only one. */
const isBeside = (mode: Mode) => mode === 'slow' || mode === 'rate' || mode === 'broken-frames'

/** An order to misbehave; `server.ts` tells what each mode does. */
export interface Order {
  /** Beginning of the paths that it is for; empty for all. */
  match: string
  mode: Mode
  value?: unknown
  /** How many more times it holds; for good when missing. */
  times?: number
}

/** Orders in force, the newest first. */
export class Orders {
  private orders: Order[] = []

  /** Takes an order; says what is wrong with one that makes no sense. */
  take(order: Record<string, unknown>): string | undefined {
    const mode = modes.find(mode => mode === order.mode)
    if (!mode) return `mode must be one of ${modes.join(', ')}`
    const match = typeof order.match === 'string' ? bare(order.match) : ''
    const isReplaced = (old: Order) => old.mode === mode || (!isBeside(old.mode) && !isBeside(mode))
    this.orders = this.orders.filter(old => mode === 'normal' ? !old.match.startsWith(match) : old.match !== match || !isReplaced(old))
    if (mode !== 'normal') this.orders.unshift({ match, mode, value: order.value, times: typeof order.times === 'number' ? order.times : undefined })
    return undefined
  }

  /** The order that holds for a path, counted as used. */
  use(path: string, among: readonly Mode[]): Order | undefined {
    const order = this.orders.find(order => among.includes(order.mode) && order.times !== 0 && bare(path).startsWith(order.match))
    if (order?.times) order.times--
    return order
  }
}

const bare = (path: string) => path.replace(/^\/*(api\/+)?/, '')

const MARKUP = '<img src="x:" onerror="window.hurt=1"><script>window.hurt=1</script>'

/** How many of the figures in a list's records are left out. */
const GAPS = 1 / 3

/** Names of numbers that are no figures: they identify a record, sort it into a kind, or date it. */
const noFigure = /id$|type|stat(us|e)$|pro(gr|c)ess|level|degree|time|date|deadline|^year$/i

/** Rows that are written as text: with markup behind them nothing could be read. */
const isRows = /^[[{]+["\d]/

/** The same answer with markup in each of its texts, and with gaps in its lists: each row lacks other figures, and the same ones each time. */
export function hurt(value: unknown, markup: unknown = MARKUP, row?: number): unknown {
  if (typeof value === 'string') return isRows.test(value) ? value : value + markup
  if (Array.isArray(value)) return value.map((item, row) => hurt(item, markup, row))
  if (!isNested(value)) return value
  const isGap = ([name, item]: [string, unknown]) => row !== undefined && typeof item === 'number' && !noFigure.test(name) && chance(seedOf(name), row) < GAPS
  return Object.fromEntries(Object.entries(value).filter(entry => !isGap(entry)).map(([name, item]) => [name, hurt(item, markup, row)]))
}

const isNested = (value: unknown): value is object => typeof value === 'object' && value !== null

/** The same answer with nothing in it: its envelope stays, each list becomes `list`, a record keeps only its lists and records. */
export function emptied(value: unknown, list: [] | null, isEnvelope = true): unknown {
  if (Array.isArray(value)) return list
  if (!isNested(value)) return value
  const kept = Object.entries(value).filter(([, item]) => isEnvelope || isNested(item))
  return Object.fromEntries(kept.map(([name, item]) => [name, emptied(item, list, false)]))
}
