import { range } from 'es-toolkit'
import { onScopeDispose, toValue, watch, type MaybeRefOrGetter } from 'vue'
import type { PushedMinute } from './api/kline'
import { wsClient, type WsMessage, type WsClient } from './stream'
import { useInterval } from './use-interval'

/** A price and its change in per cent, counted from the moment that the channel's name says; NaN for a figure that is missing. */
export type PricePush = [unknown, price: number, otherPrice: number, change: number]

/** The quote of a share index, gold or oil; NaN for a figure that is missing. */
export type OutsidePush = [unknown, price: number, moved: number, change: number, open: number, close: number, turnover: number, high: number, low: number]

/** First word of a channel's name → what it pushes. A word that is missing here pushes `unknown`. */
interface Pushes {
  /** A coin, in US dollars; then in bitcoin. */
  ticker: PricePush
  /** A market pair or contract, in its own currency; then in US dollars. */
  marketticker: PricePush
  outerdisk: OutsidePush
  /** The open minute of a pair, after the one that has just closed, if any. */
  kline_1min: readonly PushedMinute[]
}

/** What a channel of this name pushes. */
export type PushOf<C extends string> = C extends `${infer Kind}:${string}` ? Kind extends keyof Pushes ? Pushes[Kind] : unknown : unknown

/** Name of a channel. The changes of a price count from `basis`: "24H", "UTC8" or "UTC0". */
export function channelOf<K extends string>(kind: K, key: string, basis = '24H'): `${K}:${string}` {
  return `${kind}:${key}${basis === '24H' ? '' : `:${basis.toLowerCase()}`}`
}

const pushesPrice = /^(ticker|marketticker):/

/** For so many ms a push counts as newer than a reply, which was made some time before it came. An older one may be of a channel that has fallen silent. */
const NEWER_THAN_REPLY = 15_000

/** Whether what was pushed at that time holds against a reply that comes now. */
export const isNewerThanReply = (pushedAt: number) => Date.now() - pushedAt < NEWER_THAN_REPLY

/** So many figures after the first place of a push, which may come as texts; nothing when it has none. */
function figuresOf(data: unknown, count: number): unknown[] | undefined {
  if (!Array.isArray(data)) return undefined
  return [data[0], ...range(1, count + 1).map(place => Number(data[place] ?? NaN))]
}

/** Some services send the one row bare. */
function minutesOf(data: unknown): unknown[] | undefined {
  if (!Array.isArray(data)) return undefined
  return data.every(Array.isArray) ? data : [data]
}

function shapeOf({ ch, data }: WsMessage): unknown {
  if (pushesPrice.test(ch)) return figuresOf(data, 3)
  if (ch.startsWith('outerdisk:')) return figuresOf(data, 8)
  return ch.startsWith('kline_1min:') ? minutesOf(data) : data
}

export interface ChannelOptions {
  /** Milliseconds between two hand-overs, 300 unless told; 0 hands over every push by itself. */
  interval?: MaybeRefOrGetter<number>
  /** While it is true nothing is handed over; the last push of each channel waits. */
  paused?: MaybeRefOrGetter<boolean>
  client?: WsClient
}

/**
 * Live data for a component: holds the channels that it names, for as long as it names them and lives,
 * and hands over the latest push of each one that has had any since the last time.
 */
export function useChannels<C extends string>(
  channels: MaybeRefOrGetter<Iterable<C>>, onChanges: (changes: Map<C, PushOf<C>>) => void,
  { interval = 300, paused = false, client = wsClient }: ChannelOptions = {},
) {
  let held: ReadonlySet<string> = new Set()
  let changes = new Map<C, PushOf<C>>()

  const isUsable = (push: WsMessage): push is { ch: C, data: PushOf<C> } => held.has(push.ch) && push.data !== undefined

  function receive(sent: WsMessage) {
    const push = { ch: sent.ch, data: shapeOf(sent) }
    if (isUsable(push)) changes.set(push.ch, push.data)
    if (!toValue(interval)) handOver()
  }

  function handOver() {
    if (!changes.size || toValue(paused)) return
    const latest = changes
    changes = new Map()
    onChanges(latest)
  }

  function holdOnly(wanted: ReadonlySet<string>) {
    const before = held
    held = wanted
    for (const channel of changes.keys()) if (!wanted.has(channel)) changes.delete(channel)
    client.release([...before].filter(channel => !wanted.has(channel)), receive)
    client.hold([...wanted].filter(channel => !before.has(channel)), receive)
  }

  watch(() => new Set(toValue(channels)), holdOnly, { immediate: true })
  onScopeDispose(() => holdOnly(new Set()))
  useInterval(handOver, interval)
}
