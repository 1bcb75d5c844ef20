import { readFile } from 'node:fs/promises'
import type { ServerResponse } from 'node:http'
import { fileURLToPath } from 'node:url'
import sirv from 'sirv'
import type { PageSettings } from '../settings'
import { listen, started } from './listen'

const bundle = fileURLToPath(new URL('../renderer', import.meta.url))

/** A host may answer here, in its own window, with the script that makes `window.shell`. Other browsers get none. */
export const PRELOAD_PATH = '/shell/preload.js'

/** Writes what the page needs to know into its document. */
export function fillSettings(html: string, settings: PageSettings) {
  const json = JSON.stringify(settings).replaceAll('<', '\\u003c')
  return html.replace('<!--settings-->', () => `<script type="application/json" id="settings">${json}</script>`)
}

/** Serves the page's files, and its document, which holds keys and passwords of the settings, under every other path, as soon as it may show. */
export async function startPageServer(port: number, settings: PageSettings, prepare = async (html: string) => html) {
  const sendDocument = async (response: ServerResponse) => {
    const html = await prepare(fillSettings(await readFile(`${bundle}/index.html`, 'utf8'), settings))
    response.writeHead(200, { 'Content-Type': 'text/html; charset=utf-8', 'Cache-Control': 'no-cache' }).end(html)
  }
  const answer = (response: ServerResponse) => void sendDocument(response).catch((error) => {
    console.error(error)
    response.writeHead(500).end()
  })
  const sendFile = sirv(bundle, {
    dev: true, // looks at the disk each time, so that a new build shows without a new start
    extensions: [],
    setHeaders(response, path) {
      // their names change with their content; the browser then keeps them compiled, too
      if (path.startsWith('/assets/')) response.setHeader('Cache-Control', 'public, max-age=31536000, immutable')
    },
  })
  await started(listen((request, response) => {
    // the answer has begun by then: broken off, the page hears of it
    response.once('pipe', file => file.once('error', (error) => {
      console.error(error)
      response.destroy()
    }))
    if (request.url === PRELOAD_PATH) response.writeHead(204, { 'Content-Type': 'text/javascript' }).end()
    else if (/^\/index\.html\/?(\?|$)/.test(request.url ?? '')) answer(response)
    else sendFile(request, response, () => answer(response))
  }, port))
}
