// Stable coins: their supply, their prices between people, and their moves on the chains. Times are in seconds.
import type { List, PerPage } from './envelope'

export type StablePeriod = '24h' | '7day' | '30day' | '1year'

type Row = readonly [time: number, ...values: number[]]

export interface StableCoinRow {
  symbol: string
  logo: string
  /** The price is in yuan, the premium in per cent, the value in US dollars; the last three are changes of the supply. */
  data: readonly [time?: number, price?: number, premium?: number, supply?: number, value?: number, day?: number, week?: number, month?: number] | null
}

export interface UsdtPlatformQuote {
  logo: string
  platform_name: string
  /** In yuan; the premium in per cent. */
  data: readonly [bid?: number, ask?: number, average?: number, premium?: number] | null
}

export interface UsdtIssuanceEntry {
  network: string
  /** `precent` is the network's share of the circulation. */
  data: readonly [date?: number, circulation?: number, total?: number, num?: number, precent?: number, none?: number] | null
}

export interface UsdtAddBurnPoint {
  time: number
  /** First the total, then each network. */
  list: List<{ name: string, data: readonly [burned?: number, added?: number] | null }>
}

/** Coins were made or destroyed. What the numbers of `type` mean differs by endpoint. */
export interface IssueRecord { time: number, network: string, type: number, amount?: number, hash?: string }

export interface RecordTab { code: string, native_name: string }

export interface ExchangeShareEntry { platform_name: string, count: number }

export interface ExchangeTransferRecord {
  time: number
  /** Of the coin. */
  logo: string
  count?: number
  /** 1 out of the exchange, 2 into it. */
  transfer_type: number
  platform_logo: string
  platform_name: string
}

/** Rows with a column for each coin of `pairs`. */
export interface ByCoin { pairs: List<string>, kline: List<Row> }

export interface StableCoins {
  stableList: { data: { list: List<StableCoinRow> } }
  stableRelated: { data: { list: List<unknown> } }
  /** The rows of `marketcap` (US dollars) belong to those of `csupply` by their place. */
  stableSupplies: { data: { pairs: List<string>, csupply: List<Row>, marketcap: List<Row> } }
  /** In yuan, the dollar before the coins. `preminums` has the same rows and columns, in per cent. */
  stablePrices: { data: { pairs: List<string>, prices: List<Row>, preminums: List<Row> } }
  stableTransfers: { data: ByCoin }
  stableNetIssuance: { sends: { timeType: StablePeriod }, data: ByCoin }
  /** An empty code asks for all. `type`: 1 main net, 2 issued, 3 burnt. */
  stableIssues: {
    sends: PerPage & { code: string }
    data: { tabs: List<RecordTab>, list: List<IssueRecord & { symbol: string }>, total_count: number }
  }

  usdtprice: { data: { data: readonly [date?: number, price?: number, rate?: number, premium?: number] | null, list: List<UsdtPlatformQuote> } }
  usdttend: {
    data: {
      kline: List<readonly [time: number, price: number, rate: number, premium: number, dollarIndex: number, bitcoin: number]>
      data: readonly [date?: number, ...figures: number[]] | null
    }
  }
  usdttransfer: { data: List<readonly [time: number, amount: number, count: number]> }
  usdtissuance: { data: { list: List<UsdtIssuanceEntry> } }
  /** `data` has the net additions. */
  usdtadd_des: {
    sends: { timeType: StablePeriod }
    data: { kline: List<UsdtAddBurnPoint>, data: readonly [date?: number, week?: number, month?: number, thisYear?: number] | null }
  }
  usdtNetworks: { data: { tabs: List<RecordTab> } }
  /** The code "all" asks for all. `type`: 1 issued, 2 burnt, 0 neither. */
  usdtIssues: { sends: PerPage & { code: string }, data: { list: List<IssueRecord>, total_count: number } }
  /** An empty code asks for all exchanges. An outflow is a positive amount; `data` sums up the period. */
  usdtExchangeFlows: {
    sends: { excode: string }
    data: {
      kline: List<readonly [time: number, net: number, inflow: number, outflow: number]>
      data: readonly [time?: number, net?: number, inflow?: number, outflow?: number] | null
    }
  }
  usdtExchangeShares: { data: { inflows: List<ExchangeShareEntry>, outflows: List<ExchangeShareEntry> } }
  usdtExchangeTransfers: { sends: { exchangeCode: string }, data: { list: List<ExchangeTransferRecord> } }
}
