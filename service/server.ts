/**
 * The stand-in of the market-data service, as it is seen over HTTP.
 *
 * Tests can make it misbehave: `POST /stand-in/control` with JSON `{ match?, mode, value?, times? }`.
 * `match` is the beginning of the paths that are meant ('coin/web-coinrank', 'static/', 'zuzavozizo' for the stream, 'stream' for the outside exchange's; everything when it is missing),
 * `times` how often the order holds (for good when missing). The newest order wins. The modes:
 *
 *   silent         never answers
 *   dead           cuts every connection that is made, the stream's too
 *   slow           answers after `value` milliseconds
 *   status         answers with the HTTP status `value`
 *   code           answers with the failure code `value` (500)
 *   body           answers `value` as it stands: a text, or anything else as JSON
 *   empty          answers with success, but every list is empty and every record without its texts and figures
 *   nulls          the same, with `null` for every list
 *   hostile        puts markup (`value`, or an image and a script that set `window.hurt`) into every text,
 *                  and leaves out a third of the figures in the records of lists
 *   broken-frames  the stream sends rubbish between its pushes
 *   drop           cuts the stream's connections, once; they may come back
 *   rate           the stream sends `value` pushes a second on each connection
 *   normal         takes back the orders for `match`, or all
 *
 * What the accounts accept stands in `accounts.ts`.
 */
import { createServer } from 'node:http'
import type { IncomingMessage, RequestListener, Server, ServerResponse } from 'node:http'
import { setTimeout as wait } from 'node:timers/promises'
import { isPlainObject, mapValues } from 'es-toolkit'
import { emptied, hurt } from './control'
import { Whole } from './endpoint'
import * as subjects from './endpoints'
import { parseExactly } from './exact-json'
import { feedFile } from './feed'
import { secondNow } from './market/time'
import { Params, Refusal } from './params'
import { byPath } from './paths'
import { signatureFault } from './signing'
import { untidy } from './untidy'
import { uploadAt } from './uploads'
import type { Context } from './endpoint'
import type { Order, Orders } from './control'
import type { Served } from './paths'

const anyOrigin = {
  'Access-Control-Allow-Origin': '*',
  'Access-Control-Allow-Methods': 'GET, POST, PUT, DELETE, OPTIONS',
  'Access-Control-Max-Age': '86400',
}

const known = byPath(subjects)

/** Paths whose requests must be signed. */
const signed = /^second\//

/** What a network line does: most serve, one fails every request, one never answers. */
export type Line = 'serves' | 'fails' | 'silent'

interface Service {
  /** Address of the first line. */
  origin: string
  orders: Orders
  /** Cuts the stream's connections. */
  dropStream(): void
}

export function lineServer(line: Line, service: Service): Server {
  return createServer((request, response) => {
    if (line === 'silent') return
    const answer = line === 'fails' ? fail : serve(service)
    void Promise.resolve(answer(request, response)).catch((error) => {
      console.error(error)
      if (!response.headersSent) response.writeHead(500, anyOrigin)
      response.end()
    })
  })
}

const fail: RequestListener = (_request, response) => sendJson(response, { code: 500, msg: '服务器内部错误', data: null })

function serve(service: Service) {
  return async (request: IncomingMessage, response: ServerResponse) => {
    if (request.method === 'OPTIONS') {
      const asked = request.headers['access-control-request-headers'] ?? '*'
      return void response.writeHead(204, { ...anyOrigin, 'Access-Control-Allow-Headers': asked }).end()
    }
    const url = new URL(`http://host/${request.url?.replace(/^\/+/, '')}`)
    const path = decodeURIComponent(url.pathname).replace(/^\/+(cdn-cgi\/image\/[^/]+\/+)?/, '')
    if (path === 'stand-in/control') return isFromPage(request) ? void response.writeHead(403).end() : takeOrder(service, await readBody(request), response)
    if (await misbehave(service.orders, path, response)) return
    const upload = uploadAt(path)
    if (upload) return void response.writeHead(200, { ...anyOrigin, 'Content-Type': upload.type }).end(Buffer.from(await upload.arrayBuffer()))
    if (path.startsWith('static/')) return sendFile(path.slice('static/'.length), response)
    const values = { ...Object.fromEntries(url.searchParams), ...await readBody(request) }
    const reply = answer(path, values, contextOf(request, service))
    if (reply === undefined) {
      console.warn(`The stand-in has no answer for ${path}: it belongs in service/endpoints/`)
      return sendJson(response, { code: 404, msg: '接口不存在', data: null }, 404)
    }
    const { shape } = findEndpoint(path)
    // first: markup behind a number that is written as text would make it none
    const ordered = spoiled(reply, service.orders.use(path, ['hostile', 'empty', 'nulls']))
    sendJson(response, shape ? untidy(ordered, shape, path) : ordered)
  }
}

function spoiled(reply: unknown, order?: Order): unknown {
  if (!order) return reply
  return order.mode === 'hostile' ? hurt(reply, order.value) : emptied(reply, order.mode === 'empty' ? [] : null)
}

