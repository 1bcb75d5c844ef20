/*
 * Checks, in tables of worked cases, how a pair's id is read, how many decimals its prices get,
 * and how a price is written in its own or another currency. The functions run on plain objects,
 * without a store or a mounted component.
 */
import { expect, test } from 'vitest'
import { initialUnits, withRates } from '@/core/units'
import { convertedDecimals, decimalsOf } from './decimals'
import { pairPriceText, signedPriceText, tellApart, type LivePair } from './live-pair'
import { readPairId } from './pair-id'

// Only an id of exactly four parts has a contract: with five, the third part is the market and the
// rest is ignored. An unlisted contract such as h21 leaves the label empty, and xbt counts as btc.
test.each([
  ['binance_btc_usdt', 'BTC/USDT现货', 'usd'],
  ['huobipro_btc_cq_usd', 'BTC/USD当季', 'usd'],
  ['bitmex_eth_h21_xbt', 'ETH/XBT', 'btc'],
  ['a_eth_btc_x_y', 'ETH/BTC现货', 'btc'],
  ['a_eth_qc', 'ETH/QC现货', undefined],
  ['binance_btc', undefined, undefined],
])('%s is %s, priced in %s', (id, title, quote) => {
  expect([readPairId(id)?.title, readPairId(id)?.quote]).toEqual([title, quote])
})

test.each([
  ['BTC', 67000.1234, 2, 2],
  ['YFI', 5000.125, 3, 3],
  ['ABC', 12, 2, 2],
  ['ABC', 0.123456789, 7, 9],
  ['ABC', 1.23456e-7, 10, 12],
  ['ABC', 5e-9, 9, 9],
])('%s at %d has %i decimals under a cap of seven, else %i', (symbol, price, capped, free) => {
  const header = { exchangecode: symbol === 'YFI' ? 'okex' : 'binance', symbol, market: 'USDT', price }
  expect([decimalsOf(header, 7), decimalsOf(header)]).toEqual([capped, free])
})

test.each([
  ['bittrade_xrp_usdt', 'cny', '0.5000', '¥3.6000'],
  ['bittrade_xrp_dai', 'cny', '0.5000', '0.5000 DAI'],
  ['bittrade_xrp_btc', 'btc', '0.5000', '฿0.5000'],
] as const)('the round price of %s stands beside others, in %s and without a rate', (id, unit, own, text) => {
  const name = readPairId(id)
  if (!name) throw new Error(id)
  const pair: LivePair = { name, header: { price: 0.5 }, precision: 1, isSpecialVol: true }
  // Precision starts at 1, and 0.5001 raises it to 4, so the round 0.5 becomes 0.5000.
  tellApart(pair, [0.5, 0.5001, 0.501])
  expect([pairPriceText(0.5, pair), signedPriceText(0.5, pair, { unit, units: withRates(initialUnits, [{ cny: 7.2, btc: 0.00004 }]) })]).toEqual([own, text])
})

// The product is rounded only when written: 67000.1 × 7.2 = 482400.72 keeps one decimal.
test.each([
  [0.0521234, 7, 1, '0.0521234'],
  [67000.1, 1, 7.2, '482400.7'],
  [0.0521234, 7, 480000, '25019.23'],
  [0.00000123, 8, 480000, '0.590'],
  [1.25, 2, 0.0008, '0.001000'],
  [90000000, 2, 0.0008, '72000.00'],
])('%d with %i decimals is written at a rate of %d as %s', (price, precision, rate, text) => {
  expect((price * rate).toFixed(convertedDecimals(precision, price, price * rate))).toBe(text)
})
