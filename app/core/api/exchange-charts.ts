// What the charts below an exchange's markets tell. Amounts are in US dollars, shares in per cent.
import type { List } from './envelope'

/** What was traded between the two coins of a pair. */
interface CoinFlow { source: string, target: string, volume: number }

type Sends = { code: string }

export interface ExchangeCharts {
  exchangeFlow: { sends: Sends, data: { basis: List<CoinFlow>, currency: List<CoinFlow>, stable: List<CoinFlow> } }
  /** The rest has the symbol "Other". */
  exchangeVolPieChar: { sends: Sends, data: List<{ symbol: string, volpercent?: number, vol?: number }> }
  /** The rest has no `pair1`. */
  exchange_flow_rate: { sends: Sends, data: List<{ pair1: string, pair2: string, rate?: number, liquid?: number }> }
  exchanegFans: { sends: Sends, data: { klines: List<[seconds: number, twitter: number, reddit: number, facebook: number]> } }
}
