import { maxBy } from 'es-toolkit'
import { shallowRef, toValue, type MaybeRefOrGetter } from 'vue'
import { reconnects } from './retry'

/** One push of the stream: what came on which channel. */
export interface WsMessage {
  ch: string
  data: unknown
}

/** What the client tells the service about channels. */
interface WsCommand {
  op: 'subscribe' | 'unsubscribe'
  args: string[]
}

type Receiver = (push: WsMessage) => void

/** The service sends a "ping" every few seconds: a connection that is silent for so long is dead. */
const SILENCE = 60_000
/** What a connection may take to be made. */
const HANDSHAKE = 15_000

/** Has a connection given up that isn't made in time, or has fallen silent. Gives the end of the watch. */
export function watchSilence(socket: WebSocket, giveUp: () => void) {
  let lastFrame = Date.now()
  socket.addEventListener('message', () => { lastFrame = Date.now() })
  const timer = setInterval(() => {
    const patience = socket.readyState === socket.CONNECTING ? HANDSHAKE : SILENCE
    if (Date.now() - lastFrame > patience) giveUp()
  }, 5000)
  return () => clearInterval(timer)
}

/**
 * A connection to the stream of live data. It comes back by itself after a loss,
 * and asks for exactly the channels that somebody holds.
 */
export class WsClient {
  private $ws?: WebSocket
  private address?: string
  private readonly reconnection = reconnects(() => this.connect())
  private endWatch = () => {}
  private lastPush = 0
  private presence?: ReturnType<typeof setInterval>
  /** It should be connected, but for a minute no held channel has pushed: a "ping" alone moves no price. */
  readonly isAway = shallowRef(false)
  /** The channels that somebody holds, and who hears of each. */
  private subscribeContent = new Map<string, Set<Receiver>>()
  /** What the present socket was told to send. */
  private subscribed = new Set<string>()
  private syncing = false
  /** Somebody holds a channel. */
  readonly isHeld = shallowRef(false)
  /** Counts the times that the connection came back to those who hold channels: they have missed pushes before each. */
  readonly recoveries = shallowRef(0)
  private wasLost = false

  /** True from `wsConnection` to `wsClose`, also while a connection is being made or made again. */
  get wsIsInit() {
    return this.address !== undefined
  }

  /** Connects to an address, and stays connected; nothing changes when it is the present one. Where there is none, the stream is away for good. */
  wsConnection(address: string) {
    if (address === this.address) return
    this.wsClose()
    this.address = address
    this.presence = setInterval(() => { this.isAway.value = Date.now() - this.lastPush > SILENCE }, 5000)
    this.connect()
  }

  wsClose() {
    // whoever holds a channel meanwhile misses what comes on it
    if (this.wsIsInit) this.wasLost = this.subscribeContent.size > 0
    this.address = undefined
    this.wsClear()
    clearInterval(this.presence)
    this.isAway.value = false
  }

  /** Connects anew at once: after a time without network nobody tells the old connection that it is dead. */
  renew() {
    if (!this.wsIsInit) return
    this.wasLost = true
    this.wsClear()
    this.connect()
  }

  /** Asks for channels; each push of theirs goes to the receiver until it releases them. */
  hold(channels: Iterable<string>, receiver: Receiver) {
    for (const channel of channels) {
      const receivers = this.subscribeContent.get(channel) ?? new Set()
      this.subscribeContent.set(channel, receivers.add(receiver))
    }
    this.syncSoon()
  }

  /** Lets channels go; the stream stops sending those that nobody else holds. */
  release(channels: Iterable<string>, receiver: Receiver) {
    for (const channel of channels) {
      const receivers = this.subscribeContent.get(channel)
      receivers?.delete(receiver)
      if (!receivers?.size) this.subscribeContent.delete(channel)
    }
    this.syncSoon()
  }

  private connect() {
    if (!this.address) return
    const socket = new WebSocket(this.address)
    this.$ws = socket
    socket.binaryType = 'arraybuffer'
    const whileCurrent = <E>(handle: (event: E) => void) => (event: E) => {
      if (socket === this.$ws) handle(event)
    }
    socket.onopen = whileCurrent(() => {
      console.info('连接成功！')
      this.sync()
      if (this.wasLost) this.recoveries.value++
      this.wasLost = false
    })
    socket.onmessage = whileCurrent<MessageEvent<ArrayBuffer>>(async ({ data }) => {
      this.reconnection.heard()
      const frame = new Uint8Array(data)
      if (isCompressed(frame)) unpackLoads ??= loadUnpack().catch(() => unpackLoads = undefined)
      if (unpackLoads) unpack ??= await unpackLoads
      if (socket === this.$ws) this.receive(frame)
    })
    // Its close event follows.
    socket.onerror = whileCurrent(() => console.info('连接错误'))
    socket.onclose = whileCurrent(() => this.reconnect())
    this.endWatch = watchSilence(socket, () => this.reconnect())
  }

