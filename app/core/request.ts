import type { ApiKey, ReplyOf, SendsOf } from './api'
import { mended } from './api/bodies'
import { isLoginExpired, unheard } from './api/envelope'
import { fitted, kindsOf } from './api/shape'
import { apiConfig, apiMethods, type Method } from './endpoints'
import { exactJson } from './exact-json'
import { chosenLine, lineInUse } from './lines'
import { pageSettings } from './settings'
import { $checkWebp } from './webp'

export { isAnswer, isLoginExpired, isSuccess, type ApiReply } from './api/envelope'

/** What an answer may take, in milliseconds. Each byte that is sent has one more: a slower line doesn't work. */
const TIMEOUT = 30_000
const verbs = { 'get': 'GET', 'post': 'POST', 'form-data': 'POST', 'upload': 'POST', 'put': 'PUT', 'delete': 'DELETE' }
/** Methods whose failure the caller hears of; the others just bring no answer. */
const throwing: Method[] = ['upload', 'put', 'delete']

interface CallOptions {
  /** For an endpoint that is asked in more than one way. */
  method?: Method
  headers?: HeadersInit
  /** Segments to append to the path. */
  tail?: (string | number)[]
  /** Parameters that stand in the address, whatever the method. */
  query?: object
  file?: File
  signal?: AbortSignal
  /** Whether the answer still has a say when it comes. The request itself goes through in any case. */
  isAwaited?: () => boolean
  /** Takes the answer to a load whose login the service knows no longer. What a user has sent is answered to the caller. */
  onExpired?: () => void
}

/** The parameters may be left out where none is required. */
type Arguments<Sends> = [params: Sends, options?: CallOptions] | (Record<string, never> extends Sends ? [] : never)

export type Call = <Key extends ApiKey>(endpoint: Key, ...rest: Arguments<SendsOf<Key>>) => Promise<ReplyOf<Key> | undefined>

/**
 * Asks an endpoint of the service. What comes is what its contract promises, or missing, whatever way the service wrote it.
 * No answer, or one that isn't in the service's envelope, is `undefined`.
 */
export const callApi: Call = (endpoint, ...[params, options]) => ask(endpoint, params, options)

/** A `callApi` whose requests a signal breaks off. */
export const callUntil = (signal: AbortSignal): Call => (endpoint, ...[params, options]) => ask(endpoint, params, { ...options, signal })

/** What stands around every answer stays as it comes. */
const envelope = { code: '', msg: '' }

async function loadContracts() {
  const { default: { names, shapes } } = await import('virtual:contract-shapes/brief')
  return { shapes, kinds: kindsOf(names) }
}

let loaded: ReturnType<typeof loadContracts> | undefined
/** What each endpoint promises; loaded beside the first request, and after a failure beside the next. */
const contracts = () => loaded ??= loadContracts().catch((error) => {
  loaded = undefined
  throw error
})

async function ask<Key extends ApiKey>(
  endpoint: Key, params: object = {},
  { method = apiMethods[endpoint] ?? 'get', headers, tail = [], query = {}, file, signal, isAwaited = () => true, onExpired }: CallOptions = {},
): Promise<ReplyOf<Key> | undefined> {
  const path = appendTail(apiConfig[endpoint], tail)
  const [{ shapes, kinds }, body] = await Promise.all([
    contracts(),
    apiRequest(path && withQuery(path, urlEncoded(query)), params, method, headers, file, signal),
  ])
  let reply: unknown = isAwaited() ? fitted(mended(endpoint, body), { ...envelope, ...shapes[endpoint] }, kinds) : unheard
  if (onExpired && isLoaded(method, signal) && isReply(reply) && isLoginExpired(reply)) {
    onExpired()
    reply = unheard
  }
  if (isReply<Key>(reply)) return reply
  if (reply !== undefined) console.error(`No usable answer from ${endpoint}`)
  return undefined
}

function appendTail(path: string, tail: (string | number)[]): string {
  if (!path || !tail.length) return path
  return [path.replace(/\/$/, ''), ...tail.map(encodeURIComponent)].join('/')
}

function isReply<Key extends ApiKey>(reply: unknown): reply is ReplyOf<Key> {
  return typeof reply === 'object' && reply !== null && ('code' in reply || 'data' in reply)
}

/**
 * Sends one request and resolves with the answer: parsed JSON, or text.
 * A path goes to the chosen line, a full address to where it says; an empty one is never asked.
 */
