/*
 * Answers three DeFi table requests: mining projects, lending platforms and asset-backed coins.
 * Handlers look up quotes or projects for the moment in the context and map them to plain rows.
 * Mining details with no market figure behind them, such as links and audits, are drawn from the
 * coin's seed, so they hang on the coin and not on the request. The mining list is filtered and
 * paged, while the lending list is sorted by locked value.
 */
import { uniqBy } from 'es-toolkit'
import { valueAt } from '../market/coin-past'
import { defiProjects, findDefiProject, lenders, lentAt, lockedAt } from '../market/defi'
import { newsBefore } from '../market/news'
import { between, chance, pick } from '../market/noise'
import { change } from '../market/prices'
import { contractAddress } from '../market/profiles'
import { holdersAt } from '../market/projects'
import { anchor, DAY, HOUR } from '../market/time'
import { askedQuote, named } from '../rows'
import { projectLogo } from './defi'
import type { Context, Endpoints } from '../endpoint'
import type { Quote } from '../market/coin-quotes'
import type { DefiProject } from '../market/defi'

const TUTORIALS = 61
const ownButtons = ['ethereum', 'eos', 'tron']
const otherNets = ['tron', 'eos', 'binance-coin', 'iost', 'tron', 'near']
const auditors = ['链盾安全', 'Northgate Audit', '明镜实验室']

function miningRow(quote: Quote, place: number, context: Context) {
  const { code, seed, symbol, price, value } = quote
  // Each draw has its own number above 700; 703, 708 and 710 belong to the direct pick and between
  // calls below. A new field needs an unused number, or its outcome would be tied to another
  // field's.
  const has = (what: number, share: number) => chance(seed, 700 + what) < share
  // The place wraps around the six nets: place 7 gives index 1, 'eos'. As 'tron' is listed twice,
  // it takes two of every six places.
  const token_platform = (findDefiProject(code, 0) ? 'ethereum' : otherNets[place % otherNets.length]) ?? ''
  const host = `${symbol.toLowerCase()}.example.com`
  // A starttime lies between 400 days before the anchor and 72 hours after it, or is 0 if the draw
  // withholds it.
  return {
    ...named(quote, context), token_platform, price, maketcap: value,
    newsid: has(0, 0.4) ? newsBefore(TUTORIALS, anchor - place * 4 * DAY, 1)[0]?.id : undefined,
    linkurl: has(1, 0.4) ? `https://docs.${host}/mining` : '',
    siteurl: has(2, 0.93) ? [`${pick(['https://', 'https://', 'http://'], seed, 703)}${host}`, ...has(4, 0.2) ? [`https://farm.${host}/pools`] : []] : null,
    caddress: token_platform === 'eos' ? `${symbol.toLowerCase()}token` : has(5, 0.9) ? contractAddress(quote, 0) : '',
    not_public: has(6, 0.2),
    audit: has(7, 0.5) ? auditors.slice(0, pick([1, 2, 3], seed, 708)).map((org, at) => ({ org, link: `https://audit.example.org/${at}/${code}` })) : null,
    starttime: has(9, 0.85) ? anchor + HOUR * Math.round(between(-400 * 24, 72, seed, 710)) : 0,
  }
}

function lenderRow(lender: DefiProject, context: Context) {
  const volume = lockedAt(lender, context.now)
  const [changerate, changerate3day, changerate7day] = [1, 3, 7].map(days => change(lockedAt(lender, context.now - days * DAY), volume))
  return {
    platform: lender.code, platform_name: lender.name, logo: projectLogo(lender, context),
    loan: lentAt(lender, context.now), volume, changerate, changerate3day, changerate7day,
  }
}

const anchored = [
  ['wrapped-bitcoin', 'WBTC DAO', 1], ['dai', 'MakerDAO', 2], ['paxg', 'Paxos', 1], ['huobi-usd', 'Stable Universal', 2],
] as const

export const defiLists: Endpoints = {
  defiMiningList: (params, context) => {
    const platform = params.choice('platform', ['', 'ethereum', 'eos', 'tron', 'others'])
    // Duplicates go before places are dealt, and the platform filter runs after. A project
    // therefore keeps its net and its news item whichever platform is chosen.
    const rows = uniqBy(defiProjects().filter(({ isExchange }) => !isExchange), ({ code }) => code)
      .map(({ code }, place) => miningRow(askedQuote(code, context), place, context))
      .filter(({ token_platform }) => !platform || platform === (ownButtons.includes(token_platform) ? token_platform : 'others'))
    return { list: params.page(rows).rows }
  },
  defiWorthList: (params, context) => {
    params.choice('type', [0])
    // the real list, too, holds a project that lends nothing
    const stray = findDefiProject('uniswap')
    // Sorting happens on the new array from map, so the list that lenders() returns keeps its
    // order.
    return [...lenders(), ...stray ? [stray] : []].map(lender => lenderRow(lender, context)).sort((one, other) => other.volume - one.volume)
  },
  defiAnchoredAssetsList: (_, context) => anchored.map(([code, owner, type]) => {
    const quote = askedQuote(code, context)
    return {
      ...named(quote, context), owner, type, marketcap: quote.value, changerate: change(valueAt(quote, context.now - DAY), quote.value),
      totalsupply: quote.supply, holders: holdersAt(quote, context.now).addresses,
    }
  }),
}
