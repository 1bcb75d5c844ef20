import { fromSeconds, type TimeRow } from '@/components/charts/time-rows'
import type { DappBaseInfo, DappRecord, DappRow } from '@/core/api/dapps'
import { isSuccess, rowsOf } from '@/core/api/envelope'
import { format } from '@/core/format'
import type { Call } from '@/core/request'
import { useReply } from '@/core/use-reply'
import { useFrame } from '@/store'

export const dappPath = ({ DappCode }: DappRow) => `/dapp/${encodeURIComponent(DappCode)}/`

/** An amount in the platform's coin: 12.50万 Trx. */
export function inCoin(amount: number | undefined, { PlatformSymbol }: Pick<DappBaseInfo, 'PlatformSymbol'>): string {
  const symbol = PlatformSymbol ?? ''
  return amount ? `${format(amount)} ${symbol.charAt(0)}${symbol.slice(1).toLowerCase()}`.trim() : '--'
}

export const dappOf = ({ BaseInfo, Ticker, Charts }: DappRecord) => ({
  ...BaseInfo,
  ...Ticker,
  /** Network → account. Of two entries the later one counts. */
  accounts: new Map(rowsOf(BaseInfo.Socials).map(({ Name, Value }) => [Name, Value])),
  screenshots: rowsOf(BaseInfo.Screenshots).filter(Boolean),
  contracts: rowsOf(BaseInfo.DappContracts),
  /** Users and volume, a row a day. */
  activity: fromSeconds(rowsOf(Charts).map(([users, volume, seconds]): TimeRow => [seconds, users, volume])),
})

export type Dapp = ReturnType<typeof dappOf>

/** The record of a DApp; without it the error page shows. The directory has one way to refuse: it knows no such DApp. */
export function useDapp(code: string) {
  const frame = useFrame()
  async function ask(call: Call, signal: AbortSignal) {
    const reply = await call('dappInfo', { code, lang: 'zh-cn' })
    if (signal.aborted || (isSuccess(reply) && reply?.data?.BaseInfo)) return reply
    frame.setPageError({ statusCode: reply ? 404 : 500, message: '' })
    return undefined
  }
  return useReply(ask, { read: dappOf })
}
