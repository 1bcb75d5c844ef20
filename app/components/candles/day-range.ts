import type { PairHeader } from '@/core/api/kline'

/** The figures that a new price moves: it never lies outside the day's range. An unknown bound stays unknown. */
export const atPrice = ({ low, high }: PairHeader, price: number) =>
  ({ price, low: low && Math.min(low, price), high: high && Math.max(high, price) })
