/*
 * Serves news in its several shapes: channel lists, flash news, posts, community feeds, and
 * articles on a coin or an exchange. Handlers take items from newsBefore or newsBetween, cut them
 * to a page or count, and pass them to a row builder; the other builders extend newsRow. Votes
 * live in a map in this module's memory, so goodbad changes what later rows show and a restart
 * forgets it. Remainders of an item's id decide its variations, which keeps an item the same in
 * each list.
 */
import { accountOf, findSession } from '../accounts'
import { followedCoins } from '../followed'
import { quotesAt } from '../market/coin-quotes'
import {
  accountIdOf, channelIds, COIN_ARTICLES, coinChannel, EVENTS, EXCHANGE_ARTICLES, EXCHANGE_DYNAMICS, exchangeChannel, FLASH, HOT, MICROBLOG,
  newsBefore, newsBetween, NOTICE, WEEKLY,
} from '../market/news'
import { tagsOf } from '../market/news-bodies'
import { askedExchange, askedQuote } from '../rows'
import type { Context, Endpoints, ParamsOf } from '../endpoint'
import type { NewsItem } from '../market/news'

/** Votes of the users on flash news: account and item → 1 for good, 0 for bad. */
const votes = new Map<string, 0 | 1>()

/**
 * Walks through all votes for each call. The space before the item number matters: without it,
 * item 12 would also collect the votes for item 112.
 */
function votesFor(item: number, vote: 0 | 1): number {
  return [...votes].filter(([key, given]) => given === vote && key.endsWith(` ${item}`)).length
}

/**
 * The ?? keeps a vote of 0 as "0"; with || a bad vote would look like no vote.
 */
function voteOf(context: Context, item: number): string {
  return String(votes.get(`${findSession(context.token)?.id} ${item}`) ?? '')
}

/** An item as all lists of the news read it; each shows a part. */
export function newsRow(item: NewsItem, context: Context) {
  const cover = `${context.origin}/static/news/${item.id % 40}.svg`
  // guests write without an account
  const author = item.id % 4 ? accountIdOf(item.author) : 0
  // An author of 0 also makes snstype 0, since && stops there. The hits add the votes cast here to
  // the item's own numbers.
  return {
    id: item.id, title: item.title, summary: item.content, content: item.content, issuetime: item.time,
    coverurl: item.id % 7 ? cover : '', username: item.author, source: item.id % 3 ? '' : '链上数据', userid: author, snstype: author && 1,
    tags: tagsOf(item),
    avatar: `${context.origin}/static/avatar/${item.author || 'M'}.svg`, isrecommend: Boolean(item.isImportant),
    goodhits: item.good + votesFor(item.id, 1), badhits: item.bad + votesFor(item.id, 0), actiontype: voteOf(context, item.id),
  }
}

/** Some posts have pictures, some pass another on, and some of those have lost its author. */
function postRow(item: NewsItem, context: Context) {
  const { id, title, content } = item
  // Zero to three pictures: id 7 gets three, numbered 7, 8 and 9.
  const media = Array.from({ length: id % 4 }, (_, place) => ({ org_u: `${context.origin}/static/news/${(id + place) % 40}.svg`, org_w: 600, org_h: 340 }))
  // Multiples of 3 pass another post on, and the even ones among them have no nickname. So id 7 is
  // an own post, 9 a repost with a name, and 12 a repost without.
  return {
    ...newsRow(item, context), username: item.author || 'Marlitovex', sourceurl: `${context.origin}/news-site/posts/${id}`,
    ...id % 3 ? { content: `<b>【${title}】</b>${content}`, media } : { content: title, retweet: { nickname: id % 2 ? '链上数据' : '', content, media } },
  }
}

/**
 * Has to agree with postRow, where the same remainder makes a post a repost.
 */
const isOwn = ({ id }: NewsItem) => id % 3 !== 0
const NEWER = 0

/** Newest items of a channel, or those before or after a time (`direction` 1 or 0). */
function newsList(params: ParamsOf<'newsList1'>, { now }: Context): NewsItem[] {
  const channel = params.choice('channelid', channelIds)
  const wantsNewer = params.choice('direction', [0, 1], 1) === NEWER
  const count = params.count('per_page', wantsNewer ? 500 : 20)
  const own = params.choice('iszvk', [0, 1], 0)
  // Two ids in three count as own, so three times the count is read to have enough left after the
  // filter: for 20 wanted, 60 are read, and about 40 of them pass.
  const items = wantsNewer
    ? newsBetween(channel, params.count('timestamp'), now)
    : newsBefore(channel, params.has('timestamp') ? params.count('timestamp') : now, own ? 3 * count : count)
  return items.filter(item => !own || isOwn(item)).slice(0, count)
}

function communityRow(item: NewsItem, context: Context) {
  // without a scheme, because readers ask for the safe one wherever an address names the other
  const avatar = `${context.origin.replace(/^http:/, '')}/static/avatar/${item.author || 'M'}.svg`
  return { ...newsRow(item, context), art_id: item.id, head_image: avatar, head_img: avatar, exchangename: item.author || 'Marlitovex', exchangename_cn: '' }
}

/**
 * The total counts all items handed in, not those on the page, so callers must pass the complete
 * list.
 */
