// Indicators made of bitcoin's price. Times are in seconds, prices in US dollars, and rows stand oldest first.
import type { Numeric } from '../format'
import type { List } from './envelope'

type HalvingFigures = readonly [
  time?: Numeric, height?: Numeric, blocksLeft?: Numeric, total?: Numeric, mined?: Numeric, reward?: Numeric, nextReward?: Numeric,
]

export type PremiumPeriod = '24h' | '7d' | '30d' | '3mon' | '1y'

/** Coinbase quotes in dollars, the others in USDT. A price that isn't known comes as 0 or `null`. */
type SpotPrices = readonly [time: number, index: Numeric, coinbase: Numeric, okex: Numeric, binance: Numeric, huobi: Numeric]

export interface BitcoinIndicators {
  btcjbData: {
    data: {
      data: HalvingFigures | null
      kline: List<readonly [time: number, value: Numeric, index: Numeric, inBitcoin: Numeric, volume: Numeric]>
    }
  }
  coinPricegap: { sends: { coincode: 'bitcoin', time: PremiumPeriod }, data: { kline: List<SpotPrices> } }
  arhdata: {
    sends: { code: 'bitcoin' }
    data: List<readonly [time: number, ahr999: Numeric, index: Numeric, valuation: Numeric, cost: Numeric]>
  }
  /** Gains are in per cent. */
  wvqtrend: {
    sends: { code: 'bitcoin' }
    data: List<readonly [time: number, index: Numeric, over7: Numeric, over30: Numeric, over60: Numeric, over90: Numeric]>
  }
}
