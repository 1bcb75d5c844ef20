/*
 * Starts the service on ports of its own and talks to it as a client does, over HTTP and
 * WebSocket. It covers the lines, the misbehaviour that can be ordered, signatures, accounts and
 * the stream; only a few checks call the service's functions directly. One running service is
 * shared by the tests, so accounts outlast the test that makes them, while orders are taken back
 * before each test.
 */
import { createHash } from 'node:crypto'
import { once } from 'node:events'
import { gunzipSync, inflateSync } from 'node:zlib'
import { afterAll, beforeAll, beforeEach, describe, expect, it } from 'vitest'
import { WebSocket } from 'ws'
import { settings } from '../settings'
import { hurt } from './control'
import { startService } from './main'
import { quoteAt } from './market/coin-quotes'
import { secondNow } from './market/time'
import { byPath } from './paths'
import { signedText } from './signing'

// of its own for each run: several may go side by side
const port = 30_100 + 20 * (process.pid % 100)
/**
 * Process 1234 gets 30100 + 20 * 34 = 30780. The tests use ports from `port - 6` to `port + 5`,
 * which fits into the step of 20.
 */
const base = `http://localhost:${port}`
let service: Awaited<ReturnType<typeof startService>>

beforeAll(async () => {
  service = await startService({ port })
})
afterAll(() => service.close())

/** What hasn't answered by then counts as silent, also on a busy machine. */
const SILENCE = 4000

/** The service writes its codes now as numbers, now as texts. */
async function read(response: Response) {
  // A body without a code gets NaN, which does no harm as long as the expected object names no
  // code.
  const body = await response.json()
  return { ...body, code: Number(body.code) }
}

const get = async (path: string, signal?: AbortSignal) => read(await fetch(base + path, { signal }))
const post = async (path: string, body: object, type = 'application/json') =>
  read(await fetch(base + path, { method: 'POST', headers: { 'Content-Type': type }, body: JSON.stringify(body) }))
/**
 * An order must carry neither an Origin nor a Sec-Fetch-Site header, or the service answers 403
 * without a body and `read` fails.
 */
const order = (order: object) => post('/stand-in/control', order)

// Without `match` this takes back all orders, so a silence or a push rate left by one test can't
// reach the next.
beforeEach(() => order({ mode: 'normal' }))

it('says which port is taken, and leaves the others free', async () => {
  // A service takes six ports in a row, so this one runs from `port - 5` up to the taken `port`.
  await expect(startService({ port: port - 5 })).rejects.toMatchObject({ code: 'EADDRINUSE', port })
  // Needs `port - 6` to `port - 1`, five of which the failed start also wanted: it succeeds only
  // if they were released.
  await (await startService({ port: port - 6 })).close()
})

it('serves on its lines, but for one that fails and one that is silent', async () => {
  // The silent line ends in an abort; `allSettled` keeps that rejection from discarding the other
  // answers.
  const lines = await Promise.allSettled([0, 1, 2, 3, 4, 5].map(async (line) => {
    const response = await fetch(`http://localhost:${port + line}/api/config/ip`, { signal: AbortSignal.timeout(SILENCE) })
    return (await response.json()).code
  }))
  expect(lines.map(line => line.status === 'fulfilled' ? line.value : 'none')).toEqual([200, 200, 200, 'none', 500, 200])
})

it('refuses a path that is served twice, under whichever keys', () => {
  const none = () => ({ list: [] })
  // A key from the client's table is replaced by its path and keeps its tail; a name that begins
  // with a slash is taken as the path itself.
  expect(Object.keys(byPath({ one: { 'getFocus': none, 'getFocus/a/*': none, '/web/*': none } }))).toEqual(['v5/coin/focus', 'v5/coin/focus/a/*', 'web/*'])
  expect(() => byPath({ one: { getFocus: none }, other: { newUserCoin: none } })).toThrow('v5/coin/focus is served twice')
})

it('sends null for an empty list', async () => {
  expect(await get('/api/v4/news/hot?page=99&per_page=10')).toMatchObject({ code: 200, data: { list: null } })
})

