/*
 * Serves the market's summary figures and the calendar of coin events. The trend handler condenses
 * all quotes into totals and counts of risen and fallen coins. The calendar handlers read a span
 * of days from eventsFrom, filter it by the request, and page or regroup what is left; eventRow
 * shapes the entries. Times are in seconds and spans in days.
 */
import { sumBy, uniqBy } from 'es-toolkit'
import { coinLogo } from '../endpoint'
import { coinFilter } from '../followed'
import { moves, quoteAt, quotesAt } from '../market/coin-quotes'
import { concerns, eventsFrom, eventTypes } from '../market/events'
import { yuanPerDollar } from '../market/currencies'
import { exchanges } from '../market/exchanges'
import { change, coinChange, priceAt } from '../market/prices'
import { dateText, DAY } from '../market/time'
import { totalsOf } from '../market/totals'
import type { Context, Endpoints } from '../endpoint'
import type { MarketEvent } from '../market/events'

/** Days that a calendar's range (`filter`) spans. */
const ranges = { 0: 1, 1: 1, 7: 7, 30: 30, 90: 90, [-7]: -7, [-30]: -30, 999: -365 }

/** From a 1st, the range of a month reaches its last day. */
function daysOf(range: number, start: number): number {
  // dateText gives year, month and day. Its month counts from 1 while Date counts from 0, so day 0
  // of that index is the last day of the month asked for: February 2023 gives 28, and a range of
  // 30 shrinks to it. Other ranges and starts pass unchanged.
  const [year = 0, month = 0, day] = dateText(start).split('-').map(Number)
  return range === 30 && day === 1 ? new Date(year, month, 0).getDate() : range
}

function eventRow({ id, time, coin, type, title, stars }: MarketEvent, context: Context) {
  return {
    id, begin_date: time, code: coin.code, symbol: coin.symbol, name: coin.name, native_name: coin.nameZh, logo: coinLogo(context, coin.logo),
    star: stars, title, type_id: type.id, type_name: type.name, type_color: type.colors, link_url: id % 4 ? `${context.origin}/news-site/events/${id}` : '',
  }
}

function marketTotals(now: number) {
  const quotes = quotesAt(now)
  const { ofAll } = totalsOf('value', now)
  // Both values come from the same ofAll, so the weekly change compares like with like.
  const [value, weekAgo] = [ofAll(now), ofAll(now - 7 * DAY)]
  return {
    maketcap_value: value, change_week: value - weekAgo, change_percent_week: change(weekAgo, value), volume: sumBy(quotes, quote => quote.volume),
    coins: quotes.length, coin_ranking_count: quotes.filter(quote => quote.standing === 'ranked').length,
    markets: exchanges().length, exchange_ranking_count: exchanges().filter(exchange => exchange.standing !== 'unranked').length,
  }
}

export const overview: Endpoints = {
  trend: (_params, { now }) => {
    const { risen, fallen } = moves(quotesAt(now))
    return { market: marketTotals(now), fallrise: { rise_count: risen, fall_count: fallen } }
  },
  eventsMenus: (params) => {
    // Only checks the parameter; the menu doesn't depend on it.
    params.choice('imei', ['web'])
    return { menus: eventTypes.map(({ id, name }) => ({ id, name })) }
  },
  eventsList: (params, context) => {
    // a coin's whole calendar is asked for without a day to begin at
    if (params.has('coincode') && !params.has('timestamp')) {
      // Starts a year back and spans 455 days, so the calendar reaches 90 days ahead.
      const { rows, page, pages } = params.page(eventsFrom(context.now - 365 * DAY, 365 + 90).filter(({ coin }) => coin.code === params.text('coincode')))
      return { list: rows.map(event => eventRow(event, context)), page, total_pages: pages }
    }
    const isfocus = params.choice('isfocus', [0, 1], 0)
    const isWanted = coinFilter(isfocus, context)
    // only the events of followed coins can be asked for without a range and a type
    const range = ranges[params.choice('filter', [0, 1, 7, 30, 90, -7, -30, 999], isfocus ? 90 : undefined)]
    // 0 stands for every type. Without isfocus there is no default to fall back on.
    const type = params.choice('type', [0, ...eventTypes.map(({ id }) => id)], isfocus ? 0 : undefined)
    // A timestamp of 0 counts as none and means now.
    const start = params.count('timestamp') || context.now
    // Conditions on type, tag and coin apply only when they are asked for, and minstar includes
    // the given number of stars.
    const events = eventsFrom(start, daysOf(range, start)).filter(event => (!type || event.type.id === type)
      && isWanted(event.coin)
      && event.stars >= params.count('minstar', 0)
      && (!params.has('tagcode') || concerns(event, params.text('tagcode')))
      && (!params.has('coincode') || event.coin.code === params.text('coincode')))
    const { rows, page, pages } = params.page(events)
    return { list: rows.map(event => eventRow(event, context)), page, total_pages: pages }
  },
  // Two lists come back, first with the change over one day, then over seven. Both hold the coins
  // that have an event in the coming week.
  eventsQuotes: (params, context) => [1, 7].map((days) => {
    const { now } = context
    // A coin with several events appears once, and one without a quote drops out, as flatMap
    // removes the empty array.
    const quotes = uniqBy(eventsFrom(now, 7), event => event.coin).flatMap(({ coin }) => quoteAt(coin.code, now) ?? []).map(quote => ({
      code: quote.code, symbol: quote.symbol, name: quote.name, logo: coinLogo(context, quote.logo), price_cny: quote.price * yuanPerDollar,
      change_percent: coinChange(quote, priceAt(quote, now - days * DAY), quote.price),
    }))
    // Sorted before cutting, so per_page keeps the strongest gains.
    return { data: quotes.sort((one, other) => other.change_percent - one.change_percent).slice(0, params.count('per_page')) }
  }),
}
