import { createMemoryHistory, createRouter } from 'vue-router'
import { readPairId } from '../../app/components/candles/pair-id'
import { redirect } from '../../app/router/redirect'
import { table } from '../../app/router/table'
import { isErrorPage } from '../../scripts/tour/examples'

const router = createRouter({ history: createMemoryHistory(), routes: table.map(({ path, name }) => ({ path, name, component: {} })) })

/** What is left in a path of an id that was missing. No service knows such an item. */
const MISSING_ID = /\/(undefined|null|NaN)(\/|\.html|$)|\/\.html/

/** Pages that read their parameter themselves, and are the 404 page when they can't. */
const readers: Record<string, (parameter: string) => unknown> = {
  'analyse-id': id => readPairId(id)?.contract,
  'kline-handicap-id': readPairId,
  'kline-kline': readPairId,
  'wiki-id': id => /^\d/.test(id),
}

/** Whether an address of the client ends on the 404 page, after all its moves. Nothing is opened or asked for it. */
export function leadsNowhere(address: string): boolean {
  const { path, name, params } = router.resolve(address)
  const { movesTo, notFound } = redirect(path, name, { loggedIn: true, hasDapps: true })
  if (movesTo) return leadsNowhere(movesTo)
  const route = table.find(route => route.name === name)
  if (notFound || !route || isErrorPage(route) || MISSING_ID.test(path)) return true
  const read = readers[route.name]
  return read !== undefined && !read(Object.values(params).join(''))
}
