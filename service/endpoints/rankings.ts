/*
 * Serves the coin rankings, the futures table, the search index, the hot searches and the side
 * lists of movers and volumes. Handlers take quotes or contracts for the present moment, filter
 * and order them, cut out the asked page and only then, in most cases, turn the rows into the
 * client's field names. The hot search also compares today's order with a remembered one from the
 * evening before. Lists taken directly from quotesAt are sorted with toSorted, which leaves the
 * source array in its order for other users of it.
 */
import { memoize } from 'es-toolkit'
import { beside, coinLogo } from '../endpoint'
import { movers, quotesAt } from '../market/coin-quotes'
import { coins } from '../market/coins'
import { yuanPerDollar } from '../market/currencies'
import { exchanges } from '../market/exchanges'
import { newsBefore, FLASH } from '../market/news'
import { chance } from '../market/noise'
import { contracts, pairVolumeAt } from '../market/pairs'
import { change } from '../market/prices'
import { recordsOf } from '../market/records'
import { DAY, HOUR, midnight } from '../market/time'
import { changes, midnightChanges, named, pairFigures } from '../rows'
import type { SearchRow } from '../../app/core/api/rankings'
import type { Context, Endpoints, ParamsOf } from '../endpoint'
import type { Quote } from '../market/coin-quotes'

/** A coin as the big lists show it. */
function rankRow(quote: Quote, context: Context) {
  // The names are crossed over on purpose of the client's format: `name` carries the symbol and
  // `fullname` the name. The week's prices travel as one comma-separated string.
  return {
    code: quote.code, name: quote.symbol, fullname: quote.name, logo: coinLogo(context, quote.logo), rank: quote.rank,
    current_price_usd: quote.price, vol_usd: quote.volume, supply: quote.supply,
    market_value_usd: quote.value, turnoverrate: quote.turnover, change_percent: quote.change, ...midnightChanges(quote),
    kline_data: quote.week.join(','), isifo: quote.isForked, ismineable: quote.isMineable,
  }
}

/** The same with the highest and the lowest price that the coin ever had. */
function recordRow(quote: Quote, context: Context) {
  // `drop_ath` is the change from the record high to the present price, so the high is the base of
  // the calculation.
  const { high, highTime, low, lowTime } = recordsOf(quote, context.now)
  return { ...rankRow(quote, context), high_price: high, high_time: highTime, low_price: low, low_time: lowTime, drop_ath: change(high, quote.price) }
}

/** Which coins a category (`type`) holds. */
const categories = {
  // Categories 0 and 1 split category -1 into coins and tokens, and 4 is its exact complement.
  // Category 5 is narrower than -1: it takes the standing 'recorded' alone and so leaves out the
  // ranked coins.
  [-1]: (quote: Quote) => quote.standing !== 'unrecorded',
  0: (quote: Quote) => quote.standing !== 'unrecorded' && !quote.isToken,
  1: (quote: Quote) => quote.standing !== 'unrecorded' && quote.isToken,
  4: (quote: Quote) => quote.standing === 'unrecorded',
  5: (quote: Quote) => quote.standing === 'recorded',
  6: (quote: Quote) => quote.standing !== 'unrecorded' && quote.isMineable,
}

function byHighestPrice(params: ParamsOf<'currenciesList'>, context: Context) {
  // The result is dropped; the call is there to restrict the parameter to the one field that this
  // order supports.
  params.choice('sortfield', ['high_price'])
  const direction = params.choice('asc', [1, 2]) === 1 ? 1 : -1
  // Records are worked out for the whole ranked list before paging, because the order depends on
  // them. The array made by filter and map is new, so sorting it in place touches nothing shared.
  const list = quotesAt(context.now).filter(quote => quote.standing === 'ranked').map(quote => recordRow(quote, context))
  const { rows, pages } = params.page(list.sort((one, other) => direction * (one.high_price - other.high_price)), 'pagesize')
  return beside(rows, { maxpage: pages })
}

/** Coins by how much they are searched for: mostly the large ones, but in another order each day. */
function searched(time: number): Quote[] {
  // The day number changes only at the midnight that midnight(time, 8) finds, so the draw for a
  // coin stays the same throughout that day.
  const day = midnight(time, 8) / DAY
  // The divisor damps small coins: it is 1.05 at rank 1, 2 at rank 20 and 21 at rank 400. The cap
  // keeps it at 21 for still lower places, so a strong swing can lift them too.
  const heat = (quote: Quote) => quote.swing * (0.5 + chance(quote.seed, day)) / (1 + Math.min(quote.rank, 400) / 20)
  return quotesAt(time).toSorted((one, other) => heat(other) - heat(one))
}

