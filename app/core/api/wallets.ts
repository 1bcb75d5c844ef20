// Lists of wallets.
import type { Numeric } from '../format'
import type { List, PerPage } from './envelope'

export interface WalletRow {
  id?: number | string
  name: string
  native_name?: string
  logo?: string
  /** Names its platforms, in any letter case: android, ios, hardware, web, pc. */
  types?: string | null
  /** How many coins it keeps. */
  chaincount?: number
  /** 1 for yes: it is decentralised; it can ask for several signatures. */
  defi?: number
  msignature?: number
  /** Codes, as numbers or texts: where the key lies, how open the source is, its kind, its further services. */
  keystorage?: Numeric
  osource?: Numeric
  defitype?: Numeric
  oservice?: List<Numeric>
  score?: number
}

export interface Wallets {
  /** `type` -1 asks for wallets of every kind; `chain` is the code of a coin that they keep. */
  newWalletList: { sends: PerPage & { asc: 0 | 1, type: number, chain: string }, data: { list: List<WalletRow>, total_pages?: number } }
  /** The wallets that keep a coin: all, or the first few. */
  walletList: {
    sends: { code: string, is_all: 0 | 1 }
    data: List<{ wallet_id: number | string, wallet_name: string, wallet_logo?: string, wallet_url?: string, focusnum?: number }>
  }
}
