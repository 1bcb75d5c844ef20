import type { LivePair } from '@/components/candles/live-pair'

/** The heads of a pair's columns, with their units. */
export function labelsOf({ header, name, isSpecialVol }: LivePair) {
  const unit = isSpecialVol ? header.symbol || name.symbol : '张'
  return { price: `价格(${header.market || name.market})`, quantity: `数量(${unit})`, total: `累计(${unit})` }
}
