import { beside, coinLogo } from '../endpoint'
import { quotesAt } from '../market/prices'
import { recordsOf } from '../market/records'
import type { Context, Endpoints } from '../endpoint'
import type { Quote } from '../market/prices'

/** A coin as the big lists show it. */
function rankRow(quote: Quote, context: Context) {
  const { high, highTime, low, lowTime } = recordsOf(quote, context.now)
  return {
    code: quote.code, name: quote.symbol, fullname: quote.name, logo: coinLogo(context, quote.logo), rank: quote.rank,
    current_price_usd: quote.price, vol_usd: quote.volume, supply: quote.supply,
    marketcap: quote.value, market_value: quote.value, market_value_usd: quote.value,
    turnoverrate: quote.turnover, change_percent: quote.change, changerate_utc8: quote.changeUtc8, changerate_utc: quote.changeUtc0,
    kline_data: quote.week.join(','), isifo: quote.isForked ? 1 : 0, ismineable: quote.isMineable ? 1 : 0, ads: [],
    high_price: high, high_time: highTime, low_price: low, low_time: lowTime,
    drop_ath: Math.round((quote.price / high - 1) * 10000) / 100,
  }
}

/** Which coins a category (`type`) holds. */
const categories: Record<number, (quote: Quote) => boolean> = {
  [-1]: quote => quote.standing !== 'unrecorded',
  0: quote => quote.standing !== 'unrecorded' && !quote.isToken,
  1: quote => quote.standing !== 'unrecorded' && quote.isToken,
  4: quote => quote.standing === 'unrecorded',
  5: quote => quote.standing === 'recorded',
  6: quote => quote.standing !== 'unrecorded' && quote.isMineable,
}

export const rankings: Endpoints = {
  'coin/web-coinrank': (params, context) => {
    const quotes = quotesAt(context.now)
    const byHigh = params.has('sortfield') && params.choice('sortfield', ['high_price']) && params.choice('asc', ['1', '2'])
    const category = categories[params.choice('type', [-1, 0, 1, 4, 5, 6], byHigh ? -1 : undefined)]
    const { rows, pages } = params.page(quotes.filter(quote => category?.(quote)), 'pagesize')
    const list = rows.map(quote => rankRow(quote, context))
    const direction = byHigh === '1' ? 1 : -1
    return beside(byHigh ? list.sort((one, other) => direction * (one.high_price - other.high_price)) : list, { maxpage: pages })
  },
}