function contextOf({ headers, method = '' }: IncomingMessage, { origin }: Service): Context {
  return { now: secondNow(), origin, method, token: headers.authorization ?? '', tail: '' }
}

/** The endpoint of a path, and what the path says beyond it. */
function findEndpoint(address: string): Partial<Served> & { tail: string } {
  const path = address.replace(/^api\/+/, '')
  if (Object.hasOwn(known, path)) return { ...known[path], tail: '' }
  const parts = path.split('/')
  const above = (depth: number) => [...parts.slice(0, depth), '*'].join('/')
  const depth = parts.findLastIndex((_part, depth) => Object.hasOwn(known, above(depth)))
  return depth < 0 ? { tail: '' } : { ...known[above(depth)], tail: parts.slice(depth).join('/') }
}

/** What the service says to a request; nothing for a path that it doesn't know. */
export function answer(path: string, values: Record<string, unknown>, context: Context): unknown {
  const { endpoint, tail } = findEndpoint(path)
  if (!endpoint) return undefined
  try {
    const fault = signed.test(path) ? signatureFault(values) : undefined
    if (fault) throw new Refusal(403, fault)
    const data = endpoint(new Params(values), { ...context, tail })
    return withNullLists(data instanceof Whole ? data.body : { code: 200, msg: '成功', data })
  } catch (error) {
    if (error instanceof Refusal) return { code: error.code, msg: error.message, data: null }
    throw error
  }
}

/** As a real service does, it sends `null` for every list that is empty. */
function withNullLists(value: unknown): unknown {
  if (Array.isArray(value)) return value.length ? value.map(withNullLists) : null
  return isPlainObject(value) ? mapValues(value, withNullLists) : value
}

async function readBody(request: IncomingMessage): Promise<Record<string, unknown>> {
  const chunks: Buffer[] = []
  for await (const chunk of request) chunks.push(chunk)
  const body = Buffer.concat(chunks)
  if (!body.length) return {}
  try {
    const parsed = parseExactly(body.toString())
    return typeof parsed === 'object' && parsed ? { ...parsed } : {}
  } catch {
    return readForm(body, request.headers['content-type'] ?? '')
  }
}

async function readForm(body: Buffer, type: string): Promise<Record<string, unknown>> {
  return /form/.test(type) ? Object.fromEntries(await new Response(new Uint8Array(body), { headers: { 'Content-Type': type } }).formData()) : {}
}

/** Browsers tell who asks; any page that is open in one can send an order here. */
const isFromPage = ({ headers }: IncomingMessage) => headers.origin !== undefined || headers['sec-fetch-site'] !== undefined

function takeOrder(service: Service, order: Record<string, unknown>, response: ServerResponse) {
  if (order.mode === 'drop') service.dropStream()
  const fault = order.mode === 'drop' ? undefined : service.orders.take(order)
  sendJson(response, fault ? { code: 400, msg: fault } : { code: 200, msg: '成功' })
}

/** Does what an order says, and tells whether that was all the answer there is. */
async function misbehave(orders: Orders, path: string, response: ServerResponse): Promise<boolean> {
  const delay = orders.use(path, ['slow'])
  if (delay) await wait(Number(delay.value ?? 1000))
  const order = orders.use(path, ['silent', 'dead', 'status', 'code', 'body'])
  if (order?.mode === 'dead') response.destroy()
  if (order?.mode === 'status') response.writeHead(Number(order.value ?? 500), anyOrigin).end()
  if (order?.mode === 'code') sendJson(response, { code: order.value ?? 500, msg: '服务暂时不可用', data: null })
  if (order?.mode === 'body') sendJson(response, order.value)
  return order !== undefined
}

function sendJson(response: ServerResponse, body: unknown, status = 200) {
  const type = typeof body === 'string' && body.startsWith('<!doctype') ? 'text/html' : 'application/json'
  response.writeHead(status, { ...anyOrigin, 'Content-Type': `${type}; charset=utf-8` })
  response.end(typeof body === 'string' ? body : JSON.stringify(body))
}

async function sendFile(path: string, response: ServerResponse) {
  // a third of the service's code, which the start needn't wait for
  const [{ download }, { drawing }] = await Promise.all([import('./downloads'), import('./drawings')])
  const file = download(path)
  if (file) return void response.writeHead(200, { ...anyOrigin, 'Content-Type': file.type }).end(file.content)
  const picture = await drawing(path)
  const content = picture ?? feedFile(path)
  if (content === undefined) return void response.writeHead(404, anyOrigin).end()
  const type = picture ? 'image/svg+xml' : typeof content === 'string' ? 'text/plain; charset=utf-8' : 'application/octet-stream'
  // a file that tells only its age, as those of most static servers: a browser takes it from its cache for a tenth of that age
  const freshness = picture ? { 'Cache-Control': 'max-age=86400' } : { 'Last-Modified': 'Wed, 01 Jan 2020 00:00:00 GMT' }
  response.writeHead(200, { ...anyOrigin, 'Content-Type': type, 'Content-Length': Buffer.byteLength(content), ...freshness })
  response.end(content)
}
