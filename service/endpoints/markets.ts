/*
 * Answers the requests for the places where a coin trades: spot pairs and contracts, options, and
 * funds. Each handler resolves the code through askedQuote, sorts the complete list with the
 * largest first, cuts one page from it and only then builds rows. Shares and totals therefore
 * refer to the complete list, not to the page. Row builders draw their steady variation from a
 * seed, and the current time comes from the context, so all figures in one answer belong to the
 * same moment.
 */
import { sumBy, uniq } from 'es-toolkit'
import { exchangeLogo, withToken } from '../endpoint'
import { contractsOf, hasFunds, hasOptions, spotPairsOf } from '../market/coin-facts'
import { between, chance, seedOf } from '../market/noise'
import { optionsAt } from '../market/options'
import { lastInDollars } from '../market/orders'
import { amountAt, funds, pairVolumeAt, shareAt } from '../market/pairs'
import { neat, percent } from '../market/prices'
import { Refusal } from '../params'
import { askedQuote, pairFigures } from '../rows'
import { isFollowed } from '../watch-lists'
import type { CoinEtfRow, CoinPairRow } from '../../app/core/api/markets'
import type { Context, Endpoints } from '../endpoint'
import type { Exchange } from '../market/exchanges'
import type { Pair } from '../market/pairs'

/**
 * toSorted returns a new array, so the list that the caller passes in keeps its order.
 */
const busiestFirst = (pairs: Pair[], { now }: Context) => pairs.toSorted((one, other) => shareAt(other, now) - shareAt(one, now))
export const quoteOf = (pair: Pair) => pair.market.toLowerCase()

/** Seconds since a market was last heard of: most are fresh. */
export const ageOf = (seed: number) => Math.floor(600 * chance(seed, 1) ** 6) + 2

/**
 * The Chinese name wins, and an exchange whose nameZh is empty shows its plain name.
 */
const onExchange = (exchange: Exchange, context: Context) =>
  ({ platform: exchange.code, platform_name: exchange.nameZh || exchange.name, logo: exchangeLogo(context, exchange.logo) })

/**
 * The id is taken to begin with the exchange code and one separator, which symbol_pair cuts off.
 * Contract fields are spread last on purpose: they replace the type of 0 or 1 with -1, while
 * exclude still follows the grade.
 */
export function pairRow(pair: Pair, context: Context): CoinPairRow {
  const { exchange, coin, contract } = pair
  const { price, last, volume, amount, percent_change, show_kline } = pairFigures(pair, context)
  // Whole minutes, rounded down: an age of 320 seconds gives 5, and one under 60 gives 0, which is
  // shown as "just now".
  const minutes = Math.floor(ageOf(seedOf(pair.id)) / 60)
  const isMined = exchange.grade < 2.8
  return {
    tickerid: pair.id, coin_code: coin.code, exchange_code: exchange.code, name: exchange.name, name_zh: exchange.nameZh,
    logo: exchangeLogo(context, exchange.logo), tarvolin: exchange.grade, showkline: show_kline,
    pair1: [coin.symbol, contract].filter(Boolean).join('_'), pair2: pair.market, symbol_pair: pair.id.slice(exchange.code.length + 1),
    price_usd: price, price: last, vol: amount, volume, accounting: percent(shareAt(pair, context.now)),
    update_time: minutes ? `${minutes}分钟前` : '刚刚', is_focus: isFollowed(pair, context), type: Number(isMined), exclude: isMined,
    ...contract && { type: -1, changerate: percent_change, open_interest: Math.round(volume * between(0.3, 1.2, seedOf(pair.id), 2)) },
  }
}

/** Some coins have a market that pays for the first place. */
function promoted(pairs: Pair[], context: Context): CoinPairRow[] {
  // The fourth busiest pair is the candidate, so a coin with fewer than four gets no promoted row.
  // Bitcoin skips the draw; another coin gets one only when its draw is 0.2 or less.
  const pair = pairs[3]
  if (!pair || (pair.coin.code !== 'bitcoin' && chance(pair.coin.seed, 210) > 0.2)) return []
  return [{ ...pairRow(pair, context), url: pairFigures(pair, context).tradeurl, ads: [900 + pair.exchange.popularity] }]
}

/**
 * The values in data are told apart by position alone: time last heard of, grade, price, amount,
 * volume. Changing their order changes what a reader sees.
 */
function fundRow(pair: Pair, context: Context): CoinEtfRow {
  const { now } = context
  return {
    ...onExchange(pair.exchange, context), tickerid: pair.id, code: pair.coin.code, isfocus: isFollowed(pair, context),
    data: [now - ageOf(seedOf(pair.id)), pair.exchange.grade, lastInDollars(pair, now), neat(amountAt(pair, now)), pairVolumeAt(pair, now)],
  }
}

/**
 * allOpen must be the sum over all options of the coin, not over the page, or the ratios would
 * grow as pages get smaller.
 */
export const optionFigures = ({ ends, seed, volume, quantity, open }: ReturnType<typeof optionsAt>[number], allOpen: number, { now }: Context) => ({
  volume, turnover: quantity, open_interest: open, open_interest_ratio: percent(open / allOpen), exercisetime: ends, refreshtime: now - ageOf(seed),
})

/** Whose funds are asked for. */
export function codeInTail({ tail }: Context): string {
  // Exactly one segment may stand before "/page": "bitcoin/page" gives "bitcoin", while
  // "a/bitcoin/page" is refused.
  const code = /^([^/]+)\/page$/.exec(tail)?.[1]
  if (!code) throw new Refusal(400, '参数错误：code')
  return code
}

export const markets: Endpoints = {
  coinMarketList1: (params, context) => {
    const coin = askedQuote(params.required('code'), context)
    const isSpot = params.choice('tickertype', [0, 1]) === 0
    const all = busiestFirst(isSpot ? spotPairsOf(coin) : contractsOf(coin), context)
    // An empty quote lets every pair through. The comparison is in lower case on both sides, as
    // quoteOf lowers the market.
    const quote = params.text('pair2').toLowerCase()
    const { rows, pages } = params.page(all.filter(pair => !quote || quoteOf(pair) === quote), 'pagesize')
    const reader = withToken(params, context)
    return {
      markets: rows.map(pair => pairRow(pair, reader)), top_markets: isSpot && !quote ? promoted(all, reader) : [],
      pairs: uniq(all.map(quoteOf)), total_pages: pages,
    }
  },
  coinOptionsMarket: (params, context) => {
    const coin = askedQuote(params.required('code'), context)
    // A coin without options gives an empty list with its page count, not a refusal.
    const all = hasOptions(coin) ? optionsAt(coin, context.now).sort((one, other) => other.volume - one.volume) : []
    const allOpen = sumBy(all, ({ open }) => open)
    const { rows, pages } = params.page(all, 'pageSize')
    const list = rows.map(option => ({ ...onExchange(option.exchange, context), ...optionFigures(option, allOpen, context), title: option.title }))
    return { list, total_pages: pages }
  },
  'exchangeEtflist/4/coin/*': (params, context) => {
    const code = codeInTail(context)
    const all = hasFunds(askedQuote(code, context)) ? funds().filter(pair => pair.coin.code === code) : []
    const { rows, pages } = params.page(busiestFirst(all, context))
    return { list: rows.map(pair => fundRow(pair, context)), total_pages: pages }
  },
}
