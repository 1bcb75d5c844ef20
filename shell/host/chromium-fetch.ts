import type { Protocol } from 'puppeteer-core'
import { ignore, type Remote } from './launch-chromium'

/** Runs in the page: gives the status, then the body piece by piece, as text that can cross to the shell. */
const download = `async function* (address) {
  const response = await fetch(address, { cache: 'no-store' })
  yield response.status
  const reader = response.body.getReader()
  for (let piece; piece = (await reader.read()).value;) {
    yield await new Promise((resolve) => {
      const file = Object.assign(new FileReader(), { onload: () => resolve(file.result.split(',')[1]) })
      file.readAsDataURL(new Blob([piece]))
    })
  }
}`

function resultOf({ result, exceptionDetails }: Protocol.Runtime.EvaluateResponse) {
  if (exceptionDetails) throw new Error(exceptionDetails.exception?.description ?? exceptionDetails.text)
  return result
}

/** Fetches through the browser, and so through its proxy, of which Node's `fetch` knows nothing. */
export async function fetchInBrowser({ page }: Remote, address: string): Promise<Response> {
  const { objectId = '' } = resultOf(await page.send('Runtime.evaluate', { expression: `(${download})(${JSON.stringify(address)})` }))
  const next = async () => resultOf(await page.send('Runtime.callFunctionOn', {
    objectId,
    functionDeclaration: 'async function () { return (await this.next()).value }',
    awaitPromise: true,
  })).value

  const status = await next()
  return new Response(new ReadableStream({
    async pull(body) {
      const piece = await next()
      if (piece !== undefined) return body.enqueue(Buffer.from(piece, 'base64'))
      body.close()
      page.send('Runtime.releaseObject', { objectId }).catch(ignore)
    },
  }), { status })
}
