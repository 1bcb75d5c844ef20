/*
 * Sends requests to a real local server and compares both what arrived there and what the caller
 * gets back. The server starts in a hoisted block, because its port must be in the page settings
 * before the modules under test load. It notes each request in `seen`, which the tests share and
 * which is emptied before each of them. Further servers play other lines where a test switches
 * between them.
 */
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { md5 } from 'js-md5'
import { afterAll, afterEach, beforeEach, expect, test, vi } from 'vitest'
import { apiConfig } from './endpoints'
import { chooseLine, type NodeRow } from './lines'
import { callApi, callUntil, apiRequest } from './request'
import { emptyStorage } from './storage.fake'

interface Seen { method?: string, url?: string, type?: string, body: string }

/** A service that shows what reached it; a path may ask for a status or for a body of its own. */
const { server, seen, port } = await vi.hoisted(async () => {
  // The hoisted block runs before the static imports are ready, so it has to import what it needs
  // by itself.
  const { createServer } = await import('node:http')
  const { settings, standInAddresses } = await import('../../settings')
  const seen: Seen[] = []
  const server: ReturnType<typeof import('node:http').createServer> = createServer(async (request, response) => {
    const body = (await request.toArray()).join('')
    seen.push({ method: request.method, url: request.url, type: request.headers['content-type'], body })
    // Noted but never answered: the request stays open until its sender gives up or the connection
    // is cut.
    if (request.url?.includes('silent')) return
    response.statusCode = Number(request.url?.match(/status-(\d+)/)?.[1] ?? 200)
    response.end(request.url?.includes('wiki') ? '<html>' : '{"code":200,"data":1}')
  })
  await new Promise<void>(done => server.listen(0, done))
  const port = (server.address() as AddressInfo).port
  const text = JSON.stringify({ ...settings, service: standInAddresses(port) })
  // Whatever id is asked for, the element holds the settings as JSON, with the service's addresses
  // leading to this server's port.
  vi.stubGlobal('document', { getElementById: () => ({ textContent: text }), createElement: () => ({}) })
  return { server, seen, port }
})

/**
 * Keeps expected failures out of the output and records them for the last test, which compares the
 * whole log; hence the clearing after each test.
 */
const log = vi.spyOn(console, 'error').mockImplementation(() => {})
beforeEach(() => {
  emptyStorage()
  // Empties the array in place, as the server's handler goes on pushing to this same one.
  seen.length = 0
})
afterEach(() => log.mockClear())
afterAll(() => { server.close() })

// Each case gives the call, then the method, address and body that must arrive. Empty values are
// left out, and `webp` joins the parameters except in the put case. An address that already has a
// query is continued with "&", and a slash within an appended segment is encoded, so "a/b" stays
// one segment.
test.each([
  ['get', () => callApi('global'), 'GET', '/api/home/global?webp=0', ''],
  ['get with a leading slash', () => callApi('concepthot', { size: 10 }), 'GET', '/api/concept/concepthot?size=10&webp=0', ''],
  ['get after a query', () => callApi('accountSignIn', { web_token: 'a&b' }), 'GET', '/api/v2/account/auth_check?web=1&web_token=a%26b&webp=0', ''],
  ['appended segments', () => callApi('trend', {}, { tail: ['USDT', 'a/b'] }), 'GET', '/api/v3/coin/markettrend/USDT/a%2Fb?webp=0', ''],
  ['post', () => callApi('feedback', { type: 1, intro: 'x', email: undefined }), 'POST', '/api/v2/member/feedback', '{"type":1,"intro":"x","webp":0}'],
  ['form', () => apiRequest('a', { page_num: 1, word: '币 &', none: null }, 'form-data'), 'POST', '/api/a', 'page_num=1&word=%E5%B8%81%20%26&webp=0'],
  ['put', () => apiRequest('a', { b: 1 }, 'put'), 'PUT', '/api/a', '{"b":1}'],
  ['delete', () => callApi('delGroup', { items: [7] }), 'DELETE', '/api/v3/coin/focus_group_del', '{"items":[7],"webp":0}'],
])('%s', async (_, ask, method, url, body) => {
  expect(await ask()).toEqual({ code: 200, data: 1 })
  // The array must match in length too, so a request that was sent twice would fail here.
  expect(seen).toMatchObject([{ method, url, body }])
})

// The limit is 30,000 ms plus one for each character of the body. The form `page=1&webp=0` has 13,
// which gives 30,013; the picture's JSON has 2,000,000 and 23 around them, which gives 2,030,023.
// A get has no body and adds nothing.
test.each([
  ['an answer that takes longer than half a minute is none', 'get', {}, 30_000],
  ['nor is that to a form', 'form-data', { page: 1 }, 30_013],
  ['pictures have the time that a slow line takes', 'post', { picture: 'x'.repeat(2_000_000) }, 2_030_023],
] as const)('%s', async (_, method, params, time) => {
  const limit = new AbortController()
  // Hands the request a signal that the test controls, once, so nobody waits for the real limit;
  // the spy still records the time asked for.
  const timeout = vi.spyOn(AbortSignal, 'timeout').mockReturnValueOnce(limit.signal)
  const answer = apiRequest('silent', params, method)
  // Aborting before the server has the request would test one that was never sent.
  await vi.waitFor(() => expect(seen).toHaveLength(1), 20_000)
  limit.abort(new DOMException('', 'TimeoutError'))
  expect(await answer).toBeUndefined()
  expect(timeout).toHaveBeenLastCalledWith(time)
})

