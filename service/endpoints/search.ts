/*
 * Searches coins, exchanges, wallets, news and glossary terms for a word, and lists the most
 * popular exchanges. Matching is done by holds on the lists at the context's time; totals are
 * counted before a page is cut, and only that page is turned into rows. News and terms pass
 * through marked, which highlights the word. Coin and exchange rows also look up the reader's
 * session to tell whether the reader follows them. Empty lists leave the searches as null.
 */
import { escape, escapeRegExp, sortBy } from 'es-toolkit'
import { findSession } from '../accounts'
import { coinLogo, exchangeLogo, Whole, withToken } from '../endpoint'
import { circulationOf } from '../market/coin-facts'
import { quotesAt } from '../market/coin-quotes'
import { labelsOf, riskOf } from '../market/exchange-facts'
import { exchangesAt } from '../market/exchange-quotes'
import { exchanges } from '../market/exchanges'
import { EXCHANGE_NOTICE, FLASH, newsBefore } from '../market/news'
import { terms } from '../market/terms'
import { wallets } from '../market/wallets'
import { followedExchanges, watchListOf } from '../watch-lists'
import { newsRow } from './news'
import type { Context, Endpoints } from '../endpoint'
import type { Quote } from '../market/coin-quotes'
import type { ExchangeQuote } from '../market/exchange-quotes'
import type { NewsItem } from '../market/news'
import type { Wallet } from '../market/wallets'

/** How many of a channel's newest items are searched. */
const DEPTH = 300

/**
 * A plain substring test that ignores case; one matching text is enough.
 */
const holds = (word: string, ...texts: string[]) => texts.some(text => text.toLowerCase().includes(word.toLowerCase()))

/**
 * The capturing group makes split keep the matches, which then stand at the odd places: 'Bitcoin'
 * with the word 'bit' gives '', 'Bit', 'coin'. Escaping must come after the split, or a word like
 * 'amp' would match inside an entity. The word itself is escaped for the pattern so that '(' or
 * '.' is taken literally.
 */
const marked = (text: string, word: string) => text.split(new RegExp(`(${escapeRegExp(word)})`, 'i'))
  .map((part, at) => at % 2 ? `<span class="keyword">${escape(part)}</span>` : escape(part)).join('')

const orNull = <Row>(rows: Row[]) => rows.length ? rows : null

function coinRow(quote: Quote, context: Context) {
  // `status` is a boolean only when there is an account; otherwise it carries the empty result of
  // findSession.
  const account = findSession(context.token)
  return {
    coincode: quote.code, symbol: quote.symbol, coinname: quote.name, native_name: quote.nameZh, coinlogo: coinLogo(context, quote.logo),
    price: quote.price, volume: quote.volume, market_value: quote.value, change_percent: quote.change,
    circulatingsupply: quote.supply, circulationrate: circulationOf(quote),
    status: account && watchListOf(account).groups.some(({ entries }) => entries.includes(quote.code)),
  }
}

function exchangeRow(exchange: ExchangeQuote, context: Context) {
  const account = findSession(context.token)
  // Exchanges whose seed is divisible by 11 show no country. The empty `area` then also makes
  // `arealogo` empty, so no picture is asked for.
  const area = exchange.seed % 11 ? exchange.country : ''
  return {
    platform: exchange.code, platform_name: exchange.name, platform_name_zh: exchange.nameZh, platform_logo: exchangeLogo(context, exchange.logo),
    tarvolin: exchange.grade, hotindex: exchange.popularity, assets: exchange.assets, pairs: exchange.pairCount,
    labels_id: labelsOf(exchange).join(','), area, arealogo: area && `${context.origin}/static/avatar/${area}.svg`, risk_level: riskOf(exchange),
    status: account && followedExchanges(account).has(exchange.code),
  }
}

const walletRow = (wallet: Wallet, context: Context) => ({
  wallet_id: wallet.id, wallet_name: wallet.name, native_name: wallet.nameZh, wallet_logo: exchangeLogo(context, wallet.logo),
  is_decentration: wallet.keyStorage, types: wallet.platforms.join(','), keystorage: wallet.keyStorage, oservice: orNull(wallet.services), score: wallet.score,
})

