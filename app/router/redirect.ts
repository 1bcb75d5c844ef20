import { table } from './table'

/** First segments that have no page of their own, but still lead to one. */
const olderSegments = ['apptest', 'conceptcoin', 'dex', 'exchangedetails', 'exchangemarket', 'index.html', 'maxchange', 'monthrank', 'newcoin', 'tarvolin', 'vol']

/** First segments that lead somewhere. Everything else, and another letter case, is not found. */
const knownSegments = new Set([...table.map(({ path }) => path.split('/')[1] ?? ''), ...olderSegments].filter(segment => !segment.startsWith(':')))
// a spare copy of a page, closed to visitors
knownSegments.delete('joinus_backup')

const listPage = /^list_\d{1,4}\.html$/

/** Old addresses of the web site, without their closing "/", and where their pages are now. */
const movedPages = new Map([
  ['/index.html', '/'],
  ['/vol', '/hot/currencies.html'],
  ['/vol/monthrank', '/hot/currencies.html'],
  ['/vol/currencies', '/hot/currencies.html'],
  ['/vol/exchange', '/hot/vol.html'],
  ['/maxchange', '/hot/max.html'],
  ['/maxchange/rise', '/hot/rise.html'],
  ['/maxchange/drop', '/hot/drop.html'],
  ['/maxchange/turnover', '/hot/turnoverrate.html'],
  ['/maxchange/position', '/hot/position.html'],
  ['/maxchange/holder', '/hot/holder.html'],
  ['/maxchange/ico', '/hot/ico.html'],
  ['/maxchange/concept', '/hot/concept.html'],
  ['/newcoin', '/hot/newcoin.html'],
  ['/hot', '/hot/exchanges.html'],
  ['/hot/exchanges', '/hot/exchanges.html'],
  ['/hot/exnum', '/hot/exnum.html'],
  ['/hot/facebook', '/hot/facebook.html'],
  ['/hot/github', '/hot/github.html'],
  ['/hot/ieonewscoin', '/hot/ieonewscoin.html'],
  ['/hot/reddit', '/hot/reddit.html'],
  ['/hot/social', '/hot/social.html'],
  ['/hot/twitter', '/hot/twitter.html'],
])

const walletLists = new Set(['pc', 'app', 'hardware', 'trade', 'financing', 'focus'])

/** Old addresses that name one item: first segment → where the item of that id is now, if it has moved. */
const movedItems = new Map<string, (id: string, path: string) => string | undefined>([
  ['exchangemarket', id => id ? `/exchange/${id}/market.html` : '/'],
  ['exchangedetails', id => id ? `/exchange/${id}/details.html` : '/'],
  ['conceptcoin', id => id ? `/concept/${id.replace(/\.html$/, '')}.html` : '/concept/'],
  ['wallet', (id, path) => walletLists.has(id) || path.includes('notice') ? undefined : itemPage('wallet', id, path)],
  ['news', (id, path) => itemPage('news', id, path)],
  ['announcement', (id, path) => itemPage('announcement', id, path)],
])

function itemPage(family: string, id: string, path: string) {
  return id && !path.includes('.html') ? `/${family}/${id}.html` : undefined
}

/** Routes whose address ends in "/". */
const closedRoutes = new Set<unknown>(['exchange-id', 'currencies-coinCode'])

interface Visitor {
  loggedIn: boolean
  /** Whether a DApp directory is there to be shown. */
  hasDapps: boolean
}

/** What comes of an address: it moves to another one, leads nowhere, or opens, some only for a login. */
interface Passage {
  movesTo?: string
  notFound?: boolean
  asksLogin?: boolean
}

/** Decides on a path and the name of its route before the page opens. */
export function redirect(path: string, routeName: unknown, { loggedIn, hasDapps }: Visitor): Passage {
  const [, first = '', second = ''] = path.split('/')
  const isKnown = first === 'dapp' ? hasDapps : knownSegments.has(first) || listPage.test(first)
  if (!isKnown) return { notFound: true }

  const page = path.replace(/\/$/, '')
  if (page === '/user' && loggedIn) return { movesTo: '/user/setting/' }
  if (page === '/user' || page === '/user/setting') return { asksLogin: !loggedIn }

  if (closedRoutes.has(routeName) && page === path) return { movesTo: `${path}/` }
  return { movesTo: movedPages.get(page) ?? movedItems.get(first)?.(second, path) }
}
