import { randomUUID } from 'node:crypto'
import { readFileSync } from 'node:fs'
import type { Protocol } from 'puppeteer-core'
import type { ProxySettings } from '../bridge'
import { PRELOAD_PATH } from '../page-server'
import { ignore, type Remote } from './launch-chromium'

type Page = Remote['page']
type Request = Protocol.Fetch.RequestPausedEvent

interface RequestRules {
  /** The page's own origin. */
  origin: string
  /** The `Origin` that requests go out with; empty leaves them as they are. */
  requestOrigin: string
  proxy: ProxySettings | undefined
  /** Where the window goes in place of an address; nothing keeps it where it is. */
  redirect(address: string): string | undefined
  /** Answers what the page asks of the shell. */
  onCall(name: string, argument: unknown): unknown
}

/** Only the preload script knows it. What the page shows can make requests too, but none that carry it. */
const key = randomUUID()
const script = readFileSync(new URL('preload-chromium.cjs', import.meta.url), 'utf8')
const preload = Buffer.from(`{const SHELL_KEY="${key}";${script}}`).toString('base64')

/** Sees every request of the page before it goes out. */
export async function controlRequests({ page, targetId }: Remote, rules: RequestRules) {
  const calls = `${rules.origin}/shell/`
  const handle = (event: Request) => {
    const isOfPage = event.frameId === targetId
    if (isOfPage && event.resourceType === 'Document') return navigate(page, rules, event)
    if (isOfPage && event.request.url === rules.origin + PRELOAD_PATH) return sendPreload(page, event)
    if (isOfPage && event.request.url.startsWith(calls)) return answerCall(page, rules, event, event.request.url.slice(calls.length))
    return sendOn(page, rules, event)
  }
  page.on('Fetch.requestPaused', event => void handle(event).catch(ignore))
  if (rules.proxy?.username) answerLogin(page, rules.proxy)
  await page.send('Fetch.enable', {
    patterns: rules.requestOrigin ? [{}] : [{ resourceType: 'Document' }, { urlPattern: `${calls}*` }],
    handleAuthRequests: Boolean(rules.proxy?.username),
  })
}

function navigate(page: Page, { redirect }: RequestRules, { requestId, request }: Request) {
  const address = request.url + (request.urlFragment ?? '')
  const target = redirect(address)
  if (target === address) return page.send('Fetch.continueRequest', { requestId })
  if (!target) return page.send('Fetch.failRequest', { requestId, errorReason: 'Aborted' })
  return page.send('Fetch.fulfillRequest', { requestId, responseCode: 307, responseHeaders: [{ name: 'Location', value: target }] })
}

function sendPreload(page: Page, { requestId }: Request) {
  const responseHeaders = [{ name: 'Content-Type', value: 'text/javascript' }]
  return page.send('Fetch.fulfillRequest', { requestId, responseCode: 200, responseHeaders, body: preload })
}

async function answerCall(page: Page, { onCall }: RequestRules, { requestId, request }: Request, name: string) {
  const reply = (responseCode: number, text = '') =>
    page.send('Fetch.fulfillRequest', { requestId, responseCode, body: Buffer.from(text).toString('base64') })
  try {
    if (new Headers(request.headers).get('Shell-Key') !== key) return reply(403)
    return reply(200, JSON.stringify(await onCall(name, request.postData && JSON.parse(request.postData))))
  } catch (error) {
    return reply(500, String(error))
  }
}

function sendOn(page: Page, { requestOrigin }: RequestRules, { requestId, request }: Request) {
  const headers = requestOrigin ? { ...request.headers, Origin: requestOrigin } : request.headers
  return page.send('Fetch.continueRequest', { requestId, headers: Object.entries(headers).map(([name, value]) => ({ name, value })) })
}

function answerLogin(page: Page, { username, password }: ProxySettings) {
  const answered = new Set<string>()
  page.on('Fetch.authRequired', ({ requestId, authChallenge }) => {
    // asked again for the same request: the login was refused
    const isWanted = authChallenge.source === 'Proxy' && !answered.has(requestId)
    answered.add(requestId)
    page.send('Fetch.continueWithAuth', {
      requestId,
      authChallengeResponse: isWanted ? { response: 'ProvideCredentials', username, password } : { response: 'CancelAuth' },
    }).catch(ignore)
  })
}
