/*
 * Answers what the pages around an article ask for: the article with its neighbours, the coins it
 * names with their prices, and the lists by writer or tag. Ids and names are resolved first, and
 * an unknown article or writer is refused with 404. Coins are found by searching the text for
 * their names, then turned into quotes and price lines. Lists are filtered from the top news and
 * cut into pages by time. All is worked out for the second of the request.
 */
import { range, uniq } from 'es-toolkit'
import { quotesAt } from '../market/coin-quotes'
import { accountIdOf, findNews, HOT, newsBefore, writers } from '../market/news'
import { articleMarkdown, articleMarkup, tagNames } from '../market/news-bodies'
import { pairsByCoin } from '../market/pairs'
import { priceAt } from '../market/prices'
import { MARKDOWN_AUTHOR, standingArticle, UNPUBLISHED } from '../market/standing-articles'
import { DAY, HOUR } from '../market/time'
import { Refusal, type Params } from '../params'
import { askedQuote, named, pairFigures } from '../rows'
import { articlesOnCoin, newsRow } from './news'
import type { Context, Endpoints } from '../endpoint'
import type { Quote } from '../market/coin-quotes'
import type { NewsItem } from '../market/news'

/**
 * Standing articles are looked up first, so they win over a news item with the same id.
 */
function askedArticle(id: number, { now }: Context): NewsItem {
  const item = standingArticle(id) ?? findNews(id, now)
  if (!item) throw new Refusal(404, '文章不存在')
  return item
}

function askedWriter(id: string): string {
  const name = writers.find(name => String(accountIdOf(name)) === id)
  if (!name) throw new Refusal(404, '作者不存在')
  return name
}

const topNews = ({ now }: Context) => newsBefore(HOT, now, 400)

/** Some have written pages of articles, one exactly two pages, one less than a page. */
const articlesBy = (name: string, context: Context) =>
  topNews(context).filter(item => item.author === name && newsRow(item, context).userid).slice(0, [34, 20, 7][writers.indexOf(name)] ?? 15)

/**
 * The total counts the list after `articlesBy` has cut it, so it matches what a reader can page
 * through. The last writer has no avatar.
 */
const profileOf = (name: string, context: Context) => ({
  userid: accountIdOf(name), username: name, author: name, news_total: articlesBy(name, context).length,
  avatar: name === writers.at(-1) ? '' : `${context.origin}/static/avatar/${name}.svg`,
})

/**
 * Searches title and content for the Chinese name, or for the other name where that is empty. Only
 * the first 200 quotes are tried, and the result keeps their order, not that of the text.
 */
const coinsNamedIn = (items: NewsItem[], { now }: Context) =>
  quotesAt(now).slice(0, 200).filter(({ name, nameZh }) => items.some(({ title, content }) => (title + content).includes(nameZh || name)))

/** The coins that an article names; the editors file some under the largest too. */
function coinsOf(id: number, context: Context): Quote[] {
  // News whose id divides by 3 is also filed under the first three quotes: 12 is, 13 is not.
  // Standing articles never are.
  const filedUnder = standingArticle(id) || id % 3 ? [] : quotesAt(context.now).slice(0, 3).map(({ code }) => code)
  // Named coins come before the filed ones, so the default choice in `chosenOf` is a named coin if
  // there is one. `uniq` keeps a coin that is both from showing twice.
  return uniq([...coinsNamedIn([askedArticle(id, context)], context).map(({ code }) => code), ...filedUnder]).map(code => askedQuote(code, context))
}

const quoteRow = (quote: Quote, context: Context) => ({ ...named(quote, context), price: quote.price, changerate: quote.change })

/**
 * 49 points half an hour apart, oldest first: 48 steps back is a day ago, 0 is now.
 */
const lastDay = (quote: Quote, now: number) => range(48, -1, -1).map(back => now - back * HOUR / 2).map(time => [time, priceAt(quote, time)] as const)

/** The coin that is asked for, else the first. */
function chosenOf(coins: Quote[], params: Params<'code'>, { now }: Context) {
  // A code outside the given coins is turned down by `choice`. With no code and no coins it is
  // empty; then no quote is found and `kline_data` is null.
  const code = params.has('code') ? params.choice('code', coins.map(({ code }) => code)) : coins[0]?.code ?? ''
  const quote = coins.find(coin => coin.code === code)
  return { quote, chosen: { code, coins: coins.map(({ code, symbol }) => ({ code, symbol })), kline_data: quote ? lastDay(quote, now) : null } }
}

