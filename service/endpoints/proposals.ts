/*
 * Builds the answers about governance votes: a list across coins, a list of coins with their vote
 * counts, one vote in detail, and one coin with its votes. The votes are derived through
 * proposalsOf from a quote at the context's time, and nothing is kept here between requests. The
 * two shaping helpers give the answers the same field names, while named supplies the coin's own
 * fields.
 */
import { introduction } from '../coin-profile'
import { quotesAt } from '../market/coin-quotes'
import { proposalsOf, proposalText } from '../market/community'
import { contractAddress } from '../market/profiles'
import { Refusal } from '../params'
import { askedQuote, named } from '../rows'
import type { Endpoints } from '../endpoint'

type Vote = ReturnType<typeof proposalsOf>[number]

const listed = ({ id, title, end }: Vote) => ({ proposalID: id, title, end_date: end })

/**
 * A vote that ends exactly at `now` still counts as underway.
 */
const counted = (votes: Vote[], now: number) => ({ count: votes.length, underway_count: votes.filter(({ end }) => end >= now).length })

export const proposals: Endpoints = {
  defiProposalRank: (params, context) => {
    const all = quotesAt(context.now).flatMap(quote => proposalsOf(quote).map(vote => ({ ...named(quote, context), ...listed(vote) })))
    return params.page(all.sort((one, other) => other.end_date - one.end_date), 'pagesize').rows
  },
  // The last filter drops coins without votes, since a count of 0 is falsy.
  defiProposalCoin: (_, context) =>
    quotesAt(context.now).map(quote => ({ ...named(quote, context), ...counted(proposalsOf(quote), context.now) })).filter(({ count }) => count),
  defiProposalInfo: (params, context) => {
    const id = params.required('coin_id')
    // A vote's id is the coin's code plus a number, so only the trailing digits go: 'usd-coin-2'
    // leads to 'usd-coin'.
    const quote = askedQuote(id.replace(/-\d+$/, ''), context)
    const votes = proposalsOf(quote)
    const vote = votes.find(one => one.id === id)
    if (!vote) throw new Refusal(404, '提案不存在')
    const { code, name, logo } = named(quote, context)
    // The author's address comes from index 10 plus the vote's place, so the third vote uses 12.
    // Another order from proposalsOf would therefore change the authors.
    return {
      code, name, logo, title: vote.title, content: proposalText(vote.title, quote), start_date: vote.start, end_date: vote.end,
      author: contractAddress(quote, 10 + votes.indexOf(vote)), proposallist: votes.map(one => ({ ...listed(one), logo })),
    }
  },
  defiProposalCoinInfo: (params, context) => {
    const quote = askedQuote(params.required('code'), context)
    const votes = proposalsOf(quote)
    const { code, name, logo } = named(quote, context)
    return {
      code, name, logo, price: quote.price, change: quote.change, description: introduction(quote, page => `${context.origin}/news-site/${code}/${page}`).coindesc,
      ...counted(votes, context.now), proposalitem: votes.map(one => ({ ...listed(one), name })),
    }
  },
}
