/*
 * Serves the lists of new coins: listings on exchanges, token sales, freshly issued coins,
 * projects still to come and mining offers. Handlers pick and filter the source records, cut out a
 * page, and hand each record to a row function that adds names, prices and links. Listings and
 * sales share the fields of `newCoin`. Current prices come from `quotesAt`, while issue prices
 * belong to the coin and do not depend on the time of the request.
 */
import { coinLogo, exchangeLogo } from '../endpoint'
import { quotesAt } from '../market/coin-quotes'
import { coins } from '../market/coins'
import { yuanPerDollar } from '../market/currencies'
import { salesAt } from '../market/exchange-offers'
import { exchanges } from '../market/exchanges'
import { comingProjects, launchOf } from '../market/launches'
import { isSold, issuePrice, listingsUntil, sales } from '../market/listings'
import { chance } from '../market/noise'
import { pairsByCoin } from '../market/pairs'
import { firstPrice } from '../market/prices'
import { anchor, DAY, dateText } from '../market/time'
import { askedExchange, changes, midnightChanges, named } from '../rows'
import { offeredNow } from './exchange-offers'
import type { Context, Endpoints } from '../endpoint'
import type { Quote } from '../market/coin-quotes'
import type { Coin } from '../market/coins'
import type { Exchange } from '../market/exchanges'
import type { Listing, Sale } from '../market/listings'

/** What all lists of new coins say of a coin and of the exchange that brings it. */
function newCoin(coin: Coin, exchange: Exchange, context: Context) {
  return {
    ...named(coin, context), issueprice: issuePrice(coin), totalsupply: coin.totalSupply,
    platform: exchange.code, platform_name: exchange.name,
    redirect_url: chance(coin.seed, 60) < 0.8 ? `${context.origin}/news-site/trade/${exchange.code}/${coin.code}` : '',
  }
}

/**
 * Only the first listing of a coin that was sold beforehand counts as type 1; its later listings
 * elsewhere are type 0.
 */
function listingRow({ coin, exchange, time, isFirst }: Listing, quote: Quote, context: Context) {
  return {
    ...newCoin(coin, exchange, context), ...changes(quote), price: quote.price,
    newcointype: isFirst && isSold(coin) ? 1 : 0, onlinetime: time, isfirst: isFirst,
  }
}

function listingRows(listings: Listing[], context: Context) {
  // Indexed by code once, which spares a search through the quotes for each listing.
  const quotes = new Map(quotesAt(context.now).map(quote => [quote.code, quote]))
  return listings.flatMap((listing) => {
    const quote = quotes.get(listing.coin.code)
    // A listing whose coin has no quote at this moment is left out.
    return quote ? [listingRow(listing, quote, context)] : []
  })
}

/** Exchanges that a choice of the largest ones (`platformrank`) leaves. */
const largest = { [-1]: Infinity, 0: 10, 1: 30 }

/**
 * The start belongs to the sale and the end does not: at exactly `begins` the result is 1, at
 * exactly `ends` it is 2.
 */
const progressOf = ({ begins, ends }: Sale, now: number) => now < begins ? 0 : now < ends ? 1 : 2

function saleRow(sale: Sale, context: Context) {
  const price = issuePrice(sale.coin)
  // The share is in per cent with two decimals: 5,000,000 offered of 300,000,000 gives 167 / 100,
  // or 1.67.
  return {
    ...newCoin(sale.coin, sale.exchange, context), publicoffering: sale.offered, publicshare: Math.round(10000 * sale.offered / sale.coin.totalSupply) / 100,
    hardcapamount: Math.round(sale.offered * price), presaletime: sale.begins, progress: progressOf(sale, context.now),
  }
}

const newCoins = () => coins().filter(coin => coin.standing === 'unrecorded')

function issueRow(coin: Coin, context: Context) {
  const { heat, way, shares, highlight, funding } = launchOf(coin)
  // Some coins go out with a price of 0 or a start time of 0. Each of these gaps has its own draw,
  // so one can be absent without the other.
  const price = chance(coin.seed, 70) < 0.85 ? issuePrice(coin) : 0
  // A coin may have several pairs on one exchange; the set keeps each exchange once, in order of
  // first appearance. Without pairs the list is empty.
  const houses = [...new Set((pairsByCoin()[coin.code] ?? []).map(pair => pair.exchange))]
  // The yuan price is converted before `firstPrice` is applied, not worked out from its dollar
  // result.
  return {
    ...named(coin, context), starttime: chance(coin.seed, 71) < 0.9 ? coin.since : 0,
    publish_price: firstPrice(price, coin.seed), publish_price_cny: firstPrice(price * yuanPerDollar, coin.seed), hot: heat, mode: way, proportioning: shares, highlight, desc: funding,
    link: chance(coin.seed, 74) < 0.7 ? `${context.origin}/news-site/projects/${coin.code}` : '',
    exchanges: houses.map(({ code, name, logo }) => ({ platform: code, platform_name: name, logo: exchangeLogo(context, logo) })),
  }
}

