import { futureTypeMap } from '@/core/pairs'
import { isUnitCode, type UnitCode } from '@/core/units'

/** What the id of a spot pair (binance_btc_usdt) or of a contract (huobipro_btc_cq_usd) says. */
export interface PairName {
  id: string
  exchange: string
  /** What is traded, and what it is priced in; in capitals. */
  symbol: string
  market: string
  /** Empty for a spot pair. */
  contract: string
  /** 永续, 当季 … or 现货; empty for a kind of contract that we don't know. */
  label: string
  /** BTC/USD当季 */
  title: string
  /** The currency of its prices, where we have a rate for it. */
  quote?: UnitCode
}

/** Coins that stand for a currency. */
const pegs = new Map<string, UnitCode>([['usdt', 'usd'], ['usdc', 'usd'], ['busd', 'usd'], ['xbt', 'btc']])

/** Nothing for what has fewer than three parts. */
export function readPairId(id: string): PairName | undefined {
  const parts = id.split('_')
  if (parts.length < 3) return undefined
  const [exchange = '', traded = '', third = '', fourth = ''] = parts
  const [contract, pricedIn] = parts.length === 4 ? [third.toLowerCase(), fourth] : ['', third]
  const [symbol, market, code] = [traded.toUpperCase(), pricedIn.toUpperCase(), pricedIn.toLowerCase()]
  const label = Object.hasOwn(futureTypeMap, contract) ? futureTypeMap[contract] ?? '' : ''
  return { id, exchange, symbol, market, contract, label, title: `${symbol}/${market}${label}`, quote: isUnitCode(code) ? code : pegs.get(code) }
}
