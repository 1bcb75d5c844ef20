import { isSuccess } from '@/core/api/envelope'
import type { ExchangeInfo } from '@/core/api/exchange'
import type { Call } from '@/core/request'
import { useReply } from '@/core/use-reply'
import { missSubject, type Need } from '@/store'

const recordOf = (info: ExchangeInfo, code: string) => ({
  ...info,
  code,
  /** The name that most pages show. */
  name: info.platform_native_name || info.platform_name || '',
  labels: info.labels_id?.split(',').filter(Boolean) ?? [],
})

export type ExchangeRecord = ReturnType<typeof recordOf>

/** The record of an exchange. Its code is the one that was asked for. */
export function useExchangeRecord(code: string, need: Need = {}) {
  async function ask(call: Call, signal: AbortSignal) {
    const reply = await call('exchangeInfo', { code })
    return signal.aborted || (isSuccess(reply) && reply?.data?.platform) ? reply : missSubject(reply, need)
  }
  return useReply(ask, { read: info => recordOf(info, code) })
}