/**
 * Projects whose id is a multiple of four carry an empty link.
 */
function projectRow({ id, name, kind, heat, founded, about, plan }: typeof comingProjects[number], { origin }: Context) {
  return {
    native_name: name, foundtime: founded, type: kind, desc: about, publish_desc: plan, hot: heat,
    link: id % 4 ? `${origin}/news-site/projects/${id}` : '',
  }
}

/** What can be pledged for the coins that are handed out. */
const pledges = ['BNB,USDT', 'OKB', '', 'HT,USDT']

/**
 * Start times step back two days per place, from four days after `anchor` to ten days before it at
 * place 7. The status follows: places 0 and 1 start after `anchor` and get 0, place 2 starts on it
 * and gets 1.
 */
function miningRow(quote: Quote, place: number, context: Context) {
  return {
    ...named(quote, context), name: quote.symbol, platform_name: exchanges()[place]?.name ?? '', price: quote.price, change_percent: quote.change,
    totalsupply: quote.totalSupply, circualting: quote.supply, pledge_coin: pledges[place % 4], starttime: anchor + (4 - 2 * place) * DAY,
    progress_status: place < 2 ? 0 : place < 5 ? 1 : place < 7 ? 2 : 3, link: place % 4 === 3 ? '' : `${context.origin}/news-site/mining/${quote.code}`,
  }
}

export const listings: Endpoints = {
  coinNewcoinrank_top: (params, context) => {
    const onlySold = params.choice('isieo', [0, 1], 0) === 1
    // The filter needs finished rows, as `newcointype` is set there, so rows are built for the
    // whole list before a page is cut.
    const rows = listingRows(listingsUntil(context.now), context).filter(row => !onlySold || row.newcointype === 1)
    return { list: params.page(rows).rows }
  },
  coinNewcoinrank_list: (params, context) => {
    // `slice` accepts Infinity and then keeps the whole list. The choice relies on `exchanges()`
    // being ordered by rank, and on listings holding the same exchange objects.
    const houses = new Set(exchanges().slice(0, largest[params.choice('platformrank', [-1, 0, 1])]))
    const chosen = listingsUntil(context.now).filter(({ exchange }) => houses.has(exchange))
    // The page is cut before rows are built. Listings without a quote drop out afterwards, so a
    // page can be shorter than its size while `total_count` still includes them.
    const { page, pages, rows } = params.page(chosen)
    return { page, total_pages: pages, total_count: chosen.length, list: listingRows(rows, context) }
  },
  // also `coinNewcoinrank_ieo_list`, which names no exchange
  exchange_ieo: (params, context) => {
    const progress = params.choice('progress', [-1, 0, 1, 2, 3])
    const all = params.has('code') ? salesAt(askedExchange(params.text('code'), context)) : sales()
    // Asking for -1 or 3 lets each sale through, because both stand in the list; 0, 1 or 2 must
    // equal the sale's own progress.
    const chosen = all.filter(sale => [-1, 3, progressOf(sale, context.now)].includes(progress))
    // `offeredNow` is spread last, so its fields win over those of `saleRow` where names coincide.
    return { total_count: chosen.length, list: params.page(chosen).rows.map(sale => ({ ...saleRow(sale, context), ...offeredNow(sale.coin, context) })) }
  },
  sideNewCoin: (params, context) => {
    // Coins that began within the last 30 days, the youngest first. `filter` returns a new array,
    // so sorting leaves the shared quotes in their order.
    const fresh = quotesAt(context.now).filter(quote => quote.since > context.now - 30 * DAY).sort((one, other) => other.since - one.since)
    return params.page(fresh, 'pagesize').rows.map(quote => ({
      code: quote.code, name: quote.symbol, full_name: quote.name, full_name_zh: quote.nameZh, logo: coinLogo(context, quote.logo),
      price: quote.price, price_cny: quote.price * yuanPerDollar, vol_usd: quote.volume,
      change_percent: quote.change, ...midnightChanges(quote),
      circualing: quote.supply, time: dateText(quote.since),
    }))
  },
  newcoinList: (params, context) => ({ list: params.page(newCoins(), 'pre_page').rows.map(coin => issueRow(coin, context)) }),
  newcoin_todopublish: (params, context) => ({ list: params.page(comingProjects).rows.map(project => projectRow(project, context)) }),
  // the list is short and always comes whole, whatever page is asked for
  newaddmining: (_params, context) => ({
    list: quotesAt(context.now).filter(quote => quote.standing === 'unrecorded').slice(0, 8).map((quote, place) => miningRow(quote, place, context)),
  }),
}
