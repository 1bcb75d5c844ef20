// What the communities of coins vote on. Times are in seconds, 0 where nobody knows.
import type { List, PageSize } from './envelope'

/** A proposal in a list. Its title is in English, as a rule. */
export interface Proposal {
  proposalID: string
  title?: string
  end_date?: number
  /** Of its coin; a list brings only one of the two. */
  name?: string
  logo?: string
}

interface ProposingCoin {
  code?: string
  name?: string
  logo?: string
}

export interface ProposalRecord extends ProposingCoin {
  title?: string
  /** Plain text with line breaks. */
  content?: string
  start_date?: number
  end_date?: number
  author?: string
  /** All proposals of the coin, this one too. */
  proposallist: List<Proposal>
}

export interface CoinProposalRecord extends ProposingCoin {
  /** US dollars, and per cent. */
  price?: number
  change?: number
  /** Markup. */
  description?: string
  count?: number
  underway_count?: number
  proposalitem: List<Proposal>
}

/** A coin with the number of its proposals, and of those that are still running. */
export interface ProposalCounts extends ProposingCoin {
  count?: number
  underway_count?: number
}

export interface Proposals {
  /** Those of all coins, the newest first. */
  defiProposalRank: { sends: PageSize, data: List<Proposal & ProposingCoin> }
  defiProposalCoin: { data: List<ProposalCounts> }
  /** In spite of its name, `coin_id` is the id of the proposal. */
  defiProposalInfo: { sends: { coin_id: string }, data: ProposalRecord }
  defiProposalCoinInfo: { sends: { code: string }, data: CoinProposalRecord }
}
