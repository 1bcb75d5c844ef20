/*
 * Makes up timelines of milestones for coins, exchanges and wallets. Each handler finds its
 * subject, and milestonesOf derives the events from the subject's seed and start. The lists run
 * from newest to oldest, so cutting them to the asked count keeps the latest.
 */
import { range } from 'es-toolkit'
import type { Milestone } from '../../app/core/api/milestones'
import { findCoin } from '../market/coins'
import { findExchange } from '../market/exchanges'
import { between, chance, pick } from '../market/noise'
import { anchor, dateText, DAY } from '../market/time'
import { Refusal } from '../params'
import { askedWallet } from '../rows'
import type { Context, Endpoints } from '../endpoint'

/**
 * What a timeline needs of a coin, exchange or wallet; since is in seconds.
 */
interface Subject { name: string, seed: number, since: number }

const steps = ['发布新版本，处理速度大幅提升', '完成第三方安全审计', '公布下一阶段的路线图', '与多家机构达成合作', '启动开发者资助计划', '举办全球社区大会'] as const

/** From what is planned for the months to come back to the beginning. */
function milestonesOf({ name, seed, since }: Subject, { origin }: Context): Milestone[] {
  // Must stay above 1, because the spacing below divides by count - 1. With a count of 5, place 0
  // falls on since, place 2 halfway, and place 4 on 90 days after the anchor.
  const count = Math.floor(between(4, 24, seed, 450))
  return range(count).reverse().map(place => ({
    eventid: place + 1,
    time: dateText(since + (anchor + 90 * DAY - since) * place / (count - 1)),
    title: `${name} ${place ? pick(steps, seed, 1600 + place) : '正式上线'}`,
    tag: !place || chance(seed, 1700 + place) < 0.2 ? '重要' : '',
    link: chance(seed, 1800 + place) < 0.5 ? `${origin}/news-site/event/${place + 1}` : '',
  }))
}

function known<Found>(found: Found | undefined, what: string): Found {
  if (!found) throw new Refusal(404, `${what}不存在`)
  return found
}

function ofCoin(code: string, context: Context): Milestone[] {
  const coin = known(findCoin(code), '币种')
  // A coin that exists but isn't ranked gets an empty list; only an unknown code is a 404.
  return coin.standing === 'ranked' ? milestonesOf(coin, context) : []
}

/**
 * Date.UTC counts milliseconds, the timelines seconds.
 */
const newYear = (year: number) => Date.UTC(year, 0) / 1000

export const milestones: Endpoints = {
  'bigEven': (params, context) => ofCoin(params.required('coincode'), context).map(({ time, tag, ...rest }) => ({ ...rest, eventdate: time, tagname: tag })),
  'commonEvent/0/*': (params, context) => ofCoin(context.tail, context).slice(0, params.count('per_page')),
  'commonEvent/1/*': (params, context) => {
    const exchange = known(findExchange(context.tail), '交易所')
    // Exchanges bring only a year, so since is set after the spread.
    return milestonesOf({ ...exchange, since: newYear(exchange.year) }, context).slice(0, params.count('per_page'))
  },
  'commonEvent/2/*': (params, context) => milestonesOf(askedWallet(context.tail), context).slice(0, params.count('per_page', 10)),
}
