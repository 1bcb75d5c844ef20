import { countBy, sortBy } from 'es-toolkit'
import { accountOf } from '../accounts'
import { beside, exchangeLogo } from '../endpoint'
import { graded, labelsOf, rankOf, riskOf } from '../market/exchange-facts'
import { exchangesAt } from '../market/exchange-quotes'
import { between } from '../market/noise'
import { followedExchanges } from '../watch-lists'
import type { Context, Endpoints, ParamsOf } from '../endpoint'
import type { ExchangeQuote } from '../market/exchange-quotes'

const orders = {
  tarvolin: 'grade', volume: 'volume', change: 'change', assets: 'assets', pairs: 'pairCount', hot: 'popularity',
} as const
const STANDINGS = ['sound', 'risky', 'stopped', 'unranked']

const quotesOf = (codes: string[], { now }: Context) => codes.flatMap(code => exchangesAt(now).filter(exchange => exchange.code === code))
const named = ({ name, nameZh, logo }: ExchangeQuote, context: Context) => ({ name: nameZh || name, logo: exchangeLogo(context, logo) })
const areaOf = (country: string) => graded().findIndex(exchange => exchange.country === country) + 1

/** The week ends with yesterday's turnover and today's. */
function weekOf({ volume, change, seed }: ExchangeQuote) {
  const earlier = [0, 1, 2, 3, 4].map(day => (volume || 1e5) * between(0.7, 1.3, seed, 80 + day))
  return [...earlier, volume / (1 + change / 100), volume].map(Math.round).join()
}

const figures = (exchange: ExchangeQuote, context: Context) => ({
  ...named(exchange, context), change_volumn: exchange.change, assets_usd: exchange.assets, pairnum: exchange.pairCount,
  kline_data: weekOf(exchange), tarvolin: exchange.grade, hotindex: exchange.popularity, risk_level: riskOf(exchange), tradeurl: '',
})

function listed(params: ParamsOf<'exchangeCountryList'>, context: Context) {
  const withSmall = params.choice('isinnovation', [0, 1])
  return quotesOf(graded().map(({ code }) => code), context).filter(({ grade }) => withSmall || grade >= 3)
}

/** Whatever the order, those in trouble come last. */
function ranking(params: ParamsOf<'exchangeList'>, context: Context, order: keyof typeof orders) {
  const type = params.choice('type', ['all', 'spot', 'futures', 'fiat', 'otc'])
  const found = listed(params, context)
    .filter(exchange => type === 'all' || labelsOf(exchange).includes(type))
    .filter(({ country }) => !params.has('area') || areaOf(country) === params.count('area'))
  const { rows, pages } = params.page(sortBy(found, [({ standing }) => STANDINGS.indexOf(standing), exchange => -exchange[orders[order]]]), 'pagesize')
  return beside(rows.map(exchange => ({ ...figures(exchange, context), id: exchange.code, volumn: exchange.volume, rank: rankOf(exchange) })), { maxpage: pages })
}

const followed = (params: ParamsOf<'userExchange'>, context: Context) =>
  params.page(quotesOf([...followedExchanges(accountOf(params.text('token')))], context), 'pagesize').rows

export const exchangeLists: Endpoints = {
  exchangeList_v2: (params, context) => ranking(params, context, params.choice('sort_type', ['tarvolin', 'volume', 'change', 'assets', 'pairs', 'hot'])),
  exchangeList: (params, context) => ranking(params, context, 'tarvolin'),
  exchangeCountryList: (params, context) => Object.entries(countBy(listed(params, context), ({ country }) => country))
    .filter(([name]) => name).map(([name, count]) => ({ id: String(areaOf(name)), name, count })).sort((one, other) => other.count - one.count),
  history_exchange: (params, context) => quotesOf(params.required('pairs').split('#'), context).map((exchange) => {
    const { name, logo } = named(exchange, context)
    return { platform: exchange.code, platform_name: name, logo, volume: exchange.volume, risk_level: riskOf(exchange) }
  }),
  user_exchangeList_v2: (params, context) =>
    followed(params, context).map(exchange => ({ ...figures(exchange, context), code: exchange.code, volume: exchange.volume })),
  userExchange: (params, context) => followed(params, context).map(exchange => ({
    ...named(exchange, context), code: exchange.code, vol: exchange.volume, tradepair_count: exchange.pairCount,
    country_name: exchange.country, tags: labelsOf(exchange).map(code => ({ code })), star: Math.round(exchange.grade) / 2,
  })),
}
