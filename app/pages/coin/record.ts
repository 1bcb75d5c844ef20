import { shallowReactive, type MaybeRefOrGetter } from 'vue'
import { useRoute } from 'vue-router'
import type { Money } from '@/core/amount'
import type { CoinInfo } from '@/core/api/coin'
import { isAnswer, isUnknown, rowsOf } from '@/core/api/envelope'
import type { Numeric } from '@/core/format'
import type { Call } from '@/core/request'
import { useReply } from '@/core/use-reply'
import { missSubject, type Need } from '@/store'

export const UNRANKED = 999999

const yuan = (num?: number): Money => ({ num, from: 'cny' })

/** The highest and the lowest price, of the day and ever. */
const extremesOf = ({ high, low, his_highest_usd, his_highprice_time, his_lowest_usd, his_lowprice_time }: CoinInfo) =>
  ({ high: yuan(high), low: yuan(low), his_highest_usd, his_highprice_time, his_lowest_usd, his_lowprice_time })

/** The amounts that come in yuan stay so, and say it; all others are US dollars. */
export function recordOf(info: CoinInfo) {
  const told = extremesOf(info)
  return shallowReactive({
    ...info,
    ...told,
    /** As the service told them last: the live price may widen those beside it. */
    told,
    marketcap: yuan(info.marketcap),
    vol: yuan(info.vol),
    plate: rowsOf(info.plate),
    isRanked: Boolean(info.isrank) && (info.rank ?? UNRANKED) < UNRANKED,
  })
}

export type CoinRecord = ReturnType<typeof recordOf>

/** The coin that the page's address names. */
export const useCoinCode = () => String(useRoute().params.coinCode ?? '')

interface RecordOptions extends Need {
  /** Asks for the links in its description too. */
  withLinks?: boolean
  /** Milliseconds between refreshes, where its figures show. */
  interval?: MaybeRefOrGetter<number>
}

/** The record of a coin. Its code is the one that was asked for. */
export function useCoinRecord(code: string, { withLinks, interval, ...need }: RecordOptions = {}) {
  let coin: CoinRecord | undefined

  async function ask(call: Call, signal: AbortSignal) {
    const reply = await call('coinInfo', { code, addlink: withLinks ? 1 : undefined })
    if (signal.aborted || (isAnswer(reply) && reply?.data?.symbol)) return reply
    if (coin) return undefined
    missSubject(reply, need)
    // that there is no such coin is an answer, too: it isn't asked for again
    return isUnknown(reply) ? reply : undefined
  }

  /** It stays one object, so that what stands on it takes up the new figures, and nothing else is asked or drawn again. */
  function read(info: CoinInfo): CoinRecord {
    const record = recordOf({ ...info, code })
    return coin = coin ? Object.assign(coin, record) : record
  }

  return useReply(ask, { read, interval })
}

/** A coin by all its names: BTC-Bitcoin 比特币. */
export function coinTitle({ symbol, name, name_zh }: Pick<CoinRecord, 'symbol' | 'name' | 'name_zh'>, gap = ' '): string {
  const hasOwnName = name_zh && name_zh.toLowerCase() !== name?.toLowerCase()
  return [symbol, name].filter(Boolean).join('-') + (hasOwnName ? gap + name_zh : '')
}

/** A coin's gain since its beginning, in per cent. Without a first price to count from, 0 says nothing. */
export const knownGain = (percent: number | undefined, ...firstPrices: Numeric[]) =>
  percent || firstPrices.some(price => parseFloat(String(price))) ? percent : undefined
