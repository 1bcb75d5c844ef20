// Large holdings of bitcoin: the cold wallets of Mt.Gox, and companies. Times are in seconds, values in US dollars, amounts in coins.
import type { List, PerPage } from './envelope'

/** Coins that left a cold wallet. */
export interface ColdTransfer {
  tickerTime: number
  address: string
  /** Signed. */
  variation: number
}

export interface ColdAddress {
  address: string
  totalAmount: number
  remainAmount: number
  /** 0 until coins have left it. */
  status: number
  variation: number
  latestTime: number
}

export interface ColdWallets {
  /** What they held at first (BTC at the bankruptcy, BCH at its fork), and its value at that day's close. */
  total: number
  totalprice: number
  remain: number
  remainprice: number
  /** How many addresses are watched, and how many of them still hold the coin. */
  addrnum: number
  remainnum: number
  lastest?: ColdTransfer
  list: List<ColdAddress>
}

export interface HoldingCompany {
  name: string
  /** Its trading code, where it is listed. */
  code?: string
  country?: string
  amount: number
  amount_7d?: number
  /** A page that documents the holding. */
  link?: string
  /** Of the whole holding; 0 or none where it isn't known. */
  cost?: number
  /** The holding's share of bitcoin's market value, as a fraction. */
  marketcapproportion: number
  marketcapproportion_7d: number
}

export interface CompanyHoldings {
  corplist: List<HoldingCompany>
  /** Price and market value of bitcoin. */
  last_usd: number
  marketcap_usd: number
  updatetime: number
}

export interface LargeHoldings {
  mtgox_sum: { sends: { coincode: string }, data: ColdWallets }
  mtgox_detail: { sends: PerPage & { coincode: string }, data: { list: List<ColdTransfer> } }
  corpholding_type: { data: List<{ id: number, typename: string }> }
  btcHolding: { sends: { code: string, typeid: number }, data: CompanyHoldings }
}