export function communityFeed(items: NewsItem[], params: ParamsOf<'qov_news_list'>, context: Context) {
  const { rows } = params.page(items, 'page_size', 'page_num')
  return { list: rows.map(item => communityRow(item, context)), total: items.length }
}

const communityPage = (channel: number, params: ParamsOf<'qov_news_list'>, context: Context) => communityFeed(newsBefore(channel, context.now, 60), params, context)

export function articlesOnCoin(code: string, context: Context) {
  const quote = askedQuote(code, context)
  // How much is written depends on rank: 34 articles up to rank 20, 6 up to rank 200, none beyond.
  return newsBefore(coinChannel(COIN_ARTICLES, quote), context.now, quote.rank <= 20 ? 34 : quote.rank <= 200 ? 6 : 0)
}

function articlesOnExchange(code: string, context: Context) {
  const exchange = askedExchange(code, context)
  // The weight sets the number, rounded down and capped: 12.7 gives 12, and 40 gives 27.
  return newsBefore(exchangeChannel(exchange, EXCHANGE_ARTICLES), context.now, Math.min(27, Math.floor(exchange.weight)))
}

export const news: Endpoints = {
  newsList1: (params, context) => {
    const rowOf = params.count('channelid') === MICROBLOG ? postRow : newsRow
    // Two ways of reading: by page through the latest 46 items, or by timestamp and direction
    // through newsList, which knows no further pages and reports 1.
    const { rows, pages } = params.has('page')
      ? params.page(newsBefore(params.choice('channelid', channelIds), context.now, 46))
      : { rows: newsList(params, context), pages: 1 }
    return { list: rows.map(item => rowOf(item, context)), total_pages: pages }
  },
  // Leaves out the three newest hot items before paging.
  news_banner: (params, context) => params.page(newsBefore(HOT, context.now, 40).slice(3)).rows.map(item => newsRow(item, context)),
  lastestEvent: (_params, context) => ({ list: newsBefore(EVENTS, context.now, 6).map(item => newsRow(item, context)) }),
  newsListHot: (_params, context) => ({ list: newsBefore(HOT, context.now, 10).map(item => newsRow(item, context)) }),
  newsFocus: (params, context) => {
    params.choice('direction', [1])
    // Someone who follows no coins gets no names, and so an empty list. Titles are matched as
    // plain text, case included, within the latest 600 flash items.
    const names = followedCoins(accountOf(context.token)).flatMap(coin => [coin.symbol, coin.nameZh || coin.name])
    const items = newsBefore(params.choice('channelid', [FLASH]), context.now, 600).filter(({ title }) => names.some(name => title.includes(name)))
    return { list: items.slice(0, params.count('per_page')).map(item => newsRow(item, context)) }
  },
  newsListHot1: (params, context) => {
    const { rows } = params.page(newsBefore(HOT, context.now, 100))
    return { list: rows.map(item => newsRow(item, context)) }
  },
  coinNews: (params, context) => {
    // 1 asks for articles on a coin, 2 for those on an exchange; the code is looked up
    // accordingly.
    const isOnCoin = params.choice('newstype', [1, 2]) === 1
    const { rows, pages } = params.page((isOnCoin ? articlesOnCoin : articlesOnExchange)(params.required('code'), context))
    // a coin's articles don't tell who has an author page
    return { list: rows.map(item => ({ ...newsRow(item, context), ...isOnCoin && { snstype: undefined } })), total_pages: pages }
  },
  newsCount: (params, { now }) => ({
    count: newsBetween(params.choice('channelid', [FLASH]), params.count('timestamp'), now)
      .filter(item => !params.choice('iszvk', [0, 1], 0) || isOwn(item)).length,
  }),
  action_stat: (_params, { now }) => {
    const quotes = quotesAt(now)
    // Shares of coins that rose or fell by more than 1. Of 200 quotes with 90 risen and 50 fallen,
    // that gives 45 and 25; the middle takes the remaining 30, so the three add up to 100 despite
    // rounding.
    const [bull = 0, bear = 0] = [1, -1].map(side => Math.round(100 * quotes.filter(quote => side * quote.change > 1).length / quotes.length))
    return { items: [bull, 100 - bull - bear, bear].map(ratio => ({ ratio })) }
  },
  goodbad: (params, { token }) => {
    // One key for each account and item, so a second vote replaces the first. The format must
    // match what voteOf builds and votesFor searches by its ending.
    const key = `${accountOf(token).id} ${params.count('id')}`
    const vote = params.choice('action_type', [0, 1])
    // 0 casts the vote and 1 takes it back, whichever way it was given.
    if (params.choice('action', [0, 1]) === 0) votes.set(key, vote === 1 ? 1 : 0)
    else votes.delete(key)
    return null
  },
  qov_news_list: (params, context) => communityPage(HOT, params, context),
  qov_zb_gg2: (params, context) => {
    params.choice('theme_type', [2])
    params.choice('user_type', [2], 2)
    // The type picks the channel; choice admits just these three keys.
    return communityPage({ 1: EXCHANGE_DYNAMICS, 2: WEEKLY, 3: NOTICE }[params.choice('type', [1, 2, 3])] ?? HOT, params, context)
  },
}
