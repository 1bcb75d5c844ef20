// What an exchange discloses of its wallets. Values are in US dollars, shares and changes are fractions.
import type { List, Paged, PerPage } from './envelope'
import type { Point } from './exchange-history'

export interface AssetShareEntry {
  /** A coin or a main net; "_" stands for all others. */
  typename: string
  percent?: number
  /** Its value. */
  number?: number
}

export interface ExchangeAssetInfo {
  trends?: List<Point>
  total_usd?: number
  /** The change over the period that was asked for. */
  total_rate?: number
  /** `audit_corp`: name of a firm → address of its report, or the empty text. */
  links?: { source?: List<string>, audit_corp?: Record<string, string> | null, report?: List<string> } | null
  ratio_coin?: List<AssetShareEntry>
  ratio_mainnet?: List<AssetShareEntry>
}

export interface AssetCoinRow {
  code: string
  logo?: string
  symbol: string
  /** How many coins are held, and what they are worth. */
  volume?: number
  amount?: number
  percent?: number
  /** How many more coins are held than 1, 7 and 30 days ago. */
  delta_1d?: number
  delta_7d?: number
  delta_30d?: number
}

export interface AssetWalletRow {
  walletaddr: string
  mainnetname?: string
  balance_usd?: number
  balance_ratio?: number
}

export type AssetPeriod = '7d' | '30d' | '1year' | 'all'

export interface ExchangeAssets {
  exchangeAssetInfo: { sends: { exchangecode: string, timetype: AssetPeriod }, data: ExchangeAssetInfo }
  exchangeAssetCoins: { sends: PerPage & { exchangecode: string }, data: Paged<AssetCoinRow> }
  exchangeAssetWallets: { sends: PerPage & { exchangecode: string }, data: Paged<AssetWalletRow> }
}
