import { expect, test } from 'vitest'
import { findProxyFault, isProxySettings, proxyRule } from './proxy'

const usual = { protocol: 'socks5', host: '127.0.0.1', port: '9000', username: '', password: '' }

test.each([
  [{}, 'socks5://127.0.0.1:9000'],
  [{ protocol: 'http', username: 'trader', password: 'p@ss:word' }, 'http://127.0.0.1:9000'],
  [{ host: '::1' }, 'socks5://[::1]:9000'],
  [{ host: 'proxy.例子.cn', password: 'kept without a name' }, 'socks5://proxy.例子.cn:9000'],
])('%o gives the rule %s, never with a login', (changes, rule) => {
  const proxy = { ...usual, ...changes }
  expect(findProxyFault(proxy)).toBeUndefined()
  expect(proxyRule(proxy)).toBe(rule)
})

test.each([
  [{ username: 'trader' }, /SOCKS5/],
  [{ protocol: 'ftp' }, /类型/],
  [{ host: '' }, /服务器/],
  [{ host: 'a;http=b' }, /服务器/],
  [{ host: 'user@host' }, /服务器/],
  [{ port: '0' }, /端口/],
  [{ port: '65536' }, /端口/],
  [{ port: '90,80' }, /端口/],
])('%o is refused with a reason', (changes, reason) => {
  expect(findProxyFault({ ...usual, ...changes })).toMatch(reason)
})

test('what the page sends must be a whole proxy', () => {
  expect([usual, { ...usual, port: 9000 }, {}, null, 'socks5://127.0.0.1:9000'].map(isProxySettings)).toEqual([true, false, false, false, false])
})
