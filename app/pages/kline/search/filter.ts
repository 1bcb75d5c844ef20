import { uniqBy } from 'es-toolkit'
import type { KlineMarketRow } from '@/core/api/kline-lists'

interface CoinChoice {
  symbol: string
  code: string
}

export const ALL_COINS: CoinChoice = { symbol: '所有币种', code: '' }
export const ALL_TYPES = 0

export const ofType = (rows: readonly KlineMarketRow[], wanted: number) => rows.filter(({ type }) => wanted === ALL_TYPES || type === wanted)

export const coinsOf = (rows: readonly KlineMarketRow[]): CoinChoice[] =>
  [ALL_COINS, ...uniqBy(rows, row => row.symbol).flatMap(({ symbol, code }) => symbol && code ? { symbol, code } : [])]

/** The text counts as typed, so that it can span the fields: "btc usdt". */
export const matching = (rows: readonly KlineMarketRow[], coin: CoinChoice, text: string) => rows.filter(({ symbol, market, title, code }) =>
  [symbol, market, title].join(' ').toLowerCase().includes(text.toLowerCase()) && (!coin.code || code?.toLowerCase() === coin.code.toLowerCase()))
