/*
 * Runs the stream client against a real WebSocket server on this machine, while timers and the
 * date are fake, so that a minute of silence passes at once. Each test holds channels, connects,
 * and compares what the server received, gathered in `told`, with what the receivers and the
 * client's flags show. Frames travel in real time: a test waits until an expected count is reached
 * before it moves the clock or compares.
 */
import { randomBytes } from 'node:crypto'
import { once } from 'node:events'
import { createServer, type AddressInfo } from 'node:net'
import { setTimeout as wait } from 'node:timers/promises'
import { deflateSync, gzipSync } from 'node:zlib'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import WebSocket, { WebSocketServer } from 'ws'
import { WsClient, type WsMessage } from './stream'

let server: WebSocketServer
let client: WsClient
let address: string
/** What the server was told, over all connections. */
let told: unknown[]

beforeEach(async () => {
  vi.stubGlobal('WebSocket', WebSocket)
  vi.spyOn(console, 'info').mockImplementation(() => {})
  // Only these are faked. `queueMicrotask`, with which the client gathers its subscriptions, and
  // the sockets' own events go on by themselves. `Date` has to move along with the intervals,
  // because the client measures silence by it.
  vi.useFakeTimers({ toFake: ['setTimeout', 'setInterval', 'clearTimeout', 'clearInterval', 'Date'] })
  told = []
  server = new WebSocketServer({ port: 0 })
  server.on('connection', socket => socket.on('message', (frame) => {
    const text = String(frame)
    // The answer to a ping is the one message of the client that isn't JSON.
    told.push(text === 'pong' ? text : JSON.parse(text))
  }))
  await once(server, 'listening')
  address = `ws://localhost:${(server.address() as AddressInfo).port}`
  client = new WsClient()
})
afterEach(() => {
  // Closed while the timers are still fake, as the client's intervals were made with them.
  client.wsClose()
  server.close()
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

/**
 * Hears only of a connection that is still to come, so call it before anything else is awaited
 * after connecting.
 */
const connection = async () => (await once(server, 'connection'))[0] as WebSocket
/** Other programs may keep the machine busy. */
const eventually = (check: () => void) => vi.waitFor(check, 20_000)
/**
 * `vi.waitFor` also moves the fake clock a little at each check, so the tests keep some distance
 * from the client's time limits.
 */
const toldTimes = (count: number) => eventually(() => expect(told).toHaveLength(count))
const loss = () => eventually(() => expect(console.info).toHaveBeenLastCalledWith('连接关闭！'))
/** Time for what should not come. */
const quiet = () => wait(50)
const ignore = () => {}
/**
 * Receivers are told apart by identity: a second function makes a second holder of the same
 * channel.
 */
const ignoreToo = () => {}

test('channels that are held go out together, and again after a loss', async () => {
  client.wsConnection(address)
  // The same address again changes nothing, which the single connection at the end confirms.
  client.wsConnection(address)
  client.hold(['ticker:a', 'ticker:b'], ignore)
  client.hold(['ticker:b', 'ticker:c'], ignoreToo)
  const first = await connection()
  await toldTimes(1)
  // Both calls fall into one turn, so one sync sends both commands, the unsubscribe first.
  // `ticker:b` isn't in it, since `ignoreToo` still holds it.
  client.release(['ticker:a', 'ticker:b'], ignore)
  client.hold(['ticker:d'], ignore)
  await toldTimes(3)
  first.terminate()
  await loss()
  expect(client.wsIsInit).toBe(true)
  // Lets the delay before the new connection pass. The new socket was told nothing yet, so all
  // three held channels are asked for in one command.
  vi.advanceTimersByTime(4000)
  await toldTimes(4)
  expect(told).toEqual([
    { op: 'subscribe', args: ['ticker:a', 'ticker:b', 'ticker:c'] },
    { op: 'unsubscribe', args: ['ticker:a'] },
    { op: 'subscribe', args: ['ticker:d'] },
    { op: 'subscribe', args: ['ticker:b', 'ticker:c', 'ticker:d'] },
  ])
  expect(server.clients.size).toBe(1)
})

test('every form of a frame is read, and a broken one harms nothing', async () => {
  const pushes: WsMessage[] = []
  client.hold(['ticker:a'], push => pushes.push(push))
  client.wsConnection(address)
  const socket = await connection()
  const push = (data: unknown) => Buffer.from(JSON.stringify({ ch: 'ticker:a', data }))
  const long = 'x'.repeat(100_000)
  // 40,000 random hex digits, which shrink to about half at best, whereas the repeated letter of
  // `long` shrinks to almost nothing.
  const mixed = randomBytes(20_000).toString('hex')
  const endless = 'x'.repeat(5_000_000)
  // Six of these reach the receiver. The endless one, the gzip cut after 25 bytes, the broken
  // JSON, the push without `ch`, the empty frame and the channel that nobody holds are dropped;
  // both pings, plain and compressed, get a pong.
  const frames = [
    push(1), deflateSync(push(long)), deflateSync(push(2)), gzipSync(push(3)), deflateSync(push(mixed)), gzipSync(push(endless)), gzipSync(push(4)).subarray(0, 25), Buffer.from('{"ch":'), Buffer.from('{"data":5}'),
    Buffer.alloc(0), Buffer.from('{"ch":"ticker:b","data":6}'), Buffer.from('ping'), deflateSync('ping'), push(7),
  ]
  // Binary, because the client reads the bytes of an ArrayBuffer; a text frame would arrive as a
  // string.
  frames.forEach(frame => socket.send(frame, { binary: true }))
  await toldTimes(3)
  await eventually(() => expect(pushes).toHaveLength(6))
  expect(pushes.map(({ data }) => data)).toEqual([1, long, 2, 3, mixed, 7])
  expect(told.slice(1)).toEqual(['pong', 'pong'])
})

test('an index of an outside market is known in any letter case, and within a longer name', async () => {
  const heard: string[] = []
  client.hold(['outerdisk:DJI', 'outerdisk:DJIA', 'ticker:xau'], push => heard.push(push.ch))
  client.wsConnection(address)
  const socket = await connection()
  // `us.djia` contains both DJI and DJIA, and the longer name wins. `outerdisk:XAU` matches no
  // held index, and `ticker:XAU` fails because other channels must match exactly. Receivers get
  // the held spelling, not the one sent.
  const names = ['outerdisk:dji', 'outerdisk:us.djia', 'outerdisk:XAU', 'ticker:XAU', 'ticker:xau']
  names.forEach(ch => socket.send(Buffer.from(JSON.stringify({ ch, data: [] })), { binary: true }))
  await eventually(() => expect(heard).toHaveLength(3))
  expect(heard).toEqual(['outerdisk:DJI', 'outerdisk:DJIA', 'ticker:xau'])
})

test('an address with "wslog" shows in the console what is said', async () => {
  vi.stubGlobal('location', { href: 'http://localhost/#/?wslog' })
  client.hold(['ticker:a'], ignore)
  client.wsConnection(address)
  const socket = await connection()
  await toldTimes(1)
  socket.send(Buffer.from('{"ch":"ticker:a","data":1}'), { binary: true })
  await eventually(() => expect(console.info).toHaveBeenLastCalledWith('{"ch":"ticker:a","data":1}'))
  expect(console.info).toHaveBeenCalledWith('{"op":"subscribe","args":["ticker:a"]}')
})

test('a closed client stays closed, and a replaced socket has no more to say', async () => {
  client.wsConnection(address)
  ;(await connection()).terminate()
  await loss()
  client.wsClose()
  vi.advanceTimersByTime(10_000)
  await quiet()
  expect([client.wsIsInit, server.clients.size]).toEqual([false, 0])

  // The first socket is dropped while it is still connecting. Its late close event must not start
  // a reconnection, or a second connection would appear.
  client.wsConnection(address)
  client.wsClose()
  client.wsConnection(address)
  await connection()
  await quiet()
  vi.advanceTimersByTime(10_000)
  await quiet()
  expect(server.clients.size).toBe(1)
})

test('who holds a channel is told of missed pushes, also after the client was closed', async () => {
  client.hold(['ticker:a'], ignore)
  // The first connection counts as no recovery. Each close with a held channel marks a loss, which
  // the next opening counts: 0, 1, 2.
  for (const recoveries of [0, 1, 2]) {
    client.wsConnection(address)
    await toldTimes(recoveries + 1)
    expect(client.recoveries.value).toBe(recoveries)
    client.wsClose()
  }
  // With no holder left nobody can have missed anything, so the mark of the last close is cleared
  // and the count stays at 2.
  client.release(['ticker:a'], ignore)
  await quiet()
  client.wsConnection(address)
  await connection()
  await quiet()
  expect(client.recoveries.value).toBe(2)
})

test('a connection that has gone silent is made anew, and its client is away until a held channel pushes', async () => {
  client.hold(['ticker:a'], ignore)
  client.wsConnection(address)
  const say = (socket: WebSocket, ...frames: string[]) => frames.forEach(frame => socket.send(Buffer.from(frame), { binary: true }))
  const first = await connection()
  await toldTimes(1)
  say(first, '{"ch":"ticker:a","data":1}', 'ping')
  // The pong proves that the push sent before the ping was handled too.
  await toldTimes(2)
  const next = connection()
  vi.advanceTimersByTime(55_000)
  expect(client.isAway.value).toBe(false)
  // 80 seconds without a frame: past the limit of 60, with time left for the reconnection.
  vi.advanceTimersByTime(25_000)
  expect(client.isAway.value).toBe(true)
  const second = await next
  say(second, '{"ch":"ticker:b","data":1}', 'ping')
  await toldTimes(4)
  // Long enough for one more presence check. Neither the ping nor a push on a channel that isn't
  // held ends the absence.
  vi.advanceTimersByTime(5000)
  expect(client.isAway.value).toBe(true)
  say(second, '{"ch":"ticker:a","data":1}')
  await eventually(() => expect(client.isAway.value).toBe(false))
})

test('a stream without an address is away, and closed as any other', async () => {
  // The empty address still counts as connected to, so the presence check runs, but no socket is
  // made, not even by `renew`.
  client.wsConnection('')
  vi.advanceTimersByTime(5000)
  client.renew()
  expect(client.isAway.value).toBe(true)
  client.wsClose()
  expect(client.isAway.value).toBe(false)
})

test('a connection that nobody answers is given up, so that prices are back soon after the service', async () => {
  // A bare TCP server accepts the connection but never answers the WebSocket handshake.
  const deaf = createServer().listen(0)
  await once(deaf, 'listening')
  client.wsConnection(`ws://localhost:${(deaf.address() as AddressInfo).port}`)
  await once(deaf, 'connection')
  const next = once(deaf, 'connection')
  // The watch looks every 5 seconds for more than 15, so it gives up at 20; the rest is for the
  // next attempt.
  vi.advanceTimersByTime(25_000)
  await next
  client.wsClose()
  deaf.close()
})