test('a file goes behind the other parts, under a type that names the boundary', async () => {
  await apiRequest('up', { file: 'me.png' }, 'upload', { 'Content-Type': 'multipart/form-data' }, new File(['pixels'], 'me.png'))
  // The type given above names no boundary, and without one the server couldn't tell the parts
  // from each other; so it must not go out as it was given.
  expect(seen[0]?.type).toMatch(/boundary=/)
  expect(seen[0]?.body).toMatch(/name="file"\r\n\r\nme\.png[^]*name="webp"[^]*name="file"; filename="me\.png"[^]*pixels/)
})

test('requests to the signed services alone carry a signature, and no picture flag', async () => {
  await apiRequest(apiConfig.dappsubmit, { b: 'x', A: 2, tags: ['p', 'q'], none: null }, 'post')
  const { client_id, nonce, timestamp, sign, ...rest } = JSON.parse(seen[0]?.body ?? '')
  expect(rest).toEqual({ b: 'x', A: 2, tags: ['p', 'q'] })
  expect(timestamp).toMatch(/^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d$/)
  // The signed text holds the parameters sorted by name, as name=value without separators, and
  // ends in a fixed text. The null is left out, and of the list just `tags[1]=q` appears. Client
  // id, nonce and time are part of it, so they are taken from the request itself.
  expect(sign).toBe(md5(`A=2b=xclient_id=${client_id}nonce=${nonce}tags[1]=qtimestamp=${timestamp}standin`))
  await apiRequest(apiConfig.coinInfo, { code: '9009-qov' }, 'post')
  expect(seen[1]?.body).toBe('{"code":"9009-qov","webp":0}')
  await callApi('qov_news_list', { page_num: 1, page_size: 10 })
  expect(seen[2]?.url).toBe('/community/sns/index/infors?page_num=1&page_size=10&webp=0')
  // With a get the signature goes into the query, as its last parameter.
  await apiRequest(`http://localhost:${port}/qov/list`, { page_num: 1 })
  expect(seen[3]?.url).toMatch(/&sign=\w{32}$/)
})

test('a chosen line takes the next request', async () => {
  const other = createServer((_, response) => response.end('{"code":500}')).listen(0)
  // Besides reaching the first server, this has the built-in lines noted, without which the
  // `baseUrl` written next would be forgotten.
  await callApi('global')
  localStorage.setItem('baseUrl', `http://localhost:${(other.address() as AddressInfo).port}`)
  expect(await callApi('global')).toEqual({ code: 500 })
  // No valid address, so the first built-in line serves again.
  localStorage.setItem('baseUrl', 'nonsense')
  expect(await callApi('global')).toEqual({ code: 200, data: 1 })
  other.close()
})

test('another line takes over what is being loaded, and nothing that a user has sent', async () => {
  const asked: (string | undefined)[] = []
  const silent = createServer(({ url }) => void asked.push(url?.split('?')[0])).listen(0)
  const lineAt = (server: typeof silent): NodeRow => ['1', '', '', `http://localhost:${(server.address() as AddressInfo).port}`]
  chooseLine(lineAt(silent))
  const left = new AbortController()
  const sent = vi.fn()
  void callApi('feedback', { type: 1, intro: 'x' }).then(sent)
  // Three loads: one without a signal, one whose signal stays open, and one that is given up
  // before the line changes.
  const loads = [callApi('global'), callUntil(new AbortController().signal)('coinInfo', { code: 'bitcoin' }), callUntil(left.signal)('concepthot', { size: 10 })]
  await vi.waitFor(() => expect(asked).toHaveLength(4), 20_000)
  left.abort()
  // Aborts what still runs over the silent line. The two open loads are asked again here, while
  // the one given up ends without an answer.
  chooseLine(lineAt(server))
  expect(await Promise.all(loads)).toEqual([{ code: 200, data: 1 }, { code: 200, data: 1 }, undefined])
  // Sorted, as the order of arrival isn't fixed. The feedback is missing on purpose: sent again,
  // it could reach the service twice.
  expect(seen.map(({ url }) => url?.split('?')[0]).sort()).toEqual(['/api/coin/web-coininfo', '/api/home/global'])
  expect(sent).not.toHaveBeenCalled()
  // Cuts the connection that the feedback still waits on, which ends it without an answer.
  silent.closeAllConnections()
  silent.close()
  await vi.waitFor(() => expect(sent).toHaveBeenCalledWith(undefined))
})

test('failures bring no answer, or an error where the caller must know, and one line without parameters', async () => {
  // The log below shows the path without its query and nothing of the parameters, so neither token
  // nor password gets into it.
  expect(await apiRequest('status-500?token=secret', { password: 'secret' })).toBeUndefined()
  await expect(apiRequest('status-500', {}, 'delete')).rejects.toThrow('500')
  expect(await callApi('global', {}, { tail: ['wiki'] })).toBeUndefined()
  expect(log.mock.calls).toEqual([
    ['[Network Error]:HTTP status 500', ' Patch:status-500'],
    ['[Network Error]:HTTP status 500', ' Patch:status-500'],
    ['No usable answer from global'],
  ])
  // `apiRequest` hands on text that is no JSON as it is; it is `callApi` that takes the same page
  // for no usable answer.
  expect(await apiRequest(`http://localhost:${port}/wiki`)).toBe('<html>')
})