function olderPage(items: NewsItem[], params: Params<'direction' | 'timestamp' | 'per_page'>, context: Context) {
  params.choice('direction', [1])
  // A timestamp of 0 sets no limit and gives the newest page. Otherwise only strictly older items
  // follow, so a client passes the time of its last row.
  const before = params.count('timestamp') || Infinity
  return items.filter(({ time }) => time < before).slice(0, params.count('per_page')).map(item => newsRow(item, context))
}

function tagged(key: string, context: Context) {
  // Tag ids count from 1, so key `1` means the first name. A key such as `bitcoin` turns into NaN,
  // finds no title and is taken for a coin's code below.
  const [tagid, title] = [Number(key), tagNames[Number(key) - 1]]
  if (title) return { tags: [{ tagid, title }], items: topNews(context).filter(item => newsRow(item, context).tags.some(tag => tag.tagid === tagid)) }
  const { symbol, nameZh, name } = askedQuote(key, context)
  // Tags made from a coin have the id 0; `uniq` leaves one where symbol and name are the same.
  return { tags: uniq([symbol, nameZh || name]).map(title => ({ tagid: 0, title })), items: articlesOnCoin(key, context) }
}

/**
 * At either end of the news there is no neighbour, which is told by id 0 and an empty title.
 */
function neighbour(id: number, { now }: Context) {
  const item = findNews(id, now)
  return { newsid: item?.id ?? 0, title: item?.title ?? '' }
}

export const articlePages: Endpoints = {
  v4newsdetail: (params, context) => {
    const item = askedArticle(params.count('id'), context)
    if (item.id === UNPUBLISHED && !params.has('preview')) throw new Refusal(404, '文章不存在')
    const row = newsRow(item, context)
    const written = row.userid === MARKDOWN_AUTHOR.id ? articleMarkdown : articleMarkup
    // Spread last below, so it overrides the row. A standing article gets a fixed user and null
    // tags and keeps the row's own content; for others the body is written here, as markdown or
    // markup by user.
    const own = standingArticle(item.id)
      ? { userid: MARKDOWN_AUTHOR.id, snstype: 1, tags: null }
      : { userid: row.userid, content: written(item, row.coverurl, context.origin) }
    return {
      newsdetail: { ...row, source: row.source || 'Marlitovex', share_content: item.title, shareimg: row.coverurl, ...own },
      snsuserinfo: writers.includes(item.author) ? profileOf(item.author, context) : null,
      pre_pageinfo: neighbour(item.id - 1, context), next_pageinfo: neighbour(item.id + 1, context),
    }
  },
  newsDetailMarket: (params, context) => {
    const { quote, chosen } = chosenOf(coinsOf(params.count('id'), context), params, context)
    // Without a quote nothing is spread, and the answer holds only the empty choice.
    return { ...chosen, ...quote && quoteRow(quote, context) }
  },
  newsCoin: (params, context) => coinsOf(params.count('newsid'), context).map(quote => quoteRow(quote, context)),
  // `change` is an amount against the price a day ago, beside the `changerate` of the row; `kline`
  // holds prices without their times.
  artCoinMarket: (params, context) => coinsOf(params.count('newsid'), context).map(quote => ({
    ...quoteRow(quote, context), change: quote.price - priceAt(quote, context.now - DAY), kline: lastDay(quote, context.now).map(([, price]) => price),
  })),
  news_user: (params, context) => {
    const name = askedWriter(params.text('userid'))
    return { list: olderPage(articlesBy(name, context), params, context), snsuserinfo: profileOf(name, context) }
  },
  user_relevance: (params, context) => {
    const coins = coinsNamedIn(articlesBy(askedWriter(params.text('userid')), context), context).slice(0, 4)
    const { chosen } = chosenOf(coins, params, context)
    // A writer whose articles name no coin has an empty code, which falls back to an empty list of
    // markets.
    const markets = params.page(pairsByCoin()[chosen.code] ?? []).rows.map((pair) => {
      const { code, symbol, market, price, percent_change } = pairFigures(pair, context)
      return { code, symbol, market, price, changerate: percent_change, platform: pair.exchange.code, platform_name: pair.exchange.nameZh }
    })
    return { ...chosen, markets }
  },
  news_tag: (params, context) => {
    // Without a key both fields are null rather than empty lists.
    if (!params.has('tagidorcode')) return { list: null, tags: null }
    const { tags, items } = tagged(params.text('tagidorcode'), context)
    return { tags, list: olderPage(items, params, context) }
  },
  notice: (params, context) => {
    const item = findNews(params.count('newsid'), context.now)
    if (!item) throw new Refusal(404, '公告不存在')
    return { newsTitle: item.title, newsUrl: `${context.origin}/news-site/notice/${item.id}`, newsContent: articleMarkup(item, '', context.origin) }
  },
}
