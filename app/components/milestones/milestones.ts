import { rowsOf } from '@/core/api/envelope'
import type { CoinMilestone, Milestone } from '@/core/api/milestones'
import { useReply } from '@/core/use-reply'

const milestoneOf = ({ eventdate, tagname, ...rest }: CoinMilestone): Milestone => ({ ...rest, time: eventdate, tag: tagname })

/** The history and the plans of a coin, in the form that those of exchanges and wallets have. */
export const useCoinMilestones = (coincode: string) =>
  useReply(call => call('bigEven', { coincode }), { read: list => rowsOf(list).map(milestoneOf) })
