/** Where an address leads: to a path of the client, or out to the system's browser. */
type Destination = { path: string } | { url: string }

/** What the router does for the addresses of the client. */
interface ClientPaths {
  open(path: string): void
  /** Whether a page stands behind a path. */
  has(path: string): boolean
  /** Fetches the code of a path's page, so that it opens at once. */
  preload(path: string): void
}

let clientPaths: ClientPaths | undefined

/** The router stands above this layer; it hands in what it does for paths. */
export function connectPaths(paths: ClientPaths) {
  clientPaths = paths
}

/** The route that a path of the client means. One that names the document first, such as "/#/exchange/", has it behind the "#". */
export const routeIn = (path: string) => path.slice(path.lastIndexOf('#/') + 1)

/** Reads an address from anywhere. One that leads nowhere (a script, a bare word) gives nothing. */
function readAddress(address: string): Destination | undefined {
  if (/^(\/(?!\/)|#\/)/.test(address)) return { path: routeIn(address) }
  const whole = address.replace(/^\/\//, 'https://')
  if (!URL.canParse(whole)) return undefined
  const { protocol, origin, hash, pathname, search, href } = new URL(whole)
  if (protocol !== 'http:' && protocol !== 'https:') return undefined
  if (origin !== location.origin) return { url: href }
  return { path: routeIn(pathname + search + hash) }
}

/** The `href` of a link to an address, if it leads anywhere. */
export function hrefOf(address: string): string | undefined {
  const destination = readAddress(address)
  return destination && ('path' in destination ? `#${destination.path}` : destination.url)
}

/** Goes where an address leads: a path opens in the client, a web address in the system's browser. The call takes the name that reads right. */
export function $browserOpen(address: string) {
  const destination = readAddress(address)
  if (!destination) return
  if ('path' in destination) clientPaths?.open(destination.path)
  else if (window.shell) window.shell.openAddress(destination.url)
  else window.open(destination.url, '_blank', 'noopener')
}

export { $browserOpen as $jumpUrl, $browserOpen as $openInNewTab }

/** One step back, where there is one. */
export function $historyBack() {
  if (history.length > 1) history.back()
}

/** Whether a route has a way back: the home page is where all begin. */
export const $hashCanGoBack = ({ path }: { path: string }) => path !== '/'

/** Opens the address of a clicked link. With a key held, the browser's own way (a new tab) stays. */
export function $dealAlink(event: MouseEvent, address: string) {
  if (event.defaultPrevented || event.ctrlKey || event.metaKey || event.shiftKey) return
  event.preventDefault()
  $browserOpen(address)
}

export const hasPage = (path: string) => clientPaths?.has(path) ?? false

/** Fetches the page behind a link to the client; other links have none. */
export function preloadPage(href: string) {
  if (href.startsWith('#/')) clientPaths?.preload(href.slice(1))
}
