import type { Proposal } from '@/core/api/proposals'
import { now } from '@/core/clock'
import { formatDates } from '@/core/time'

/** A proposal in a table, with the coin that it is about. */
export interface ProposalLine extends Proposal {
  code?: string
}

/** One without a known end may still be running. */
export const hasEnded = ({ end_date }: Pick<Proposal, 'end_date'>) => Boolean(end_date) && Number(end_date) * 1000 < now()

export const proposalTime = (seconds = 0) => formatDates(seconds * 1000 || NaN, 'yyyy-MM-dd hh:mm:ss')

export const proposalPath = ({ proposalID }: Proposal) => proposalID && `/proposal/detail/${encodeURIComponent(proposalID)}.html`

export const coinProposalsPath = (code: string) => `/proposal/coin/${encodeURIComponent(code)}.html`
