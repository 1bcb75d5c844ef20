import { shallowReactive } from 'vue'
import { rowsOf } from '@/core/api/envelope'
import type { ColdTransfer, ColdWallets } from '@/core/api/large-holdings'
import { isAnswer, type ApiReply, type Call } from '@/core/request'
import { FIVE_MINUTES } from '@/core/use-interval'
import { useReply } from '@/core/use-reply'
import { COINS, type WatchedCoin } from './coins'

/** Each coin's figures, with the time (ms) at which they came. */
type ByCoin<Data> = Partial<Record<WatchedCoin['code'], { data: Data, time: number }>>

/** The wallets of both coins, then their transfers, each shown as it comes. A failure ends the round and leaves the rest as it was. */
export function useColdWallets() {
  const wallets = shallowReactive<ByCoin<ColdWallets>>({})
  const transfers = shallowReactive<ByCoin<ColdTransfer[]>>({})

  async function round(call: Call): Promise<ApiReply<object> | undefined> {
    for (const { code } of COINS) {
      const reply = await call('mtgox_sum', { coincode: code })
      if (!reply?.data || !isAnswer(reply)) return reply
      wallets[code] = { data: reply.data, time: Date.now() }
    }
    let reply
    for (const { code } of COINS) {
      reply = await call('mtgox_detail', { coincode: code, page: 1, per_page: 1000 })
      if (!reply?.data || !isAnswer(reply)) return reply
      transfers[code] = { data: rowsOf(reply.data.list), time: Date.now() }
    }
    return reply
  }

  const { load } = useReply(round, { interval: FIVE_MINUTES })
  return { wallets, transfers, load }
}
