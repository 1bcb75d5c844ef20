// Lists of wallets.
import type { List, PerPage } from './envelope'

export interface WalletRow {
  id?: number | string
  name: string
  native_name?: string
  logo?: string
  /** Names its platforms, in any letter case: android, ios, hardware, web, pc. */
  types?: string
  /** How many coins it keeps. */
  chaincount?: number
  /** 1 yes, 0 no, -1 unknown: it is decentralised; it can ask for several signatures. */
  defi?: number
  msignature?: number
  /** Codes: where the key lies, how open the source is, its kind, its further services. */
  keystorage?: number
  osource?: number
  defitype?: number
  oservice?: List<number>
  score?: number
}

/** -2 those that the user follows (needs a login), -1 all, 0 apps, 1 desktop, 2 hardware, 3 trading, 4 wealth management. */
export type WalletType = -2 | -1 | 0 | 1 | 2 | 3 | 4

/** Two ways to ask for an order; `asc` goes by the service's own rank. */
export interface WalletOrder { asc?: 0 | 1, sort?: 'score', orderby?: 'desc' }

export interface Wallets {
  /** `chain` is the code of a coin that they keep, or empty. */
  newWalletList: { sends: PerPage & WalletOrder & { type: WalletType, chain: string }, data: { list: List<WalletRow>, total_pages?: number } }
  /** The chains to choose from: `key` is the code, `value` the name. */
  walletChains: { data: List<{ key: string, value: string }> }
  /** The wallets that keep a coin: all, or the first few. */
  walletList: {
    sends: { code: string, is_all: 0 | 1 }
    data: List<{ wallet_id: number | string, wallet_name: string, wallet_logo?: string, wallet_url?: string, focusnum?: number }>
  }
}
