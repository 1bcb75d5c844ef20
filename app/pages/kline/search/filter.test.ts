/*
 * Checks which contracts a typed text finds, with every coin allowed.
 */
import { expect, test } from 'vitest'
import { ALL_COINS, matching } from './filter'

const rows = ['BTC USDT 永续', 'BTC USD 当周', 'ETC USDT 永续', 'WBTC USDT 永续'].map((name) => {
  const [symbol = '', market = '', title = ''] = name.split(' ')
  return { symbol, market, title, org_tickerid: name, platform_name: '', type: 1, code: symbol }
})

// WBTC is found by "btc usdt", which may stand anywhere in the spaced name, but not by "btcusdt",
// which must begin the name without spaces. For that reason "cu" finds nothing, though "btcusdt"
// holds it.
test.each([
  [['btc usdt', 'BTC/USDT', ' btc_usdt ', 'Btc-Usdt', 'btc / usdt'], ['BTC USDT 永续', 'WBTC USDT 永续']],
  [['btcusdt', 'BTCUSDT永续'], ['BTC USDT 永续']],
  [['btc/usd', 'btc/'], ['BTC USDT 永续', 'BTC USD 当周', 'WBTC USDT 永续']],
  [['当周'], ['BTC USD 当周']],
  [['cu'], []],
  [['', ' / '], rows.map(row => row.org_tickerid)],
])('%j find %j', (texts, found) => {
  for (const text of texts) expect(matching(rows, ALL_COINS, text).map(row => row.org_tickerid)).toEqual(found)
})
