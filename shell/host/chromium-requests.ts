import type { Protocol } from 'devtools-protocol'
import type { ProxySettings } from '../bridge'
import type { Devtools } from './devtools'

type Request = Protocol.Fetch.RequestPausedEvent

export interface RequestRules {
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

/** Sees every request of the page before it goes out. */
export async function controlRequests(devtools: Devtools, rules: RequestRules) {
  const calls = `${rules.origin}/shell/`
  devtools.on('Fetch.requestPaused', (event) => {
    const isOfPage = event.frameId === devtools.pageId
    if (isOfPage && event.resourceType === 'Document') navigate(devtools, rules, event)
    else if (isOfPage && event.request.url.startsWith(calls)) void answerCall(devtools, rules, event, event.request.url.slice(calls.length))
    else sendOn(devtools, rules, event)
  })
  if (rules.proxy?.username) answerLogin(devtools, rules.proxy)
  await devtools.send('Fetch.enable', {
    patterns: rules.requestOrigin ? [{}] : [{ resourceType: 'Document' }, { urlPattern: `${calls}*` }],
    handleAuthRequests: Boolean(rules.proxy?.username),
  })
}

function navigate(devtools: Devtools, { redirect }: RequestRules, { requestId, request }: Request) {
  const address = request.url + (request.urlFragment ?? '')
  const target = redirect(address)
  if (target === address) {
    devtools.tell('Fetch.continueRequest', { requestId })
  } else if (target) {
    devtools.tell('Fetch.fulfillRequest', { requestId, responseCode: 307, responseHeaders: [{ name: 'Location', value: target }] })
  } else {
    devtools.tell('Fetch.failRequest', { requestId, errorReason: 'Aborted' })
  }
}

async function answerCall(devtools: Devtools, { onCall }: RequestRules, { requestId, request }: Request, name: string) {
  const reply = (responseCode: number, text = '') =>
    devtools.tell('Fetch.fulfillRequest', { requestId, responseCode, body: Buffer.from(text).toString('base64') })
  try {
    reply(200, JSON.stringify(await onCall(name, request.postData && JSON.parse(request.postData))))
  } catch (error) {
    reply(500, String(error))
  }
}

function sendOn(devtools: Devtools, { requestOrigin }: RequestRules, { requestId, request }: Request) {
  const headers = requestOrigin ? { ...request.headers, Origin: requestOrigin } : request.headers
  devtools.tell('Fetch.continueRequest', { requestId, headers: Object.entries(headers).map(([name, value]) => ({ name, value })) })
}

function answerLogin(devtools: Devtools, { username, password }: ProxySettings) {
  const answered = new Set<string>()
  devtools.on('Fetch.authRequired', ({ requestId, authChallenge }) => {
    // asked again for the same request: the login was refused
    const isWanted = authChallenge.source === 'Proxy' && !answered.has(requestId)
    answered.add(requestId)
    devtools.tell('Fetch.continueWithAuth', {
      requestId,
      authChallengeResponse: isWanted ? { response: 'ProvideCredentials', username, password } : { response: 'CancelAuth' },
    })
  })
}
