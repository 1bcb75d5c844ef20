import type { View } from '@/components/table/column'
import { amountText } from '@/core/amount'
import { format } from '@/core/format'
import type { Pair } from './pair'

/** Quote currencies that count as yuan. */
const cnyQuoteCodes = new Set([
  'cny', 'cnyt', 'qc', 'bitcny', 'cnt', 'dc', 'ccny', 'dkkt', 'cnc', 'dob', 'cnh', 'fbt',
  'blet', 'fcny', 'bnc', 'cnyr', 'hbcny', 'btccny', 'btcx', 'code', 'qd', 'cc', 'tt',
])

/** A pair that is quoted in the chosen currency shows the exchange's own price: the way over the dollar would blur it. */
export function priceText({ quote = '', ownPrice, price }: Pick<Pair, 'quote' | 'ownPrice' | 'price'>, { unit, units }: Pick<View, 'unit' | 'units'>) {
  const isOwn = unit === 'local' || (unit === 'cny' && cnyQuoteCodes.has(quote)) || (unit === 'btc' && quote === 'btc')
  if (!isOwn) return amountText({ num: price, unit }, units)
  // `format` writes tiny prices with an exponent
  return Number(ownPrice) < 0.1 ? amountText({ num: ownPrice, unit: 'local' }, units) : format(ownPrice, unit === 'local')
}
