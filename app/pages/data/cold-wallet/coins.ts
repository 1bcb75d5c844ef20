/**
 * Describes the two coins whose cold wallets are watched; `code` serves requests and explorer
 * links, the other texts are for display.
 */
export interface WatchedCoin {
  code: 'bitcoin' | 'bitcoin-cash'
  symbol: string
  /** Explains what was held at first. */
  origin: string
}

export const BTC: WatchedCoin = {
  code: 'bitcoin',
  symbol: 'BTC',
  origin: 'MTGox宣布破产时（2014年2月7日），其剩余的BTC资产市值，这部分资产将被用于偿还债权人。计算方式：[MTGox原持有BTC总量]*[2014年2月7日当日的BTC收盘价]',
}

export const BCH: WatchedCoin = {
  code: 'bitcoin-cash',
  symbol: 'BCH',
  origin: 'MTGox在还未偿还债务期间，BCH硬分叉后产生的BCH代币也将被用于偿还债权人，BCH硬分叉时间为2017年8月1日，因此该值为MTGox待偿还的BCH资产总数。计算方式：[MTGox原持有BCH总量]*[2017年8月1日当日的BCH收盘价]',
}

/**
 * `useColdWallets` asks in this order, so the figures of BTC come first.
 */
export const COINS = [BTC, BCH]
