// The one reply about Ethereum, as the boxes show it.
import { fromSeconds, valueAt } from '@/components/charts/time-rows'
import type { EtherFigures } from '@/core/api/ether'
import { $formatPrice } from '@/core/format'

const VALIDATOR_STAKE = 32
/** Transactions that the chain clears in a second. */
const CLEARED = 30

/** 0 stands for a figure that isn't known. */
const known = (value?: number) => value || undefined

export const groupedText = (value?: number) => $formatPrice(known(value)) || '--'
export const wholeText = (value?: number | null) => groupedText(Math.trunc(value ?? 0))

/** The larger unit is taken only once it is exceeded: 3,600 seconds are 60分. Seconds aren't told. */
function formatSeconds(seconds: number): string {
  const carry = (count: number, size: number) => count > size ? [Math.floor(count / size), count % size] as const : [0, count] as const
  const [allMinutes] = carry(seconds, 60)
  const [allHours, minutes] = carry(allMinutes, 60)
  const [days, hours] = carry(allHours, 24)
  return Object.entries({ 天: days, 小时: hours, 分: minutes }).map(([unit, count]) => count ? count + unit : '').join('')
}

export const clearingTime = (pending: number) => formatSeconds(Math.ceil(pending / CLEARED))

function readYields(figures: EtherFigures['data']) {
  const [, stakingRate, staked, lendingRate, lent] = (figures ?? []).map(known)
  return { stakingRate: stakingRate && stakingRate / 100, staked, lendingRate, lent, nodes: staked && Math.ceil(staked / VALIDATOR_STAKE) }
}

export type Yields = Partial<ReturnType<typeof readYields>>

export function readEther(reply: EtherFigures) {
  const gas = fromSeconds(reply.kline_gas).slice(-30)
  const miner = fromSeconds(reply.kline_miner).slice(-30)
  const bale = fromSeconds(reply.kline_bale).slice(-30)
  return {
    stat: reply.stat,
    yields: readYields(reply.data),
    locked: fromSeconds(reply.kline).slice(-90),
    burned: fromSeconds(reply.kline_destroy),
    issued: fromSeconds(reply.kline_day_destroy),
    gas, miner, bale,
    transferFee: reply.kline_gas?.length === 0 ? 0 : valueAt(gas.at(-1), 1),
    minerFees: valueAt(miner.at(-1), 0),
    pending: valueAt(bale.at(-1), 0),
  }
}

export type Ether = ReturnType<typeof readEther>
