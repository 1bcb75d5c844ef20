import { computed } from 'vue'
import { exchangeRows, type Exchange } from '@/components/exchanges/row'
import { useExchangeFollow } from '@/components/follow/exchange'
import { starColumn } from '@/components/table/column'
import { isLoginExpired, type Call } from '@/core/request'
import { toast } from '@/core/toast'
import { useReply } from '@/core/use-reply'
import { useAccount } from '@/store'

/** The exchanges that the user follows, and the column of stars that takes one out of them. */
export function useFollowedExchanges(endpoint: 'user_exchangeList_v2' | 'userExchange' = 'user_exchangeList_v2') {
  const account = useAccount()
  const { starOf } = useExchangeFollow('page')

  async function ask(call: Call, token: string) {
    const reply = await call(endpoint, { token, page: 1, pagesize: 1000 })
    // the user has asked for nothing, so he stays where he is
    if (isLoginExpired(reply) && token === account.token) {
      account.end()
      void toast('error', '请先登录')
    }
    return reply
  }
  const { data, load } = useReply(call => account.token ? ask(call, account.token) : undefined, { read: exchangeRows })

  const starOfRow = ({ code }: Exchange) => starOf(code, true)
  const exchanges = computed(() => data.value?.filter(row => starOfRow(row).isOn).map((row, at) => ({ ...row, place: at + 1 })) ?? [])
  return { exchanges, load, star: starColumn(starOfRow) }
}
