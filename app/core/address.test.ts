import { beforeAll, expect, test, vi } from 'vitest'
import { hrefOf } from './address'

beforeAll(() => {
  vi.stubGlobal('location', new URL('http://localhost:3000/#/'))
})

test.each([
  ['/currencies/bitcoin/?tab=1', '#/currencies/bitcoin/?tab=1'],
  ['#/hot/rise.html', '#/hot/rise.html'],
  ['/#/exchange/dex', '#/exchange/dex'],
  ['/index.html/#/exchange/dex?page=2', '#/exchange/dex?page=2'],
  ['http://localhost:3000/exchange/', '#/exchange/'],
  ['http://localhost:3000/index.html/#/news/flash.html', '#/news/flash.html'],
  ['http://localhost:30001/exchange/', 'http://localhost:30001/exchange/'],
  ['http://localhost:3000@example.com/', 'http://localhost:3000@example.com/'],
  ['https://example.com/a?b=c#/d', 'https://example.com/a?b=c#/d'],
  [' javascript:alert(1)', undefined],
  ['blob:http://localhost:3000/1', undefined],
  ['file:///etc/passwd', undefined],
  ['//example.com/a', 'https://example.com/a'],
  ['example.com', undefined],
  ['', undefined],
])('%s leads to %s', (address, href) => {
  expect(hrefOf(address)).toBe(href)
})
