/*
 * Builds ranking tables of coins and exchanges: by price move, volume, turnover, listings,
 * followers, crowd sale result, code activity, large holders and addresses. A handler typically
 * takes the quotes for the context's present time, joins one more figure to each, sorts by it, and
 * only then cuts to a page or to MOST rows. Sorting before cutting matters, because a page must be
 * a slice of the whole ranking. The reply's field names and its shape, a bare array or an object
 * with a list, differ from board to board.
 */
import { exchangeLogo } from '../endpoint'
import { hasHolders } from '../market/coin-facts'
import { movers, quotesAt } from '../market/coin-quotes'
import { yuanPerDollar } from '../market/currencies'
import { exchangesAt } from '../market/exchange-quotes'
import { pairsByCoin } from '../market/pairs'
import { volumeOver } from '../market/prices'
import { crowdSale, followers, holdersAt, networks, repository } from '../market/projects'
import { DAY, HOUR, midnight, momentText, dateText } from '../market/time'
import { changes, midnightChanges, named } from '../rows'
import type { Context, Endpoints } from '../endpoint'
import type { Quote } from '../market/coin-quotes'
import type { Params } from '../params'

const MOST = 100

/** Highest and lowest price, turnover rate and volume, as several boards show them. */
const dayFigures = (quote: Quote) => ({ price: quote.price, high: quote.high, low: quote.low, volume: quote.volume, turnover: quote.turnover })

/** The beginning of each period (`sort_type`) that a rise or a fall is counted from. */
const periods = { 1: (now: number) => now - HOUR, 2: (now: number) => now - DAY, 3: (now: number) => now - 7 * DAY, 4: (now: number) => midnight(now, 8) }

/** On how many exchanges a coin is listed, among all and among the largest. */
function listedOn(quote: Quote, now: number) {
  // A coin can have several pairs on one exchange, so the set counts that exchange once. A coin
  // without pairs gets an empty set and three zeros.
  const houses = new Set((pairsByCoin()[quote.code] ?? []).map(pair => pair.exchange.code))
  // The top 10 and top 30 are simply the first entries in the order exchangesAt returns, so these
  // counts depend on that order. Slicing to Infinity keeps the full list.
  const [all, top10, top30] = [Infinity, 10, 30].map(most => exchangesAt(now).slice(0, most).filter(exchange => houses.has(exchange.code)).length)
  return { quote, platformcount: all ?? 0, platformcount_top10: top10 ?? 0, platformcount_top30: top30 ?? 0 }
}

/**
 * Maps the requested type to the count that decides the order; the rows carry all three counts
 * whichever is chosen.
 */
const listingCounts = { 0: 'platformcount', 1: 'platformcount_top10', 2: 'platformcount_top30' } as const

/**
 * Counts the listings of every quote before sorting, since the order can't be known from a part of
 * them. The work grows with quotes times exchanges, and callers cut the result afterwards.
 */
function mostListed(now: number, type: keyof typeof listingCounts) {
  const figure = listingCounts[type]
  return quotesAt(now).map(quote => listedOn(quote, now)).sort((one, other) => other[figure] - one[figure])
}

/**
 * Sorts by the total in the chosen network, not by the week's gain, which only travels along in
 * the row.
 */
function mostFollowed({ now }: Context, network: number) {
  return quotesAt(now).map(quote => ({ quote, ...followers(quote, network, now) })).sort((one, other) => other.all - one.all)
}

/** When the followers were counted last: every morning. */
const countedAt = ({ now }: Context) => momentText(midnight(now, 8) + 6 * HOUR)

/** Rows whose figure has grown (`type` 1) or shrunk (0), the most first. */
function oneSide<T>(params: Params<'type'>, rows: T[], figure: (row: T) => number): T[] {
  // The sign lets one filter and one comparison serve both sides. With type 0, figures of -5, -2
  // and 3 become 5, 2 and -3: the last is dropped and -5 comes first.
  const direction = params.choice('type', [0, 1]) === 1 ? 1 : -1
  // A figure of exactly 0 fails the strict test for either type, so an unchanged row appears on
  // neither side.
  return rows.filter(row => direction * figure(row) > 0).sort((one, other) => direction * (figure(other) - figure(one)))
}

