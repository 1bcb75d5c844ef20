// Staking, burning and fees of Ethereum. Times are in seconds, the index is in US dollars, amounts are in ETH, and rows stand oldest first.
import type { List } from './envelope'

export interface EtherFigures {
  /** The yearly rate of staking is in hundredths of a per cent, that of lending in per cent. */
  data?: readonly [unused?: number, stakingRate?: number, staked?: number, lendingRate?: number, lent?: number]
  kline: List<readonly [time: number, index: number, locked: number, staked: number, inDefi: number, inTrust: number]>
  kline_gas: List<readonly [time: number, gwei: number, transferFee: number]>
  kline_miner: List<readonly [time: number, fees: number]>
  kline_bale: List<readonly [time: number, pending: number]>
  kline_destroy: List<readonly [time: number, index: number, burned: number]>
  kline_day_destroy: List<readonly [time: number, index: number, issued: number, burned: number]>
  /** What is staked, what was burned since the London upgrade, and the gas price in Gwei. */
  stat?: { pledge?: number, destroy?: number, gas?: number, time?: number }
}

export interface Ether {
  /** `datetype` is the span of the series. */
  ethData: { sends: { datetype: number }, data: EtherFigures }
}
