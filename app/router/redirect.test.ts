/*
 * Checks `redirect` without a router: each case gives a path, a route name and a visitor, and
 * expects the whole passage back. The route name matters only to the rule for closing slashes; the
 * rest hangs on the path, the login and the DApp directory.
 */
import { expect, test } from 'vitest'
import { redirect } from './redirect'

const visitor = { loggedIn: false, hasDapps: true }

// The closing "/" is dropped before the lookup, so '/maxchange/rise/' finds the entry
// '/maxchange/rise'. The empty route name keeps the rule for closing slashes out of play.
test.each([
  ['/index.html/', '/'],
  ['/vol/monthrank/', '/hot/currencies.html'],
  ['/maxchange/rise/', '/hot/rise.html'],
  ['/hot', '/hot/exchanges.html'],
  ['/hot/twitter', '/hot/twitter.html'],
  ['/exchangemarket', '/'],
  ['/exchangemarket/binance', '/exchange/binance/market.html'],
  ['/exchangedetails/binance/', '/exchange/binance/details.html'],
  ['/conceptcoin', '/concept/'],
  ['/conceptcoin/12', '/concept/12.html'],
  ['/wallet/imtoken', '/wallet/imtoken.html'],
  ['/news/1234', '/news/1234.html'],
  ['/announcement/77', '/announcement/77.html'],
])('%s moves to %s', (path, movesTo) => {
  expect(redirect(path, '', visitor)).toEqual({ movesTo })
})

test.each([
  '/', '/list_12.html', '/hot/rise.html', '/wallet/pc', '/wallet/imtoken.html', '/wallet/imtoken/notice', '/exchange/binance/wallet.html',
  '/news/flash.html', '/news', '/data/defi/news', '/exchange/binance/news', '/currencies/announcement-coin/', '/dapp/dex', '/proposal/coin/x',
])('%s opens as it is', (path) => {
  // For these `redirect` returns `movesTo: undefined`, which `toEqual` counts as equal to `{}`.
  expect(redirect(path, '', visitor)).toEqual({})
})

// '/list_12345.html' has five digits where four are the most, and '/Hot' fails because letter case
// counts.
test.each(['/xyz', '/list_12345.html', '/Hot/rise.html', '/joinus_backup', '/constructor'])('%s is not found', (path) => {
  expect(redirect(path, 'subPage', visitor)).toEqual({ notFound: true })
})

test('DApp pages exist while there is a DApp directory', () => {
  expect(redirect('/dapp/dex', 'dapp-dex', { ...visitor, hasDapps: false })).toEqual({ notFound: true })
})

test('addresses of a coin and of an exchange end in "/"', () => {
  expect(redirect('/exchange/binance', 'exchange-id', visitor)).toEqual({ movesTo: '/exchange/binance/' })
  expect(redirect('/currencies/bitcoin', 'currencies-coinCode', visitor)).toEqual({ movesTo: '/currencies/bitcoin/' })
  expect(redirect('/currencies/bitcoin/', 'currencies-coinCode', visitor)).toEqual({})
})

test('the account pages ask for a login', () => {
  const member = { ...visitor, loggedIn: true }
  expect(redirect('/user/', 'subPage', visitor)).toEqual({ asksLogin: true })
  expect(redirect('/user/setting', 'user-setting', visitor)).toEqual({ asksLogin: true })
  expect(redirect('/user', 'subPage', member)).toEqual({ movesTo: '/user/setting/' })
  // `toEqual` tells `false` from a missing key, so this also shows that the login branch was the
  // one that answered.
  expect(redirect('/user/setting/', 'user-setting', member)).toEqual({ asksLogin: false })
})
