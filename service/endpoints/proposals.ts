import { introduction } from '../coin-profile'
import { proposalsOf, proposalText } from '../market/community'
import { contractAddress } from '../market/profiles'
import { Refusal } from '../params'
import { askedQuote, named } from '../rows'
import type { Endpoints } from '../endpoint'

type Vote = ReturnType<typeof proposalsOf>[number]

const listed = ({ id, title, end }: Vote) => ({ proposalID: id, title, end_date: end })

export const proposals: Endpoints = {
  defiProposalInfo: (params, context) => {
    const id = params.required('coin_id')
    const quote = askedQuote(id.replace(/-\d+$/, ''), context)
    const votes = proposalsOf(quote)
    const vote = votes.find(one => one.id === id)
    if (!vote) throw new Refusal(404, '提案不存在')
    const { code, name, logo } = named(quote, context)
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
      count: votes.length, underway_count: votes.filter(({ end }) => end >= context.now).length, proposalitem: votes.map(one => ({ ...listed(one), name })),
    }
  },
}
