import { computed } from 'vue'
import { exchangeRows, type Exchange } from '@/components/exchanges/row'
import { useExchangeFollow } from '@/components/follow/exchange'
import { starColumn } from '@/components/table/column'
import { useReply } from '@/core/use-reply'
import { endExpiredLogin, useAccount } from '@/store'

/** The exchanges that the user follows, and the column of stars that takes one out of them. */
export function useFollowedExchanges(endpoint: 'user_exchangeList_v2' | 'userExchange' = 'user_exchangeList_v2') {
  const account = useAccount()
  const { starOf } = useExchangeFollow('page')

  // the user has asked for nothing, so he stays where he is
  const onExpired = () => endExpiredLogin('none', '请先登录')
  const { data, load } = useReply((call) => {
    const { token, authorized: { isAwaited } } = account
    return token ? call(endpoint, { token, page: 1, pagesize: 1000 }, { isAwaited, onExpired }) : undefined
  }, { read: exchangeRows })

  const starOfRow = ({ code }: Exchange) => starOf(code, true)
  const exchanges = computed(() => data.value?.filter(row => starOfRow(row).isOn).map((row, at) => ({ ...row, place: at + 1 })) ?? [])
  return { exchanges, load, star: starColumn(starOfRow) }
}
