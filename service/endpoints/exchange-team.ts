import { chance } from '../market/noise'
import { askedExchange } from '../rows'
import { investorRow, investors } from './coin-project'
import type { ExchangeMember } from '../../app/core/api/exchange-team'
import type { Context, Endpoints } from '../endpoint'
import type { Exchange } from '../market/exchanges'

const people = [
  ['Lin Yuan', '林远'], ['Mara Voss', ''], ['Zhou Qing', '周晴'], ['Tomas Reyl', ''], ['He Mu', '何牧'], ['Ines Calder', ''], ['Su Wan', '苏晚'], ['Oren Pike', ''],
] as const
const roles = [
  '创始人兼首席执行官，曾在证券交易所负责撮合系统十余年，主持过三代交易引擎的设计与上线。', '联合创始人，负责市场与品牌', '首席技术官',
  '首席安全官，负责钱包与风控体系', '首席运营官', '合规负责人', '', '研究院院长',
]

/** What some investors are called in Chinese. */
const nativeNames: Record<string, string> = { 'Northgate Capital': '北门资本', 'Lantern Labs': '灯塔实验室' }

/** Large exchanges tell of all, small ones of few or none; each begins with another. */
function toldOf<T>(all: readonly T[], { seed, weight }: Exchange, place: number): T[] {
  const first = seed % all.length
  const count = weight > 40 ? all.length : Math.floor(5 * chance(seed, place))
  return [...all.slice(first), ...all.slice(0, first)].slice(0, count)
}

const membersOf = (exchange: Exchange, { origin }: Context) => toldOf(people, exchange, 80).map(([name, nativename], at): ExchangeMember => {
  const profile = (network: string) => `${origin}/news-site/${network}/${encodeURIComponent(name)}`
  return {
    name, nativename, intro: roles[at], logo: at % 4 === 3 ? '' : `${origin}/static/avatar/${encodeURIComponent(name)}.svg`,
    twitterlink: at % 3 === 2 ? '' : profile('twitter'), linkinlink: at % 2 ? '' : profile('linkedin'),
  }
})

export const exchangeTeam: Endpoints = {
  exchangeTeam: (params, context) => {
    const exchange = askedExchange(params.required('code'), context)
    return {
      team: membersOf(exchange, context).slice(0, params.count('membersize')),
      agency: toldOf(investors, exchange, 81).slice(0, params.count('agencysize')).map(name => ({ ...investorRow(name, context), nativename: nativeNames[name] })),
    }
  },
}
