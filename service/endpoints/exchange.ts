import { meanBy, range, uniq } from 'es-toolkit'
import { findSession } from '../accounts'
import { exchangeLogo, withToken } from '../endpoint'
import { profileOf } from '../exchange-profile'
import { countedPairsAt, discloses, fundsAt, isDex, labelsOf, rankOf, reserveOf, riskOf } from '../market/exchange-facts'
import { exchanges } from '../market/exchanges'
import { between, chance } from '../market/noise'
import { askedExchange } from '../rows'
import { followedExchanges } from '../watch-lists'
import { tokenContracts } from './exchange-offers'
import type { Context, Endpoints } from '../endpoint'
import type { Exchange } from '../market/exchanges'

function following({ code, weight, seed }: Exchange, { token }: Context) {
  const account = findSession(token)
  const is_focus = account !== undefined && followedExchanges(account).has(code)
  return { is_focus, focusnum: Math.floor(weight ** 1.5 * between(40, 90, seed, 130)) + Number(is_focus) }
}

function standingOf(house: Exchange) {
  const { standing, seed } = house
  const complaintsnum = standing === 'risky' ? Math.round(between(12, 240, seed, 131)) : 0
  const isIdle = standing === 'unranked' && chance(seed, 132) < 0.6
  return {
    rank: rankOf(house), tarvolin: house.grade, hotindex: house.popularity, risk_level: riskOf(house),
    status: standing === 'stopped' ? -2 : isIdle ? -1 : 0, complaintsshow: complaintsnum > 0, complaintsnum,
  }
}

const scoreOf = ({ grade, seed }: Exchange, axis: number) => Math.min(100, Math.round(grade * 9 + between(-12, 14, seed, 140 + axis)))

const announcements = ({ name }: Exchange) => [
  `${name}将于本周四凌晨进行系统升级，期间暂停充值与提现，交易不受影响。`,
  `近期有人冒充${name}客服索要验证码，请通过官方渠道核实身份。`,
]

export const exchange: Endpoints = {
  'exchangeInfo': (params, context) => {
    const house = askedExchange(params.required('code'), context)
    const labels = labelsOf(house)
    return {
      platform: house.code, platform_name: house.name, platform_native_name: house.nameZh, logo: exchangeLogo(context, house.logo),
      ...profileOf(house, context), ...standingOf(house), ...following(house, withToken(params, context)), dexstate: isDex(house),
      volume_day_usd: house.volume, exchange_changerate: house.change, assets: house.assets, riskreserve: reserveOf(house),
      codenum: uniq(countedPairsAt(house).map(pair => pair.coin)).length, pairnum: house.pairCount,
      contracts: tokenContracts(house, context),
      labels_id: labels.join(), supportfutures: labels.includes('futures'), supportoptions: labels.includes('option'),
      supportetf: fundsAt(house).length > 0, show_asset: discloses(house), assetshow: isDex(house),
    }
  },
  'exchangegrade': (params, context) => {
    const house = askedExchange(params.required('platform'), context)
    if (house.standing === 'stopped') return { rating: '', rating_score: [] }
    return {
      rating: house.standing === 'unranked' ? '0' : String(house.grade),
      rating_score: range(6).map(axis => ({ rating_score: scoreOf(house, axis), avg_score: Math.round(meanBy(exchanges(), one => scoreOf(one, axis))) })),
    }
  },
  'coinAnnounce/exchange/*': (_params, context) => {
    const house = askedExchange(context.tail, context)
    if (house.code !== 'okex' && (house.weight > 20 || chance(house.seed, 133) > 0.15)) return null
    return announcements(house).map((content, place) => ({ content, link: place ? '' : `${context.origin}/news-site/notices/${house.code}/1` }))
  },
}