describe('misbehaves on order', () => {
  const path = '/api/config/friendlink'

  it.each([
    [{ mode: 'code', value: 404 }, { code: 404 }],
    [{ mode: 'body', value: { code: '200', data: 5 } }, { code: 200, data: 5 }],
    [{ mode: 'hostile', value: '<b>' }, { data: expect.arrayContaining([expect.objectContaining({ linkname: expect.stringMatching(/<b>$/) })]) }],
  ])('%o', async (what, reply) => {
    // The order holds once. The request for another path must not use it up, the first matching
    // one gets the misbehaviour, and the second is answered normally.
    await order({ match: 'config/friendlink', times: 1, ...what })
    expect(await get('/api/config/ip')).toMatchObject({ code: 200, data: { country: '中国' } })
    expect(await get(path)).toMatchObject(reply)
    expect(await get(path)).toMatchObject({ code: 200, data: [{ linkname: '链上数据观察' }, ...Array(7).fill({})] })
  })

  it('leaves out figures of a hostile list, other ones in each row, but nothing that identifies or dates it', () => {
    const record = { eventid: 1, type: 2, issuetime: 3 }
    const rows = hurt(Array(90).fill({ ...record, price: 4, volume: 5 }))
    expect(rows).toMatchObject(Array(90).fill(record))
    // The last pattern counts rows that kept both figures. Of 90 rows 32 keep both, 24 only the
    // price, 21 only the volume and 13 neither. Exact counts hold only while the choice of figures
    // is repeatable.
    const counts = [/"price"/g, /"volume"/g, /"price":4,"volume"/g].map(figure => JSON.stringify(rows).match(figure)?.length)
    expect(counts).toEqual([56, 53, 32])
  })

  it('stays silent until it is told to behave', async () => {
    await order({ match: path, mode: 'silent' })
    await expect(get(path, AbortSignal.timeout(SILENCE))).rejects.toThrow()
    await order({ mode: 'normal' })
    expect(await get(path)).toMatchObject({ code: 200 })
  })
})

it('takes no orders from a web page', async () => {
  const { status } = await fetch(`${base}/stand-in/control`, { method: 'POST', headers: { Origin: 'https://page.example' }, body: '{"mode":"dead"}' })
  // Had the order been taken, this connection would be cut; the normal answer shows that it
  // wasn't.
  expect([status, await get('/api/config/ip')]).toMatchObject([403, { code: 200 }])
})

it('takes signed requests only with the right signature', async () => {
  const fields = { b: 'x', A: 2, client_id: settings.clientId, nonce: 1700000000 }
  // Fields are sorted by name and joined without separators, then the suffix follows. Of the list,
  // only the item at place 1 appears.
  expect(signedText({ ...fields, tags: ['one', 'two'] })).toBe(`A=2b=xclient_id=${settings.clientId}nonce=1700000000tags[1]=two${settings.signingSuffix}`)

  const request = { Code: 'a', client_id: settings.clientId, nonce: Math.floor(Date.now() / 1000), timestamp: new Date().toISOString().slice(0, 19).replace('T', ' ') }
  const sign = createHash('md5').update(signedText(request)).digest('hex')
  // The signature covers the fields without `sign` itself. This reply comes from the endpoint,
  // past the signature check; below, one changed field makes the same signature fail.
  expect(await post('/second/dapp/submit', { ...request, sign })).toMatchObject({ Error: -1 })
  expect(await post('/second/dapp/submit', { ...request, Code: 'b', sign })).toMatchObject({ code: 403 })
})

