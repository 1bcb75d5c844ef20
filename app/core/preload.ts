import { preloadPage } from './address'

declare global {
  interface Navigator {
    connection?: { saveData?: boolean, effectiveType?: string }
  }
}

/** Milliseconds after which a new link is watched, even if the page has had no idle time. */
const PATIENCE = 2000

function hasTrafficToSpare() {
  const { onLine, connection } = navigator
  return onLine && !connection?.saveData && !connection?.effectiveType?.includes('2g')
}

let inView: IntersectionObserver | undefined

function fetchPages(entries: IntersectionObserverEntry[], observer: IntersectionObserver) {
  const links = entries.filter(entry => entry.isIntersecting).map(entry => entry.target)
  for (const link of links) observer.unobserve(link)
  if (!links.length || !hasTrafficToSpare()) return
  const addresses = new Set(links.map(link => link.getAttribute('href') ?? ''))
  requestIdleCallback(() => addresses.forEach(preloadPage))
}

let appeared: Element[] = []

/** Fetches in idle time the page that a link leads to, once the link can be seen. */
export function preloadInView(link: Element) {
  // one call for all links of a table: asking for idle time costs more than drawing a link
  if (!appeared.length) requestIdleCallback(watchAppeared, { timeout: PATIENCE })
  appeared.push(link)
}

function watchAppeared() {
  inView ??= new IntersectionObserver(fetchPages)
  for (const link of appeared) inView.observe(link)
  appeared = []
}
