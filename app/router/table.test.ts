/*
 * Checks how the route table resolves addresses, without a browser: a real router over an
 * in-memory history gets every route with one empty component, so only paths and names matter.
 * Fixed examples pin single addresses with their parameters. A generated set then compares the
 * router's choice with the first fitting pattern in table order. Last, each family's page loader
 * is checked against the table.
 */
import { createMemoryHistory, createRouter } from 'vue-router'
import { expect, test, vi } from 'vitest'
import { families } from './pages'
import { table } from './table'

// the one page that comes with its list; it needs a browser
vi.mock('@/pages/home/Home.vue', () => ({ default: {} }))

const component = {}
const router = createRouter({ history: createMemoryHistory(), routes: table.map(({ path, name }) => ({ path, name, component })) })

test.each([
  ['/', 'index', {}],
  ['/list_2.html', 'subPage', { subPage: 'list_2.html' }],
  ['/currencies/list_3.html', 'currencies_subpage', { id: 'list_3.html' }],
  ['/currencies/list_3xhtml', 'currencies-coinCode', { coinCode: 'list_3xhtml' }],
  ['/currencies/subPage', 'currencies-subPage', {}],
  ['/currencies/%E6%AF%94%E7%89%B9%E5%B8%81/', 'currencies-coinCode', { coinCode: '比特币' }],
  ['/Hot/Rise.html/?page=2', 'hot-rise.html', {}],
  ['/kline', 'kline-kline', { kline: '' }],
  ['/software/index2', 'software-id', { id: 'index2' }],
  ['/coinmarket/list_2.html', 'coinmarket-coinCode', { coinCode: 'list_2.html' }],
  ['/coinmarket/bitcoin/list_2.html', 'coinmarket-coinCode-subPage', { coinCode: 'bitcoin', subPage: 'list_2.html' }],
  ['/hot/exchange/', undefined, {}],
])('%s opens %s', (address, name, params) => {
  expect(router.resolve(address)).toMatchObject({ name, params })
})

/** Addresses of a route, with its values left out or taken from the words that other routes have in their place. */
function addressesOf(path: string): string[] {
  // The reduction grows every address by one segment at a time, starting from the empty text,
  // which ends as "/" if nothing is added.
  return path.split('/').slice(1).reduce<string[]>((addresses, segment, place) => {
    // The leading slash makes an empty first part, hence place + 1. Shorter routes give "x", and
    // parameters are dropped, so only fixed words compete here.
    const others = table.map(route => route.path.split('/')[place + 1] ?? 'x').filter(word => !word.startsWith(':'))
    const words = segment.startsWith(':') ? ['x', 'list_2.html', ...others] : [segment]
    const longer = addresses.flatMap(address => words.map(word => `${address}/${word}`))
    // An optional segment also keeps the addresses without it: "/a/:b?" gives "/a" as well as
    // "/a/x" and "/a/list_2.html".
    return segment.endsWith('?') ? [...addresses, ...longer] : longer
  }, ['']).map(address => address || '/')
}

test('where several routes fit an address, the first of the table wins', () => {
  const patterns = table.map(({ path, name }) => ({
    name,
    pattern: new RegExp(`^${path.replaceAll('.', '\\.').replace(/\/:\w+(\(.+\))?(\?)?/g, (_, own, optional) =>
      own ? '/list_[0-9]+\\.html' : `(/[^/]+)${optional ?? ''}`)}/?$`, 'i'),
  }))
  const addresses = new Set(table.flatMap(({ path }) => addressesOf(path)))
  // Where no pattern fits, both sides are undefined and agree.
  const wrong = [...addresses].filter(address =>
    router.resolve(address).name !== patterns.find(({ pattern }) => pattern.test(address))?.name)
  // Without this floor, a generator that yields next to nothing would let the comparison pass
  // emptily.
  expect(addresses.size).toBeGreaterThan(2000)
  expect(wrong).toEqual([])
})

test.each(Object.entries(families))('the family %s has pages for its own routes only', async (family, pages) => {
  const strays = Object.keys(await pages()).filter(name => !table.some(route => route.name === name && route.family === family))
  expect(strays).toEqual([])
})