it('registers, recovers and logs out an account, and says why it refuses', async () => {
  const email = 'new@example.com'
  const login = (password: string) => post('/api/v2/account/login', { email, password, scene: 4, captcha_token: 'stand-in' })
  const askCode = (scene: number, captcha_token = 'stand-in') => post('/api/v2/account/request_code', { email, scene, captcha_token })

  expect(await login('first-1')).toMatchObject({ code: 404, msg: '该账号尚未注册' })
  expect(await askCode(11, 'wrong')).toMatchObject({ code: 400, msg: '人机验证未通过，请重试' })
  // The token ties a later registration to this request for a code. The wrong code tried first
  // must not use it up, as the right one is sent with the same token.
  const code_token = (await askCode(11)).data
  const register = (code: string) => post('/api/v2/account/reg?web=1', { email, scene: 11, code, code_token, password: 'first-1' })
  expect(await register('000000')).toMatchObject({ code: 400, msg: '验证码错误' })
  const { data } = await register('123456')
  expect(await register('123456')).toMatchObject({ code: 403, msg: '该邮箱已被注册' })

  const info = async () => read(await fetch(`${base}/api/v2/account/info`, { headers: { Authorization: data.sign } }))
  expect(await info()).toMatchObject({ code: 200, data: { email } })
  await post('/api/v2/account/reset_pwd', { email, scene: 9, code: '123456', code_token: (await askCode(9)).data, password: 'second-2' })
  // The reset ends the session opened by registering, so the old token is turned down.
  expect(await info()).toMatchObject({ code: 401 })
  expect(await login('first-1')).toMatchObject({ code: 400, msg: '账号或密码错误' })
  expect(await login('second-2')).toMatchObject({ code: 200 })
})

describe('the stream', () => {
  // Tells the encoding by the first byte: 0x78 opens a zlib stream, 0x1f a gzip one. Plain JSON
  // objects begin with 0x7b, so they can't be mistaken for either.
  const read = (frame: Buffer) => (frame[0] === 0x78 ? inflateSync(frame) : frame[0] === 0x1f ? gunzipSync(frame) : frame).toString()

  async function listen(channels: string[], count: number): Promise<{ ch: string, data: unknown[] }[]> {
    const socket = new WebSocket(`ws://localhost:${port}/zuzavozizo`)
    await once(socket, 'open')
    const frames: Buffer[] = []
    // `push` returns the new length, so this resolves at exactly `count` frames. It listens before
    // subscribing, so that no early frame is lost; with too few frames the test runs into its
    // timeout.
    const all = new Promise<void>(resolve => socket.on('message', (frame: Buffer) => frames.push(frame) === count && resolve()))
    socket.send(JSON.stringify({ op: 'subscribe', args: channels }))
    await all
    socket.terminate()
    // More frames may arrive before the socket is gone, hence the cut.
    return frames.slice(0, count).map(frame => JSON.parse(read(frame)))
  }

  it('pushes every kind of channel, in every encoding', async () => {
    const channels = [
      'ticker:bitcoin', 'ticker:bitcoin:utc8', 'marketticker:okex_btc_swap_usdt:utc0', 'kline_1min:binance_btc_usdt',
      'depth_10:binance_btc_usdt', 'depth:binance_btc_usdt', 'trade:binance_btc_usdt', 'outerdisk:XAU',
    ]
    // The two unknown channels come first: a push for either would shift the list compared below.
    const pushes = await listen(['ticker:nothing', 'nothing:bitcoin', ...channels], channels.length)
    expect(pushes.map(push => push.ch)).toEqual([...channels.slice(0, -1), 'outerdisk:xau'])
    const bitcoin = quoteAt('bitcoin', secondNow())
    // The quote is read after the push, so it may have moved: -2 digits allow a difference below
    // 50, and 0 digits one below 0.5.
    expect(pushes[0]?.data[1]).toBeCloseTo(bitcoin?.price ?? 0, -2)
    expect(pushes[0]?.data[3]).toBeCloseTo(bitcoin?.change ?? 0, 0)
    expect(pushes[1]?.data[3]).toBeCloseTo(bitcoin?.changeUtc8 ?? 0, 0)
  })

  it('pushes as often as it is told to', async () => {
    await order({ mode: 'rate', value: 1000 })
    const start = performance.now()
    // At 1000 pushes a second, 300 take about 300 ms; the bounds leave room for connecting and a
    // busy machine.
    await listen(['ticker:bitcoin'], 300)
    expect(performance.now() - start).toBeGreaterThan(200)
    expect(performance.now() - start).toBeLessThan(1500)
  })

  it('pushes all that it tells of a pair together', async () => {
    const channels = ['depth_10:okex_btc_usdt', 'ticker:bitcoin', 'kline_1min:okex_btc_usdt']
    const pushes = await listen(channels, 6)
    // The first round follows the subscription; in the second, both channels of the pair come
    // before the coin's.
    expect(pushes.map(({ ch }) => channels.indexOf(ch))).toEqual([0, 1, 2, 0, 2, 1])
  })
})
