// How the terms of a product read.
import { rowsOf } from '@/core/api/envelope'
import type { NewestProduct, RateSpan, WealthCoin, WealthKind, WealthProduct } from '@/core/api/wealth'
import { $fixedNum, $formatPrice, asSent } from '@/core/format'

export const isCurrent = ({ type }: { type: number }) => type === 1
export const kindText = (product: { type: number }) => isCurrent(product) ? '活期' : '定期'

const kinds: Partial<Record<string, string>> = { 1: '活期', 2: '活期/定期', 3: '定期' }

/** A tab of one kind tells that kind, whatever else the coin has. */
export const coinKindText = ({ type }: Pick<WealthCoin, 'type'>, tab: WealthKind) => kinds[tab] ?? kinds[type]

export const daysText = ({ deadline }: Pick<WealthProduct, 'deadline'>) => rowsOf(deadline).join('/') || '--'

export const highRate = ({ return_rate }: { return_rate: RateSpan }) => return_rate?.[1]

/** Always with two decimals: a rate of nothing lines up with the one behind it. */
export const oneRate = (rate: number) => `${$fixedNum(rate)}%`

/** Both ends of a span, or one where they read alike. */
export const spanText = (span: RateSpan) => [...new Set(rowsOf(span).map(oneRate))].join('~') || '--'

/** In the tables a span from 0 is its upper end alone. */
export const rateText = (span: RateSpan) => spanText(span?.[0] === 0 ? span.slice(1) : span)

/** Grouping keeps three decimals, which would make 0 of a small part of a bitcoin. */
const coinsText = (coins: number) => coins < 1 ? asSent(coins) : $formatPrice(coins)

const UNLIMITED_PRODUCTS = ['financial', '余币宝']

export function limitText({ name, limitbuydd, limitbuyup }: Pick<WealthProduct, 'name' | 'limitbuydd' | 'limitbuyup'>, symbol: string): string {
  const [least, most] = [limitbuydd?.[0], limitbuyup?.[0]].map((limit = 0) => limit > 0 ? coinsText(limit) : '')
  if (UNLIMITED_PRODUCTS.includes(name) || !(least || most)) return '--'
  if (!least) return `最高${most}${symbol}`
  return most ? `${least}-${most}${symbol}` : `最低${least}${symbol}`
}

/** These platforms leave the coin out of a product's name. */
const TERSE_PLATFORMS = ['okex', 'binance']

export const cardName = ({ platform, symbol, productname }: NewestProduct) => TERSE_PLATFORMS.includes(platform) ? symbol + productname : productname
