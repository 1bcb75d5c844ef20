/*
 * Answers requests for news: single articles, notices and tutorials by exchange or wallet, hot
 * tags and a ranked headline list. The feeds take items as of the context's present time and turn
 * them into rows through newsRow or communityFeed. Exchange and wallet feeds share timedFeed,
 * which cuts by time first and by page size second.
 */
import { exchangeLogo } from '../endpoint'
import { quotesAt } from '../market/coin-quotes'
import { exchangeChannel, findNews, HOT, newsBefore, TUTORIALS, WALLET_NOTICES } from '../market/news'
import { articleMarkup, tagNames } from '../market/news-bodies'
import { chance } from '../market/noise'
import { Refusal, type Params } from '../params'
import { askedExchange, askedWallet, named } from '../rows'
import { communityFeed, newsRow } from './news'
import type { Context, Endpoints } from '../endpoint'
import type { NewsItem } from '../market/news'

type TimedParams = Params<'time' | 'per_page'>

/** Some entries come without their publisher's picture. */
function timedFeed(items: NewsItem[], logo: string, params: TimedParams, context: Context) {
  // A time of 0 becomes Infinity, so nothing is cut off.
  const before = params.count('time', 0) || Infinity
  // The strict comparison keeps an item stamped exactly at the given time from being sent again
  // when a client passes on its last row's time.
  return items.filter(({ time }) => time < before).slice(0, params.count('per_page'))
    .map(item => ({ ...newsRow(item, context), name: item.author, avatar: item.id % 5 ? exchangeLogo(context, logo) : '' }))
}

/** The first wallet has written most, the second nothing. */
function walletFeed(channels: number, most: number, params: TimedParams, context: Context) {
  const wallet = askedWallet(context.tail)
  // Wallet 101 gets up to 23 notices or 12 tutorials, 102 none, and 104 up to 4 of either.
  const count = wallet.id === 102 ? 0 : wallet.id % 2 ? most : 4
  return timedFeed(newsBefore(channels + wallet.id, context.now, count), wallet.logo, params, context)
}

export const articles: Endpoints = {
  newsdetail: (params, context) => {
    const item = findNews(Number(params.required('id')), context.now)
    if (!item) throw new Refusal(404, '文章不存在')
    const row = newsRow(item, context)
    return {
      ...row, source: item.author || 'Marlitovex', content: articleMarkup(item, row.coverurl, context.origin),
      shareimg: row.coverurl, share_content: item.title,
    }
  },
  newsread: (params) => {
    params.count('id')
    return null
  },
  'commonNotice/exchange/*': (params, context) => {
    const exchange = askedExchange(context.tail, context)
    return timedFeed(newsBefore(exchangeChannel(exchange), context.now, exchange.weight > 20 ? 34 : 6), exchange.logo, params, context)
  },
  'commonNotice/wallet/*': (params, context) => walletFeed(WALLET_NOTICES, 23, params, context),
  'commonTutorial/wallet/*': (params, context) => {
    params.choice('type', ['wallet'])
    return walletFeed(TUTORIALS, 12, params, context)
  },
  hot_coin_tag: (params, context) => {
    // The lowest product leads: rank 20 with a draw of 0.1 scores 2 and passes rank 5 with a draw
    // of 0.6, which scores 3.
    const discussed = quotesAt(context.now).slice(0, 30).toSorted((one, other) => one.rank * chance(one.seed, 500) - other.rank * chance(other.seed, 500))
    return { list: params.page(discussed).rows.map(quote => named(quote, context)) }
  },
  hot_tag: params => ({ list: params.page(tagNames.map((tagname, place) => ({ tagid: place + 1, tagname }))).rows }),
  qov_toutiao2: (params, context) => {
    params.choice('art_code', ['hottest'])
    params.choice('user_type', [2])
    return communityFeed(newsBefore(HOT, context.now, 25).sort((one, other) => other.good - one.good), params, context)
  },
}
