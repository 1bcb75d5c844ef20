import { $jumpUrl } from '@/core/address'
import type { FlashNewsItem } from '@/core/api/news'
import { callApi, isSuccess } from '@/core/request'
import { toast, toastFailure } from '@/core/toast'
import { useAccount } from '@/store'

export const sides = [
  { type: '1', text: '利好', hits: 'goodhits', look: 'good' },
  { type: '0', text: '利空', hits: 'badhits', look: 'bad' },
] as const
export type Side = typeof sides[number]
type Tally = Pick<FlashNewsItem, 'id' | 'goodhits' | 'badhits' | 'actiontype'>

/** A count that didn't come stays unknown, also after a vote. */
export const hitsText = (hits: number) => hits >= 0 ? hits : '--'

/** Puts the user's vote in place of the former one; the empty text is none. */
function recount(item: Tally, actiontype: string) {
  for (const { type, hits } of sides) item[hits] += Number(type === actiontype) - Number(type === item.actiontype)
  item.actiontype = actiontype
}

/** Gives what votes on an item, one vote at a time. A press on the side that the user has taken withdraws the vote. */
export function useVote() {
  const account = useAccount()
  let sendingHit = false

  return async (item: Tally, { type }: Side) => {
    if (sendingHit) return
    if (!account.iflogin) {
      void toast('error', '请先登录')
      return $jumpUrl('/user/login/')
    }
    const withdraws = item.actiontype === type
    sendingHit = true
    const reply = await callApi('goodbad', { id: item.id, action_type: Number(type), action: Number(withdraws) }, account.authorized)
    sendingHit = false
    if (isSuccess(reply)) recount(item, withdraws ? '' : type)
    else void toastFailure(reply)
  }
}