  private reconnect() {
    console.info('连接关闭！')
    this.wasLost = true
    this.drop()
    this.reconnection.lost()
  }

  /** Breaks off until `renew`. */
  wsClear() {
    this.reconnection.stop()
    this.drop()
  }

  /** Forgets the socket before closing it, so that none of its later events counts. */
  private drop() {
    this.endWatch()
    const socket = this.$ws
    this.$ws = undefined
    this.subscribed.clear()
    socket?.close()
  }

  private receive(frame: Uint8Array) {
    const text = readFrame(frame)
    trace(text)
    if (text === 'ping') return this.$ws?.send('pong')
    const push = readPush(text)
    const ch = push && this.heldNameOf(push.ch)
    const receivers = ch && this.subscribeContent.get(ch)
    if (!receivers) return
    this.lastPush = Date.now()
    this.isAway.value = false
    receivers.forEach(receiver => receiver({ ...push, ch }))
  }

  /** The held channel that a push belongs to. One of an outside market may come in any letter case, or within a longer name. */
  private heldNameOf(ch: string): string | undefined {
    if (this.subscribeContent.has(ch) || !ch.startsWith('outerdisk:')) return ch
    const isWithin = (name: string) => ch.toLowerCase().includes(name.split(':')[1]?.toLowerCase() ?? '')
    return maxBy([...this.subscribeContent.keys()].filter(name => name.startsWith('outerdisk:') && isWithin(name)), name => name.length)
  }

  /** Changes that come together, as when one page replaces another, go out together. */
  private syncSoon() {
    if (this.syncing) return
    this.syncing = true
    queueMicrotask(() => {
      this.syncing = false
      this.isHeld.value = this.subscribeContent.size > 0
      if (!this.subscribeContent.size) this.wasLost = false
      this.sync()
    })
  }

  private sync() {
    if (!this.$ws || this.$ws.readyState !== this.$ws.OPEN) return
    this.wsSend({ op: 'unsubscribe', args: [...this.subscribed].filter(channel => !this.subscribeContent.has(channel)) })
    this.wsSend({ op: 'subscribe', args: [...this.subscribeContent.keys()].filter(channel => !this.subscribed.has(channel)) })
    this.subscribed = new Set(this.subscribeContent.keys())
  }

  private wsSend(command: WsCommand) {
    if (!command.args.length) return
    const text = JSON.stringify(command)
    trace(text)
    this.$ws?.send(text)
  }
}

/** With "wslog" in the page's address, the console shows what the stream says and is told. */
function trace(text?: string) {
  if (globalThis.location?.href.includes('wslog')) console.info(text)
}

const decoder = new TextDecoder()
/** A gzip header begins with 0x1f, a zlib header with a byte that ends in 8; neither begins a push or a "ping". */
const isCompressed = ([first = 0]: Uint8Array) => first === 0x1f || (first & 0x0f) === 8

/** Comes with the first compressed frame, so that the page can start without it. Those behind that one wait too: all stay in order. After a failure the next one tries again. */
const loadUnpack = async () => (await import('./unpack')).unpack
let unpackLoads: Promise<Awaited<ReturnType<typeof loadUnpack>> | undefined> | undefined
let unpack: Awaited<typeof unpackLoads>

/** Text of a frame, which may come compressed; nothing when it is broken. */
function readFrame(frame: Uint8Array): string | undefined {
  try {
    return decoder.decode(isCompressed(frame) ? unpack?.(frame) : frame)
  } catch {
    return undefined
  }
}

function readPush(text = ''): WsMessage | undefined {
  try {
    const push: unknown = JSON.parse(text)
    return isPush(push) ? push : undefined
  } catch {
    return undefined
  }
}

function isPush(push: unknown): push is WsMessage {
  return typeof push === 'object' && push !== null && 'ch' in push && typeof push.ch === 'string' && 'data' in push
}

/** The connection that the whole page shares; the layouts decide when it is open. */
export const wsClient = new WsClient()

/** In step with no other client. */
export const aboutAMinute = () => 60_000 * (0.5 + Math.random())

/** The interval of a load whose figures the stream keeps true: none, or the usual one, but while the stream is away about a minute. */
export const whileAway = (usual: MaybeRefOrGetter<number> = 0) => () => wsClient.isAway.value ? aboutAMinute() : toValue(usual)
