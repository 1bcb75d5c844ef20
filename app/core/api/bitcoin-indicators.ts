// Indicators made of bitcoin's price. Times are in seconds, prices in US dollars, and rows stand oldest first.
import type { List } from './envelope'

type HalvingFigures = readonly [
  time?: number, height?: number, blocksLeft?: number, total?: number, mined?: number, reward?: number, nextReward?: number,
]

export type PremiumPeriod = '24h' | '7d' | '30d' | '3mon' | '1y'

/** Coinbase quotes in dollars, the others in USDT. A price that isn't known comes as 0. */
type SpotPrices = readonly [time: number, index: number, coinbase: number, okex: number, binance: number, huobi: number]

export interface BitcoinIndicators {
  btcjbData: {
    data: {
      data?: HalvingFigures
      kline: List<readonly [time: number, value: number, index: number, inBitcoin: number, volume: number]>
    }
  }
  coinPricegap: { sends: { coincode: 'bitcoin', time: PremiumPeriod }, data: { kline: List<SpotPrices> } }
  arhdata: {
    sends: { code: 'bitcoin' }
    data: List<readonly [time: number, ahr999: number, index: number, valuation: number, cost: number]>
  }
  /** Gains are in per cent. */
  wvqtrend: {
    sends: { code: 'bitcoin' }
    data: List<readonly [time: number, index: number, over7: number, over30: number, over60: number, over90: number]>
  }
}
