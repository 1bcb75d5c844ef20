/*
 * Builds the full description of one coin, its sale and its changes over set spans. For coinInfo
 * the asked quote and one moment go through prices, trading and standing, whose fields are spread
 * with the profile into a single flat object. Field names must therefore stay distinct between the
 * builders, since a later spread overwrites an earlier one.
 */
import { sumBy, uniq } from 'es-toolkit'
import { profileOf } from '../coin-profile'
import { coinLogo } from '../endpoint'
import { contractsOf, hasFunds, hasHolders, hasOptions, hasVotes, isActive, likenessToBitcoin, mostSupply, spotPairsOf } from '../market/coin-facts'
import { quotesAt } from '../market/coin-quotes'
import { conceptsAt } from '../market/concept-quotes'
import { yuanPerDollar } from '../market/currencies'
import { change, neat, percent, priceAt, volumeOver } from '../market/prices'
import { crowdSale, holdersAt } from '../market/projects'
import { recordsOf } from '../market/records'
import { DAY } from '../market/time'
import { askedQuote } from '../rows'
import type { Endpoints } from '../endpoint'
import type { Quote } from '../market/coin-quotes'

/**
 * Mixes two currencies: high and low of the day are multiplied into yuan, while price, the records
 * and the sale price are left as they come. A status of 0 says that there was a sale, 1 that there
 * was none.
 */
function prices(quote: Quote, now: number) {
  const records = recordsOf(quote, now)
  // Before the coin's start the opening price is 0, and the test of first below then yields 0
  // instead of a change measured from zero.
  const first = now < quote.since ? 0 : priceAt(quote, quote.since)
  const sale = crowdSale(quote)
  return {
    price: quote.price, change: neat(quote.price - priceAt(quote, now - DAY)), change_percent: quote.change,
    high: quote.high * yuanPerDollar, low: quote.low * yuanPerDollar,
    his_highest_usd: records.high, his_lowest_usd: records.low, his_highprice_time: records.highTime, his_lowprice_time: records.lowTime,
    openprice: first, openprice_percent: first && change(first, quote.price),
    icoprice_usd: sale?.price ?? 0, icoprice_status: sale ? 0 : 1, change_percent_ico: sale?.gain ?? 0, updatetime: now,
  }
}

/**
 * The ratio sets the present volume against the mean day of the week: 30 now and 140 over seven
 * days give 7 × 30 / 140 = 1.5. Exchanges are counted once however many pairs they list, so
 * ticker_num may be larger than exchange_listcount.
 */
const trading = (quote: Quote, now: number) => ({
  marketcap: quote.value * yuanPerDollar, marketcap_total_usd: Math.round(quote.price * quote.totalSupply),
  marketcappercent: percent(quote.value / sumBy(quotesAt(now), ({ value }) => value)),
  vol: quote.volume * yuanPerDollar, amount_day: neat(quote.volume / quote.price), turn_over: quote.turnover,
  ratio: Number((7 * quote.volume / volumeOver(quote, now, 7)).toFixed(2)), btccorrelation: likenessToBitcoin(quote, now),
  ticker_num: spotPairsOf(quote).length, exchange_listcount: uniq(spotPairsOf(quote).map(pair => pair.exchange)).length,
  supportfutures: contractsOf(quote).length > 0, supportoptions: hasOptions(quote), supportetf: hasFunds(quote),
})

/**
 * A mostSupply of -1 means that there is no limit, and it is passed on as maxsupply along with the
 * flag. The holders stay 0 for coins without holder figures.
 */
const standing = (quote: Quote, now: number) => ({
  cointype: quote.isToken ? 1 : 0, isrank: quote.standing === 'ranked', rank: quote.rank, isactive: isActive(quote), ishighrisk: quote.standing === 'unrecorded',
  supply: quote.supply, totalSupply: quote.totalSupply, maxsupply: mostSupply(quote), is_infinity_supply: mostSupply(quote) === -1,
  holders: hasHolders(quote) ? holdersAt(quote, now).addresses : 0, haslongshort: hasVotes(quote),
  plate: conceptsAt(now).filter(({ codes }) => codes.has(quote.code)).map(({ id, name, change }) => ({ concert_id: id, concert_name: name, concert_change: change })),
})

export const coin: Endpoints = {
  coinInfo: (params, context) => {
    const { now } = context
    const quote = askedQuote(params.required('code'), context)
    return {
      code: quote.code, symbol: quote.symbol, name: quote.name, name_zh: quote.nameZh, logo: coinLogo(context, quote.logo),
      ...prices(quote, now), ...trading(quote, now), ...standing(quote, now), ...profileOf(quote, context),
    }
  },
  // Without a sale the answer is an explicit null, not undefined.
  coinIco: (params, context) => crowdSale(askedQuote(params.required('code'), context)) ?? null,
  timeRangeChang: (params, context) => {
    const quote = askedQuote(params.required('code'), context)
    // A moment before the coin existed gives undefined, which JSON leaves out. A coin 40 days old
    // thus has a week and a month but no change_threemonth.
    const since = (time: number) => time < quote.since ? undefined : change(priceAt(quote, time), quote.price)
    const over = (days: number) => since(context.now - days * DAY)
    // The year starts at January 1, 0:00 UTC, turned from milliseconds into seconds. Without a
    // sale, change_ico is measured from the coin's first price.
    return {
      change_day: quote.change, change_week: over(7), change_month: over(30), change_threemonth: over(90), change_sixmonth: over(180), change_year: over(365),
      change_thisyear: since(Date.UTC(new Date(context.now * 1000).getUTCFullYear()) / 1000), change_ico: crowdSale(quote)?.gain ?? since(quote.since),
    }
  },
}
