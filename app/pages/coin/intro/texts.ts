import type { CoinInfo } from '@/core/api/coin'
import { $formatPrice, asSent, fractionText } from '@/core/format'
import { stampText } from '@/core/time'

export const UNLIMITED = -1

export const dayOf = (seconds?: number) => seconds ? stampText(seconds) : ''

/** A figure and its unit, or nothing where there is no figure. Words bring a unit of their own, or need none. */
export function figureIn(figure: number | string | undefined, unit: string): string {
  const text = figure ? asSent(figure) : ''
  return /\d$/.test(text) ? text + unit : text
}

export const coinCount = (count: number | undefined, symbol: string) => figureIn(count && $formatPrice(count), ` ${symbol}`)

/** How much of the most there can be is in circulation. */
export function circulation({ supply, maxsupply }: Pick<CoinInfo, 'supply' | 'maxsupply'>): string {
  if (maxsupply === UNLIMITED) return fractionText(1)
  return supply && maxsupply ? fractionText(supply / maxsupply) : ''
}