/** Remembered, since the quotes of another day push those of the present out. */
const codesSearchedAt = memoize((time: number) => searched(time).map(({ code }) => code))

export const rankings: Endpoints = {
  currenciesList: (params, context) => {
    // A sort field takes precedence; `type` is not read in that case.
    if (params.has('sortfield')) return byHighestPrice(params, context)
    const category = categories[params.choice('type', [-1, 0, 1, 4, 5, 6])]
    const { rows, pages } = params.page(quotesAt(context.now).filter(category), 'pagesize')
    return beside(rows.map(quote => rankRow(quote, context)), { maxpage: pages })
  },
  coinFutures: (params, context) => {
    // The Set removes duplicates by object identity, so this relies on the contracts of one
    // exchange sharing the same exchange object.
    const houses = [...new Set(contracts().map(pair => pair.exchange))]
    const house = params.choice('exchangecode', houses.map(({ code }) => code), '')
    const chosen = contracts().filter(pair => !house || pair.exchange.code === house)
    const { rows, pages } = params.page(chosen.toSorted((one, other) => pairVolumeAt(other, context.now) - pairVolumeAt(one, context.now)))
    return {
      list: rows.map(pair => pairFigures(pair, context)),
      exchangelist: houses.map(({ code, name }) => ({ platform: code, platform_name: name })),
      total_pages: pages,
    }
  },
  // The fifth element tells the kinds apart: 1 for a coin, 2 for an exchange. Exchanges have no
  // symbol, but the empty string must stay to keep the positions aligned.
  v2searchList: () => [
    ...coins().map((coin): SearchRow => [coin.code, coin.name, coin.nameZh, coin.symbol, 1, coin.logo]),
    ...exchanges().map((exchange): SearchRow => [exchange.code, exchange.name, exchange.nameZh, '', 2, exchange.logo]),
  ],
  hotSearchList: (params, context) => params.page(searched(context.now), 'pagesize').rows.map(quote => ({
    code: quote.code, name: quote.symbol, fullname: quote.name, logo: coinLogo(context, quote.logo),
    current_price_usd: quote.price, change_percent: quote.change,
  })),
  newHotSearch: (params, context) => {
    // One hour before midnight is 23:00 of the previous day. The argument is the same for a whole
    // day, so the remembered list is worked out once and then reused.
    const yesterday = codesSearchedAt(midnight(context.now, 8) - HOUR)
    const flash = newsBefore(FLASH, context.now, 60)
    // `name` must follow the spread of named to replace its value with the symbol. Places count
    // from 0: 0 to 9 earn three stars, 10 to 34 two and 35 to 79 one. A coin that stood at 12
    // yesterday and stands at 5 now gets an `uprankno` of 7, held within -99 and 99. The news text
    // is the first of the fetched flashes whose content contains the symbol, or empty.
    return {
      list: params.page(searched(context.now)).rows.map((quote, place) => ({
        ...named(quote, context), ...changes(quote), name: quote.symbol,
        price: quote.price, volume: quote.volume, marketcap: quote.value, marketcap_total: Math.round(quote.price * quote.totalSupply), supply: quote.supply,
        star_level: place < 10 ? 3 : place < 35 ? 2 : place < 80 ? 1 : 0,
        uprankno: Math.max(-99, Math.min(99, yesterday.indexOf(quote.code) - place)),
        intelligence: flash.find(item => item.content.includes(quote.symbol))?.content ?? '',
      })),
    }
  },
  sideMaxchange: (params, context) => {
    const { now } = context
    // The order here fixes the type numbers below: 1 to 3 are the hour, day and week with `up`
    // true, and 4 to 6 the same spans with it false. Paging applies to each list separately, so
    // one answer can hold six times the page size.
    const lists = [true, false].flatMap(up => [HOUR, DAY, 7 * DAY].map(span => movers(now, now - span, up)))
    return lists.flatMap((list, type) => params.page(list, 'pagesize').rows.map(({ quote, moved }) => ({
      ...named(quote, context), type: type + 1, change_percent: moved, price_cny: quote.price * yuanPerDollar,
    })))
  },
  sideVolList: (params, context) => {
    params.choice('time_type', [1])
    return params.page(quotesAt(context.now).toSorted((one, other) => other.volume - one.volume), 'pagesize').rows.map(quote => ({
      code: quote.code, logo: coinLogo(context, quote.logo), name: quote.symbol, price: quote.price, volumn: quote.volume,
    }))
  },
}
