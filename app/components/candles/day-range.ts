/** The lowest and the highest price, of a day or ever, as far as they are sure; an unknown one stays unknown. */
export interface PriceRange {
  low?: number
  high?: number
}

/**
 * What is sure after a push: the two last pushes have both gone so far. So one of them alone widens nothing for good, however wild it is:
 * told 110, then pushed 121, 120 and 109, the highest price is 120. A newer answer of the service takes the place of all that was pushed before it.
 */
export function rangeAfter({ low, high }: PriceRange, before: number | undefined, price: number | undefined): PriceRange {
  if (!before || !price) return { low, high }
  return { low: low && Math.min(low, Math.max(before, price)), high: high && Math.max(high, Math.min(before, price)) }
}

/** The range as it is shown: the present price always lies within it, for as long as it stands. */
export const shownRange = (quote: PriceRange & { price?: number }) => rangeAfter(quote, quote.price, quote.price)
