import { coinLogo } from './endpoint'
import type { Context } from './endpoint'
import type { Coin } from './market/coins'
import type { Quote } from './market/prices'

/** How most lists name a coin. */
export function named(coin: Coin, context: Context) {
  return { code: coin.code, symbol: coin.symbol, name: coin.name, native_name: coin.nameZh, logo: coinLogo(context, coin.logo) }
}

/** Changes on the three bases. Lists don't agree on the name of the first, that of 24 hours. */
export function changes(quote: Quote, day: 'changerate' | 'change_rate' | 'change_percent' = 'changerate') {
  return { [day]: quote.change, changerate_utc8: quote.changeUtc8, changerate_utc: quote.changeUtc0 }
}