export async function apiRequest(
  url: string, params: object = {}, method: Method = 'get', headers?: HeadersInit, file?: File, signal?: AbortSignal,
): Promise<unknown> {
  if (!url) return undefined
  const line = isLoaded(method, signal) && !url.includes('://') ? lineInUse() : undefined
  try {
    const response = await send(url, await withFlags(url, params, method), method, new Headers(headers), file, [signal, line].filter(end => end !== undefined))
    if (!response.ok) throw new Error(`HTTP status ${response.status}`)
    return parse(await response.text())
  } catch (error) {
    // another line has taken its place
    if (line?.aborted && !signal?.aborted) return apiRequest(url, params, method, headers, file, signal)
    if (!signal?.aborted) logFailure(url, error)
    if (throwing.includes(method)) throw error
    return undefined
  }
}

/** Whether a request only brings something, so that it may be sent twice. A "post" does if it can be broken off. */
const isLoaded = (method: Method, signal?: AbortSignal) =>
  method === 'get' || method === 'form-data' || (method === 'post' && signal !== undefined)

/** Names just the path: what a caller appended to it may be private. */
function logFailure(url: string, error: unknown) {
  console.error(`[Network Error]:${error instanceof Error ? error.message : error}`, ` Patch:${url.split('?')[0]}`)
}

function parse(body: string): unknown {
  try {
    return JSON.parse(body)
  } catch {
    return body
  }
}

function send(url: string, params: object, method: Method, headers: Headers, file: File | undefined, ends: AbortSignal[]): Promise<Response> {
  const address = url.includes('://') ? url : `${chosenLine()}/api/${url.replace(/^\//, '')}`
  const body = bodyOf(params, method, headers, file)
  const limits = body instanceof FormData ? [] : [AbortSignal.timeout(TIMEOUT + (body?.length ?? 0))]
  return fetch(method === 'get' ? withQuery(address, urlEncoded(params)) : address, {
    method: verbs[method],
    body,
    headers,
    signal: AbortSignal.any([...limits, ...ends]),
  })
}

/** The parameters as a request's body; sets the type that goes with it. */
function bodyOf(params: object, method: Method, headers: Headers, file?: File): string | FormData | undefined {
  if (method === 'get') return undefined
  if (method === 'upload') {
    // The browser adds the type with the boundary that it chose.
    headers.delete('Content-Type')
    return multipart(params, file)
  }
  const isForm = method === 'form-data'
  if (!headers.has('Content-Type')) headers.set('Content-Type', isForm ? 'application/x-www-form-urlencoded' : 'application/json')
  return isForm ? urlEncoded(params) : exactJson(params)
}

/** Names and texts of the parameters that hold something. */
function textsOf(params: object): [name: string, text: string][] {
  return Object.entries(params)
    .filter(([, value]) => value != null)
    .map(([name, value]) => [name, typeof value === 'object' ? JSON.stringify(value) : String(value)])
}

function urlEncoded(params: object): string {
  return textsOf(params).map(pair => pair.map(encodeURIComponent).join('=')).join('&')
}

function withQuery(address: string, query: string): string {
  return query ? `${address}${address.includes('?') ? '&' : '?'}${query}` : address
}

function multipart(params: object, file?: File): FormData {
  const form = new FormData()
  for (const [name, text] of textsOf(params)) form.append(name, text)
  if (file) form.append('file', file)
  return form
}

/** What the addresses of other services that want a signature hold. */
const signingMarks = ['shequ_test', 'qov', '9009']

function isSigned(url: string): boolean {
  const [address = ''] = url.split('?')
  return address === pageSettings.service.dappSubmit || (address.includes('://') && signingMarks.some(mark => address.includes(mark)))
}

/** Signed services get a signature; the others learn which pictures this browser can show. */
function withFlags(url: string, params: object, method: Method): object | Promise<object> {
  if (isSigned(url)) return signed(params)
  return method === 'put' ? params : { ...params, webp: $checkWebp() }
}

async function signed(params: object): Promise<object> {
  const { md5 } = await import('js-md5')
  const now = new Date()
  const parts = {
    ...Object.fromEntries(Object.entries(params).filter(([, value]) => value != null)),
    client_id: pageSettings.clientId,
    timestamp: now.toISOString().slice(0, 19).replace('T', ' '),
    nonce: Math.floor(now.getTime() / 1000),
  }
  const text = Object.entries(parts).sort(([a], [b]) => a < b ? -1 : 1).map(signedPair).join('')
  return { ...parts, sign: md5(text + pageSettings.signingSuffix) }
}

/** The service reads a list by its last element alone. */
function signedPair([name, value]: [string, unknown]): string {
  if (!Array.isArray(value)) return `${name}=${value}`
  return value.length ? `${name}[${value.length - 1}]=${value.at(-1)}` : ''
}
