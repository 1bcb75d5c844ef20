import { expect, test } from 'vitest'
import { isWebAddress, localTarget } from './navigation'

const origin = 'http://localhost:3000'

test.each([
  ['/currencies/bitcoin/', '/index.html/#/currencies/bitcoin/'],
  ['/', '/index.html/#/'],
  ['/search?q=btc', '/index.html/#/search?q=btc'],
  ['/#/news/flash.html', '/index.html/#/news/flash.html'],
  ['/index.html/#/exchange/', '/index.html/#/exchange/'],
  ['/index.html', '/index.html'],
])('%s is shown at %s', (path, target) => {
  expect(localTarget(origin + path, origin)).toBe(origin + target)
})

test.each([
  'http://localhost:30001/',
  'https://localhost:3000/',
  'http://localhost:3000@example.com/',
  'http://127.0.0.1:3000/',
  'not an address',
])('%s is no address of the client', (address) => {
  expect(localTarget(address, origin)).toBeUndefined()
})

test('only http and https addresses may leave the client', () => {
  const addresses = ['https://example.com/', 'HTTP://example.com', 'file:///etc/passwd', 'javascript:alert(1)', 'ms-settings:', 'example.com', undefined]
  expect(addresses.filter(isWebAddress)).toEqual(['https://example.com/', 'HTTP://example.com'])
})
