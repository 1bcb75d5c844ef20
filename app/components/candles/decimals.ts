import type { PairHeader } from '@/core/api/kline'
import { toPlainDecimal } from '@/core/format'

/** Exchange, symbol and market → the decimals of its prices, spot and contracts alike. */
const priceDecimalsTable = new Map(Object.entries({
  binance_btc_usdt: 1, binance_eth_usdt: 2, binance_doge_usdt: 6, huobipro_trx_usd: 6, okex_doge_usdt: 7, okex_yfi_usdt: 0,
  bitmex_xbt_usd: 1, bitmex_xbt_h21: 1, bitmex_xrp_h21: 8, bitmex_link_usdth21: 4,
}))

const USUAL = 2

const magnitudeOf = (value: number) => Math.floor(Math.log10(Math.abs(value)))
const forFourDigits = (price: number) => 3 - magnitudeOf(price)

/** How many decimals a price needs. What follows its tenth digit is left over from a sum; a cap never leaves fewer than four. */
function ownDecimals(price: number, cap: number): number {
  const own = toPlainDecimal(Number(price.toPrecision(10))).split('.')[1]?.length
  return own ? Math.min(own, Math.max(cap, forFourDigits(price))) : USUAL
}

/** How many decimals a market's prices have: by the table, else as many as any of the prices needs. */
export function decimalsOf({ exchangecode, symbol, market, price = 0 }: PairHeader, cap = Infinity, prices = [price]): number {
  const known = priceDecimalsTable.get([exchangecode, symbol, market].join('_').toLowerCase())
  return known ? Math.max(known, USUAL) : Math.max(...prices.map(each => ownDecimals(each, cap)))
}

/** Decimals of a price in another currency: one less for each digit that it gains, and enough for four digits where it shrinks. */
export function convertedDecimals(precision: number, price: number, converted: number): number {
  const gained = magnitudeOf(converted / price)
  return gained < 0 ? Math.max(precision, forFourDigits(converted)) : Math.max(precision - gained, Math.min(precision, USUAL))
}
