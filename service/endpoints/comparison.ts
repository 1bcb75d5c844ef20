/*
 * Sets several coins side by side, as single figures or as series over time. For coinCompare each
 * coin passes through standing, moves, holding and project, whose fields are merged into one
 * object. The two series calls fix their days or moments first and then walk them for each coin,
 * so that points of different coins fall on the same times. Answers keep the order in which the
 * codes were asked.
 */
import { range, sumBy, uniq } from 'es-toolkit'
import { profileOf } from '../coin-profile'
import { coinLogo } from '../endpoint'
import { circulationOf, hasHolders, mostSupply, spotPairsOf } from '../market/coin-facts'
import { quoteAt, quotesAt } from '../market/coin-quotes'
import { conceptsAt } from '../market/concept-quotes'
import { change, firstPrice, neat, percent, priceAt, volumeAt } from '../market/prices'
import { crowdSale, holdersAt } from '../market/projects'
import { recordsOf } from '../market/records'
import { dateText, DAY, HOUR } from '../market/time'
import { Refusal } from '../params'
import { askedQuote } from '../rows'
import { spreadAt } from './holders'
import type { CompareIndicators } from '../../app/core/api/comparison'
import type { Context, Endpoints } from '../endpoint'
import type { Quote } from '../market/coin-quotes'

/**
 * Codes come separated by commas, and each goes through askedQuote on its own; a code given twice
 * yields two entries.
 */
const askedQuotes = (codes: string, context: Context) => codes.split(',').map(code => askedQuote(code, context))

/**
 * Without a crowd sale the crowd price is 0 and the return is measured from the coin's first
 * price, so ico_investment has a value either way.
 */
function standing(quote: Quote, now: number): CompareIndicators {
  const { high, low } = recordsOf(quote, now)
  const sale = crowdSale(quote)
  const first = priceAt(quote, quote.since)
  return {
    plate: conceptsAt(now).filter(({ codes }) => codes.has(quote.code)).map(({ id, name }) => ({ concert_id: id, concert_name: name })),
    marketcap: quote.value, marketcap_rate: percent(quote.value / sumBy(quotesAt(now), ({ value }) => value)),
    issue_price: firstPrice(first, quote.seed), crowd_price: sale ? firstPrice(sale.price, quote.seed) : 0, ico_investment: sale?.gain ?? change(first, quote.price), highest: high, minimum: low,
    max_supply: mostSupply(quote), current_supply: quote.totalSupply, circulation: quote.supply, supply_rate: circulationOf(quote),
    exchange_platnum: uniq(spotPairsOf(quote).map(pair => pair.exchange)).length,
  }
}

/**
 * A span reaching back before the coin's start gives 0 here, so the field is present even for a
 * young coin. The amplitude is a plain fraction: a high of 110 over a low of 100 gives about 0.1.
 */
function moves(quote: Quote, now: number): CompareIndicators {
  const since = (time: number) => time < quote.since ? 0 : change(priceAt(quote, time), quote.price)
  const over = (days: number) => since(now - days * DAY)
  return {
    amplitude_day: quote.high / quote.low - 1, volume_day: neat(quote.volume / quote.price), turnover_day: quote.volume,
    up_day: quote.change, change_week: over(7), change_month: over(30), change_threemonth: over(90), change_year: over(365),
    change_thisyear: since(Date.UTC(new Date(now * 1000).getUTCFullYear()) / 1000),
  }
}

function holding(quote: Quote, now: number): CompareIndicators {
  // Coins without holder figures return the zero alone; the four shares are then missing from the
  // merged object, not zero.
  if (!hasHolders(quote)) return { holders: 0 }
  const spread = spreadAt(quote, now)
  return { holders: spread.addrcount, holders_10: spread.top10rate, holders_20: spread.top20rate, holders_50: spread.top50rate, holders_100: spread.top100rate }
}

/** What the coin's record tells, under other names. */
function project(quote: Quote, context: Context): CompareIndicators {
  // Fields the profile lacks stay undefined. The halving reward falls back to 0 first, because
  // Number of undefined would be NaN.
  const told = profileOf(quote, context)
  return {
    scene: told.scenetag?.join('、'), online_date: dateText(quote.since), issue_method: told.issuemode, publicchain: told.publicchain,
    coinallot: told.coinallot?.map(({ name, value }) => ({ name: name ?? '', value })),
    genesis_block: told.firstblocktime, mining_status: told.miningstate, block_award: told.blockreward, block_speed: told.blockspleed,
    yearcoin: told.yearcoinnum, yearinflation: told.yearinflation, excitation_mechanism: told.prooftype, core_algorithm: told.algorithm,
    half_time: told.halvetime, having_reward: Number(told.halvereward ?? 0),
  }
}

