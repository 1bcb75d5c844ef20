/*
 * Describes one DeFi project and its locked value over time. The code is looked up first, and an
 * unknown one ends the request with a 404. The descriptive half of the answer comes from a coin
 * profile or an exchange profile, depending on the project's kind, and the locked value, share of
 * chain and gas cost are then laid over it.
 */
import { profileOf as coinProfile } from '../coin-profile'
import { profileOf as exchangeProfile } from '../exchange-profile'
import { categories, chainLockedAt, findDefiProject, lockedAt } from '../market/defi'
import { gasAt } from '../market/ether'
import { chance } from '../market/noise'
import { percent } from '../market/prices'
import { Refusal } from '../params'
import { askedExchange, askedQuote } from '../rows'
import { defiDays, projectLogo } from './defi'
import type { ChainNumber } from '../../app/core/api/defi'
import type { LockupRecord } from '../../app/core/api/defi-project'
import type { Context, Endpoints } from '../endpoint'

/**
 * Indexed by the project's chain number, so the order must match the numbering 0 to 3.
 */
const mainNets = ['Ethereum', 'HECO', 'BSC', 'OEC']
/** The work of a plain transfer. */
const TRANSFER_GAS = 21_000

function askedProject(code: string, chain?: ChainNumber) {
  const project = findDefiProject(code, chain)
  if (!project) throw new Refusal(404, '项目不存在')
  return project
}

function ofCoin(code: string, context: Context): LockupRecord {
  const quote = askedQuote(code, context)
  const { coindesc, siteurl, facebook, twitter, weibo, telegramlink, redditlink, mediumlink } = coinProfile(quote, context)
  // The site field may hold several lines, of which the first is kept. About half of the coins
  // with a Telegram link get a second one on a new line, and a missing link stays missing.
  return {
    type: 2, desc: coindesc, siteurl: siteurl?.split('\n')[0], tokenname: quote.symbol, tokenrate: quote.change,
    facebook_url: facebook, twitter_url: twitter, weibo_url: weibo, redditlink, mediumlink,
    telegramlink: telegramlink && chance(quote.seed, 500) < 0.5 ? `${telegramlink}\n${telegramlink}-zh` : telegramlink,
  }
}

function ofExchange(code: string, context: Context): LockupRecord {
  const { desc, official_url } = exchangeProfile(askedExchange(code, context), context)
  return { type: 1, desc, siteurl: official_url, tokenname: '', tokenrate: 0, telegramlink: '' }
}

export const defiProject: Endpoints = {
  defiLockupinfo: (params, context) => {
    // The chain narrows the lookup only if the request names one; otherwise undefined leaves the
    // choice to findDefiProject.
    const project = askedProject(params.required('code'), params.has('defitype') ? params.choice('defitype', [0, 1, 2, 3] as const) : undefined)
    const { code, name, chain, category, isExchange } = project
    const { now } = context
    const [totalLockup, gas, logo] = [lockedAt(project, now), gasAt(now), projectLogo(project, context)]
    // The profile is spread first, so the keys below win over any it shares. For gasvalue, a gas
    // price of 50 gives 50 * 21,000 / 1e9 = 0.00105 ether, which is then multiplied by the ether
    // price.
    return {
      ...(isExchange ? ofExchange : ofCoin)(code, context),
      name, logo: isExchange ? '' : logo, logosmall: logo, platform: mainNets[chain], tag: { typeid: category, nativename: categories[category] },
      gas: { gas, gasvalue: gas * TRANSFER_GAS / 1e9 * askedQuote('ethereum', context).price },
      totalLockup, lockupRate: percent(totalLockup / chainLockedAt(chain, now)),
    }
  },
  defiLockuphis: (params, { now }) => {
    const project = askedProject(params.required('code'))
    return defiDays(params, now).map(tickerTime => ({ tickerTime, lockup: lockedAt(project, tickerTime) }))
  },
}
