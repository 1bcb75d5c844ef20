import { coinLogo } from './endpoint'
import { quoteAt, quoteBefore } from './market/coin-quotes'
import { exchangesAt } from './market/exchange-quotes'
import { changeSince, lastInDollars, lastPrice } from './market/orders'
import { amountAt, pairPriceAt, pairVolumeAt, symbolOf } from './market/pairs'
import { neat } from './market/prices'
import { pushedBetween } from './market/pushed'
import { DAY, HOUR, midnight } from './market/time'
import { findWallet } from './market/wallets'
import { Refusal } from './params'
import type { Context } from './endpoint'
import type { Quote } from './market/coin-quotes'
import type { Coin } from './market/coins'
import type { Pair } from './market/pairs'

/** The coin that a request is about, as it stands now. */
export function askedQuote(code: string, { now }: Context): Quote {
  const quote = quoteAt(code, now) ?? quoteBefore(code, now)
  if (!quote) throw new Refusal(404, '币种不存在')
  return quote
}

/** The exchange that a request is about, as it stands now. */
export function askedExchange(code: string, { now }: Context) {
  const exchange = exchangesAt(now).find(exchange => exchange.code === code)
  if (!exchange) throw new Refusal(404, '交易所不存在')
  return exchange
}

/** The wallet that a request is about. */
export function askedWallet(id: string) {
  const wallet = findWallet(id)
  if (!wallet) throw new Refusal(404, '钱包不存在')
  return wallet
}

/** How most lists name a coin. */
export function named(coin: Coin, context: Context) {
  return { code: coin.code, symbol: coin.symbol, name: coin.name, native_name: coin.nameZh, logo: coinLogo(context, coin.logo) }
}

/** Changes since midnight in the two zones. */
export const midnightChanges = (quote: Quote) => ({ changerate_utc8: quote.changeUtc8, changerate_utc: quote.changeUtc0 })

/** Changes on the three bases, for the lists that call the one of 24 hours `changerate`. */
export const changes = (quote: Quote) => ({ changerate: quote.change, ...midnightChanges(quote) })

/** A pair or a contract with its figures of the day. */
export function pairFigures(pair: Pair, context: Context) {
  const { now } = context
  const price = lastInDollars(pair, now)
  const day = [price, ...Array.from({ length: 24 }, (_, hour) => pairPriceAt(pair, now - hour * HOUR)), ...pushedBetween(pair.id, now - DAY, now)]
  return {
    tickerid: pair.id, org_tickerid: [pair.coin.symbol, pair.market, pair.contract].join('_').toLowerCase(),
    symbol: symbolOf(pair), market: pair.market, title: `${pair.exchange.name} ${symbolOf(pair)}/${pair.market}`,
    logo: coinLogo(context, pair.coin.logo), code: pair.coin.code,
    platform_name: pair.exchange.name, platform_name_cn: pair.exchange.nameZh || pair.exchange.name,
    price, last: lastPrice(pair, now), high: Math.max(...day), low: Math.min(...day),
    percent_change: changeSince(pair, now - DAY, now), changerate_utc8: changeSince(pair, midnight(now, 8), now), changerate_utc: changeSince(pair, midnight(now, 0), now),
    volume: pairVolumeAt(pair, now), amount: neat(amountAt(pair, now)), show_kline: pair.exchange.grade > 5,
    tradeurl: `${context.origin}/news-site/trade/${pair.id}`,
  }
}
