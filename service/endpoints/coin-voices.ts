/*
 * Answers for what is said about a coin: the long and short votes, the comments and the
 * intelligence items. Comments and the base of the votes are computed from the coin's seed and
 * rank, while the users' own votes live in a map in memory and are added on top. A vote is written
 * before the shares are counted, so its answer already includes it.
 */
import { range } from 'es-toolkit'
import { accountOf } from '../accounts'
import { hasVotes } from '../market/coin-facts'
import { coinChannel, INTELLIGENCE, newsBefore } from '../market/news'
import { between, chance, pick } from '../market/noise'
import { percent } from '../market/prices'
import { anchor, HOUR, midnight } from '../market/time'
import { Refusal } from '../params'
import { askedQuote } from '../rows'
import type { Context, Endpoints } from '../endpoint'
import type { Quote } from '../market/coin-quotes'

/** The users' own votes: day and coin → account → 1 for long, 0 for short. */
const ballots = new Map<string, Map<number, number>>()

/** The count begins anew at 3:00 in Beijing. */
const votingDay = (now: number) => midnight(now - 3 * HOUR, 8)

/**
 * Hands out the stored map itself, creating it at the first reading or vote, so a caller's set is
 * kept. A vote at 2:59 in Beijing falls under the day before, one at 3:00 under the new day.
 */
function ballotOf(quote: Quote, now: number) {
  const key = `${votingDay(now)} ${quote.code}`
  const ballot = ballots.get(key) ?? new Map<number, number>()
  ballots.set(key, ballot)
  return ballot
}

function shares(quote: Quote, now: number) {
  // The brackets around the condition matter: without them the users' votes would be added only
  // for coins that have no drawn votes.
  const votes = (side: number) => (hasVotes(quote) ? Math.round(between(40, 200, quote.seed + side, votingDay(now))) : 0)
    + [...ballotOf(quote, now).values()].filter(vote => vote === side).length
  // With 120 long and 80 short, percent gets 0.6 and 0.4. With no votes the divisor becomes 1,
  // giving zero shares instead of NaN.
  const share = (side: number) => percent(votes(side) / (votes(0) + votes(1) || 1))
  return { long_percent: share(1), short_percent: share(0) }
}

const nicknames = ['趋势猎手', '定投第九年', 'Moonwalker', '不追高的老王', '链上小透明', '一个名字特别特别长的价值投资者'] as const
/**
 * A $ marks the place of the coin's symbol. Only the first one in a text is replaced, so an
 * opinion can hold one at most.
 */
const opinions = [
  '$量能跟不上，反弹就是减仓的机会。', '看多，回踩不破前低就继续拿着。', '横盘这么久，$该选方向了。\n我站多头，止损放在昨天的低点。', '只做现货，涨跌都睡得着。',
  '说说我对$的看法：\n1. 日线仍在均线上方，趋势没有走坏。\n2. 资金费率偏高，短线有回调的需要。\n3. 大户地址还在增持。\n4. 周末流动性差，小心插针。\n5. 仓位不要超过三成。\n以上只是个人观点。',
] as const

function comments(quote: Quote, { origin }: Context) {
  // Ages grow by steps of 11 hours before the anchor: with a chance from 0 to 1, place 2 lies 22
  // to 33 hours back, which keeps the newest first. Places 1, 4, 7 and so on are the chosen ones.
  return range(quote.rank <= 20 ? 37 : quote.rank <= 60 ? 4 : 0).map((place) => {
    const nickname = pick(nicknames, quote.seed + 1, place)
    return {
      nickname, head_image: place % 9 === 4 ? '' : `${origin}/static/avatar/${nickname}.svg`, ischoice: place % 3 === 1 ? 1 : 0,
      issuetime: anchor - Math.round((place + chance(quote.seed, place)) * 11 * HOUR),
      content: opinions[(quote.rank + place) % opinions.length]?.replace('$', quote.symbol) ?? '',
    }
  })
}

/** Nothing is gathered on the small coins. */
const intelligenceOf = (quote: Quote, now: number) =>
  newsBefore(coinChannel(INTELLIGENCE, quote), now, quote.rank <= 20 ? 47 : quote.rank <= 150 ? 8 : 0)

export const coinVoices: Endpoints = {
  coinLongShort: (params, context) => {
    const quote = askedQuote(params.required('code'), context)
    // The account's id is the key, so voting again on the same day replaces the earlier side
    // instead of adding a vote.
    if (context.method === 'POST') ballotOf(quote, context.now).set(accountOf(context.token).id, params.choice('type', [0, 1]))
    return shares(quote, context.now)
  },
  coinComment: (params, context) => {
    // Comments carry 0 or 1, so -1 lets them all through and 1 leaves the chosen ones.
    const least = params.choice('ischoice', [-1, 1])
    const { rows, pages } = params.page(comments(askedQuote(params.required('code'), context), context).filter(({ ischoice }) => ischoice >= least))
    return { list: rows, total_pages: pages }
  },
  coinAddComment: (params, context) => {
    accountOf(context.token)
    askedQuote(params.required('code'), context)
    if (params.required('content').length > 500) throw new Refusal(400, '观点不能超过500字')
    return null
  },
  coinIntelligence: (params, context) => {
    const quote = askedQuote(params.required('code'), context)
    const { rows, pages } = params.page(intelligenceOf(quote, context.now))
    // The id decides the extras: 7 gets the symbol as its one tag and a link, 8 gets two tags and
    // an empty link, 6 no tags.
    const list = rows.map(({ id, time, title, content, author, isImportant }) => ({
      id, createtime: time, degree: isImportant ? 1 : 0, title, content, source: author,
      tag: [quote.symbol, pick(['项目动态', '链上数据', '交易平台'], id, 1)].slice(0, id % 3), link: id % 4 ? `${context.origin}/news-site/news/${id}` : '',
    }))
    return { list, total_pages: pages, symbol: quote.symbol }
  },
  coinIntelligenceCount: (params, context) => {
    const since = params.count('timestamp')
    // An item dated exactly at the timestamp is not counted, and the count cannot exceed what
    // intelligenceOf gathers for the rank.
    return { count: intelligenceOf(askedQuote(params.required('code'), context), context.now).filter(({ time }) => time > since).length }
  },
}