export const boards: Endpoints = {
  coinMaxchange: (params, context) => {
    params.choice('filtertype', [0])
    // Period 4 counts from the last midnight at UTC+8, while 1 to 3 count back a fixed hour, day
    // or week from now.
    const since = periods[params.choice('sort_type', [1, 2, 3, 4])](context.now)
    return movers(context.now, since, params.choice('isup', [0, 1]) === 1).slice(0, MOST)
      .map(({ quote, moved }) => ({ ...named(quote, context), ...dayFigures(quote), change_percent: moved }))
  },
  rankingCoinvol: (params, context) => {
    // The weekly and monthly volumes are worked out for every quote, not just for the page shown,
    // because the sort below may need them.
    const rows = quotesAt(context.now).map(quote => ({
      ...named(quote, context), ...dayFigures(quote), change_percent: quote.change, ...midnightChanges(quote),
      volume_week: volumeOver(quote, context.now, 7), volume_month: volumeOver(quote, context.now, 30),
    }))
    // An empty sort means the same as 'vol', the day's volume.
    const figure = ({ '': 'volume', 'vol': 'volume', 'vol_w': 'volume_week', 'vol_m': 'volume_month' } as const)[params.choice('sort', ['', 'vol', 'vol_w', 'vol_m'])]
    return { list: params.page(rows.sort((one, other) => other[figure] - one[figure])).rows }
  },
  sideChangeHandList: (params, context) => {
    // The filter returns a new array, so the in-place sort leaves the one from quotesAt as it was.
    const sorted = quotesAt(context.now).filter(quote => quote.standing === 'ranked').sort((one, other) => other.turnover - one.turnover)
    return params.page(sorted, 'pagesize').rows.map(quote => ({
      ...named(quote, context), ...dayFigures(quote), change_rate: quote.change, ...midnightChanges(quote),
      turnover_percent: quote.turnover,
    }))
  },
  // No sort happens here: the rows keep the order of exchangesAt.
  exchangeVolList: (params, context) => params.page(exchangesAt(context.now), 'pagesize').rows.map(exchange => ({
    code: exchange.code, name: exchange.name, name_zh: exchange.nameZh, logo: exchangeLogo(context, exchange.logo),
    tarvolin: exchange.grade, ratings: exchange.popularity, star: exchange.popularity, assets: exchange.assets,
    pair_num: exchange.pairCount, changerate: exchange.change, volume: exchange.volume,
  })),
  rankingCoinonexchange: (params, context) => {
    params.choice('islist', [0, 1])
    return {
      list: params.page(mostListed(context.now, params.choice('type', [0, 1, 2]))).rows
        .map(({ quote, ...counts }) => ({ ...named(quote, context), ...changes(quote), price: quote.price, ...counts })),
    }
  },
  onShellList: (_params, context) => mostListed(context.now, 0).slice(0, MOST).map(({ quote, platformcount }) => ({
    ...named(quote, context), price: quote.price, volume: quote.volume, plat_num: platformcount, change: quote.change,
  })),
  popularity: (params, context) => mostFollowed(context, params.choice('type', Object.values(networks))).slice(0, MOST).map(({ quote, all }) => ({
    ...named(quote, context), price: quote.price, change: quote.change, subscription_num: all, update_time: countedAt(context),
  })),
  rankingSocial: (params, context) => ({
    list: params.page(mostFollowed(context, params.choice('socialtype', Object.values(networks)))).rows.map(({ quote, all, week }) => ({
      ...named(quote, context), ...changes(quote), price: quote.price, allfocus: all, weekfocus: week, updatetime: countedAt(context),
    })),
  }),
  rankingIcorank: (params, context) => {
    const lost = params.choice('sortfield', [1, 2]) === 2
    // Coins without a known gain are left out in both modes. For gains of 40, -10 and -60,
    // sortfield 1 gives 40, -10, -60 and sortfield 2 gives -60, -10, so losses still close the
    // first list.
    const sales = quotesAt(context.now).map(quote => ({ quote, ...crowdSale(quote) })).filter(({ gain }) => gain !== undefined && (!lost || gain < 0))
    // The defaults of 0 serve the types alone, as the filter has already removed undefined gains.
    sales.sort(({ gain: one = 0 }, { gain: other = 0 }) => lost ? one - other : other - one)
    return sales.slice(0, params.count('per_page', 30)).map(({ quote, price, raised = 0, begins = 0, ends = 0, gain }) => ({
      ...named(quote, context), price: quote.price, ico_price: price, amout_cny: Math.round(raised * yuanPerDollar),
      begindate: dateText(begins), enddate: dateText(ends), changeRate_sinceico: gain,
    }))
  },
  githubHot: (params, context) => {
    // 'submit' ranks by the month's commits, 'devote' by the number of people.
    const figure = params.choice('sort', ['submit', 'devote']) === 'submit' ? 'month' : 'people'
    const projects = quotesAt(context.now).map(quote => ({ quote, ...repository(quote, context.now) })).sort((one, other) => other[figure] - one[figure])
    return params.page(projects, 'pagesize').rows.map(({ quote, people, commits, month, latest }) => ({
      ...named(quote, context), ...changes(quote), price: quote.price, people, allsubmit: commits, monthsubmit: month, updatetime: momentText(latest),
    }))
  },
  largePosition: (params, context) => {
    const rows = quotesAt(context.now).filter(hasHolders).map((quote) => {
      const { concentration, heldChanges: [change = 0, change_week = 0, change_month = 0] } = holdersAt(quote, context.now)
      return { ...named(quote, context), price: quote.price, changerate: quote.change, change, change_week, change_month, chip_concentration: `${concentration}%` }
    })
    // The week's change picks both the side and the order, so a row's day or month change may
    // point the other way.
    return { list: params.page(oneSide(params, rows, row => row.change_week), 'pre_page').rows }
  },
  addressRank: (params, context) => {
    const rows = quotesAt(context.now).filter(hasHolders).map((quote) => {
      const { addresses, addressChanges: [address = 0, address_week = 0, address_month = 0] } = holdersAt(quote, context.now)
      return { ...named(quote, context), price: quote.price, change_percent: quote.change, address, address_week, address_month, address_count: addresses }
    })
    return params.page(oneSide(params, rows, row => row.address_week)).rows
  },
}