/** A notice bears the logo of its exchange. */
function sender({ author }: NewsItem, context: Context) {
  // Notices are signed with the Chinese name, or with the plain name where there is none, so the
  // comparison uses the same fallback.
  const exchange = exchanges().find(({ name, nameZh }) => author === (nameZh || name))
  // Without a matching exchange this is falsy, and spreading it into a row adds no fields.
  return exchange && { coverurl: exchangeLogo(context, exchange.logo) }
}

/**
 * The word is sought after the newest items are fetched, so a total can never exceed DEPTH, and
 * older matches are not found.
 */
const newsWith = (word: string, channel: number, { now }: Context) =>
  newsBefore(channel, now, DEPTH).filter(({ title, content }) => holds(word, title, content))

/**
 * The order of the spreads matters: the marked texts replace those from newsRow, and the sender's
 * logo replaces any cover set before it.
 */
const foundRow = (item: NewsItem, word: string, context: Context) => ({
  ...newsRow(item, context), title: marked(item.title, word), summary: marked(item.content, word), author: item.author, ...sender(item, context),
})

export const search: Endpoints = {
  searchPage: (params, context) => {
    // The token comes with the parameters here. Only coin and exchange rows need the reader;
    // wallet rows carry no follow status and use the plain context.
    const reader = withToken(params, context)
    const word = params.required('code')
    const coins = quotesAt(context.now).filter(({ symbol, name, nameZh, code }) => holds(word, symbol, name, nameZh, code))
    const houses = exchangesAt(context.now).filter(({ name, nameZh }) => holds(word, name, nameZh))
    const purses = wallets().filter(({ name, nameZh }) => holds(word, name, nameZh))
    // The three lists share one page size but have separate page parameters, so the client can
    // turn one without moving the others.
    return new Whole({
      coin_totalsize: coins.length, exchange_totalsize: houses.length, wallet_totalsize: purses.length,
      coinlist: orNull(params.page(coins, 'pagesize').rows.map(quote => coinRow(quote, reader))),
      exchangelist: orNull(params.page(houses, 'pagesize', 'exchange_page').rows.map(exchange => exchangeRow(exchange, reader))),
      walletlist: orNull(params.page(purses, 'pagesize', 'wallet_page').rows.map(wallet => walletRow(wallet, context))),
    })
  },
  zvkMediaSearch: (params, context) => {
    const word = params.required('filter')
    const channel = params.choice('channelid', [1, 23])
    // Channel 1 of this request stands for the exchange notices, which have their own number
    // inside the service; 23 is used as it is.
    const items = newsWith(word, channel === 1 ? EXCHANGE_NOTICE : channel, context)
    return { total_count: items.length, list: orNull(params.page(items).rows.map(item => foundRow(item, word, context))) }
  },
  searchexplainList: (params, context) => {
    const word = params.required('q')
    const { rows, pages } = params.page(newsWith(word, params.choice('channelid', [FLASH]), context))
    return { total_pages: pages, list: orNull(rows.map(item => foundRow(item, word, context))) }
  },
  zvkWikiSearch: (params) => {
    const word = params.required('filter')
    // `name` must repeat the filter, as the word is the only choice offered.
    params.choice('name', [word])
    const found = terms.filter(({ name, text }) => holds(word, name, text))
    // A comma follows each tag, the last included: tags a and b become 'a,b,'.
    const list = params.page(found).rows.map(({ id, name, text, tags }) => ({
      id, unonname: name, description: marked(text, word), tagsname: tags.map(tag => `${tag},`).join(''),
    }))
    return { total_count: found.length, list: orNull(list) }
  },
  // sortBy sorts upwards, so the negated popularity puts the most popular first. Ten are sent
  // unless `per_page` says otherwise.
  hotExchange: (params, context) =>
    sortBy(exchangesAt(context.now), [({ popularity }) => -popularity]).slice(0, params.count('per_page', 10)).map(exchange => ({
      platform: exchange.code, platform_name: exchange.nameZh || exchange.name, logo: exchangeLogo(context, exchange.logo),
      volume: exchange.volume, changerate: Math.round(100 * exchange.change), risk_level: riskOf(exchange),
    })),
}