/** Some hundred moments of a span, on whole hours or whole days. */
function momentsOf(from: number, to: number): number[] {
  // Written as a negation so that NaN is refused too: each comparison with NaN is false, and from
  // > to would let it through.
  if (!(from <= to)) throw new Refusal(400, '参数错误：时间范围')
  // Spans under 20 days go by the hour, at most 480 moments. Longer ones go by whole days, with
  // the step growing every 500 days: 1200 days give a step of 3 days and about 400 moments.
  const step = to - from < 20 * DAY ? HOUR : DAY * Math.ceil((to - from) / (500 * DAY))
  // Starting on a multiple of the step makes overlapping spans with the same step share their
  // moments. The end itself is left out.
  return range(Math.ceil(from / step) * step, to, step)
}

/** The midnight in Beijing of a day that is written 20240131. */
const dayOf = (text: string) => Date.parse(text.replace(/^(\d{4})(\d\d)(\d\d)$/, '$1-$2-$3T00:00+08:00')) / 1000

export const comparison: Endpoints = {
  // An unknown code disappears here: flatMap drops the empty array, and the remaining coins are
  // still listed.
  compareCoins: (params, context) => ({
    coinlist: params.required('coincode').split(',').flatMap(code => quoteAt(code, context.now) ?? []).map(quote => ({
      coincode: quote.code, coinsymbol: quote.symbol, nativename: quote.nameZh, logo: coinLogo(context, quote.logo), price: quote.price, changerate: quote.change,
    })),
  }),

  coinCompare: (params, context) => askedQuotes(params.required('codes'), context).map(quote =>
    ({ ...standing(quote, context.now), ...moves(quote, context.now), ...holding(quote, context.now), ...project(quote, context) })),

  compareTrends: (params, context) => {
    params.choice('type', ['d'])
    // The bounds arrive in milliseconds, while the market counts in seconds. Cutting the end at
    // the present keeps future points out, and a begin later than now is refused in momentsOf.
    const times = momentsOf(params.count('begin') / 1000, Math.min(params.count('end') / 1000, context.now))
    const bitcoin = askedQuote('bitcoin', context)
    // One point holds the time in milliseconds, the price, the price in bitcoin, the market value
    // and the volume. The value uses today's supply for past times as well. The default parameter
    // computes the price once for its four uses.
    const rowOf = (quote: Quote, time: number, price = priceAt(quote, time)) =>
      JSON.stringify([time * 1000, price, neat(price / priceAt(bitcoin, time)), Math.round(price * quote.supply), volumeAt(quote, time, price)])
    // The points are joined by commas without outer brackets, so the value is text like [..],[..].
    // Coins younger than the span simply start later.
    return {
      charts: askedQuotes(params.required('code'), context).map(quote =>
        ({ value: times.filter(time => time >= quote.since).map(time => rowOf(quote, time)).join() })),
    }
  },

  compareHolders: (params, context) => {
    const [from, to] = [dayOf(params.required('begintime')), dayOf(params.required('endtime'))]
    // A date that cannot be read becomes NaN in dayOf and is refused here, like a reversed range.
    if (!(from <= to)) throw new Refusal(400, '参数错误：时间范围')
    // The added second brings in the last day, since range leaves out its end: 20240131 to
    // 20240202 gives three days. Days to come and days before the coin's start are skipped.
    const listOf = (quote: Quote) => range(from, Math.min(to, context.now) + 1, DAY).filter(day => day >= quote.since)
      .map(day => ({ updatedate: Number(dateText(day).replaceAll('-', '')), addrcount: holdersAt(quote, day).addresses }))
    // A null list marks a coin without holder figures, as distinct from an empty list for days
    // before its start.
    return { holders: askedQuotes(params.required('codes'), context).map(quote => ({ holdcoin: { list: hasHolders(quote) ? listOf(quote) : null } })) }
  },
}
