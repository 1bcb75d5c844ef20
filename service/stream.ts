import type { IncomingMessage } from 'node:http'
import type { Duplex } from 'node:stream'
import { deflateSync, gzipSync } from 'node:zlib'
import { groupBy } from 'es-toolkit'
import { WebSocketServer } from 'ws'
import { payloadOf } from './channels'
import { serveExchange } from './exchange-stream'
import type { RawData, WebSocket } from 'ws'
import type { Orders } from './control'

const PATH = 'zuzavozizo'
const EXCHANGE_PATH = 'stream'
const TICK = 50
const PING = 5000
/** Pings that a client may leave without an answer. */
const PATIENCE = 3

/** Frames come as they are, deflated, or zipped: clients must take all three. */
const encodings = [(text: string) => Buffer.from(text), deflateSync, gzipSync]

/** What no client can read: rubbish, a broken archive, half a message, a message without a channel. */
const rubbish = ['\u0000\u0001\u0002', '\u0078\u009c\u0001\u0002', '{"ch":"ticker:bitcoin","data":[1,', '[]', 'null', '{"data":[1,2,3,4]}']

/** The stream of live prices. Each connection hears the channels that it has subscribed to. */
export class Stream {
  private readonly server = new WebSocketServer({ noServer: true })

  constructor(private readonly orders: Orders) {}

  accept(request: IncomingMessage, socket: Duplex, head: Buffer) {
    const { url = '' } = request
    const path = [PATH, EXCHANGE_PATH].find(path => url.startsWith(`/${path}`))
    if (!path) return void socket.destroy()
    if (this.orders.use(path, ['silent'])) return
    if (this.orders.use(path, ['dead'])) return void socket.destroy()
    this.server.handleUpgrade(request, socket, head, client => path === PATH ? new Listener(client, this.orders) : serveExchange(client, url))
  }

  /** Cuts all connections; clients may come back. */
  drop() {
    for (const client of this.server.clients) client.terminate()
  }
}

/** The pair or coin that a channel is about. */
const subjectOf = (channel: string) => channel.split(':')[1] ?? ''

class Listener {
  private readonly channels = new Set<string>()
  private readonly lastPushes = new Map<string, number>()
  private readonly pinging = setInterval(() => this.ping(), PING)
  private ticking: NodeJS.Timeout | undefined
  private unanswered = 0
  private sent = 0
  private due = 0
  private turn: Iterator<string[]> = [][Symbol.iterator]()

  constructor(private readonly socket: WebSocket, private readonly orders: Orders) {
    socket.on('message', data => this.hear(data))
    socket.on('error', () => socket.terminate())
    socket.on('close', () => {
      clearInterval(this.pinging)
      clearInterval(this.ticking)
    })
  }

  private hear(data: RawData) {
    const text = data.toString()
    if (text === 'pong') this.unanswered = 0
    else this.follow(text)
  }

  private follow(command: string) {
    const { op, args } = readCommand(command)
    const now = Date.now() / 1000
    for (const channel of args) {
      this.lastPushes.delete(channel)
      if (op === 'unsubscribe') this.channels.delete(channel)
      else if (payloadOf(channel, now) !== undefined) {
        this.channels.add(channel)
        this.push(channel, now)
      }
    }
    clearInterval(this.ticking)
    this.ticking = this.channels.size ? setInterval(() => this.tick(), TICK) : undefined
  }

  /** Each channel speaks every other second, unless an order says how many pushes there are. */
  private tick() {
    const rate = Number(this.orders.use(PATH, ['rate'])?.value ?? this.channels.size / 2)
    for (this.due += rate * TICK / 1000; this.due >= 1;) this.due -= this.pushNext()
  }

  /** All that is told of a pair comes together, so that its book stands around its last price. Says how many pushes there were. */
  private pushNext(): number {
    let next = this.turn.next()
    if (next.done) {
      this.turn = Object.values(groupBy([...this.channels], subjectOf)).values()
      next = this.turn.next()
    }
    const now = Date.now() / 1000
    const channels = next.done ? [] : next.value.filter(channel => this.channels.has(channel))
    for (const channel of channels) this.push(channel, now)
    if (this.orders.use(PATH, ['broken-frames'])) this.socket.send(Buffer.from(rubbish[this.sent % rubbish.length] ?? '', 'latin1'))
    return channels.length || 1
  }

  private push(channel: string, time: number) {
    // an outside market isn't named as it was asked for
    const ch = channel.replace(/^outerdisk:.*/, name => name.toLowerCase())
    this.send(JSON.stringify({ ch, data: payloadOf(channel, time, this.lastPushes.get(channel)) }))
    this.lastPushes.set(channel, time)
  }

  private ping() {
    if (this.unanswered++ >= PATIENCE) return this.socket.terminate()
    this.send('ping')
  }

  private send(text: string) {
    const encode = encodings[this.sent++ % encodings.length]
    if (encode) this.socket.send(encode(text))
  }
}

function readCommand(text: string): { op: string, args: string[] } {
  try {
    const { op, args }: { op?: unknown, args?: unknown } = JSON.parse(text) ?? {}
    if (op !== 'subscribe' && op !== 'unsubscribe' || !Array.isArray(args)) return { op: '', args: [] }
    return { op, args: args.filter(channel => typeof channel === 'string') }
  } catch {
    return { op: '', args: [] }
  }
}
