import { uniqBy } from 'es-toolkit'
import type { ContractRow } from '@/core/api/kline-lists'

interface CoinChoice {
  symbol: string
  code: string
}

export const ALL_COINS: CoinChoice = { symbol: '所有币种', code: '' }
export const ALL_TYPES = 0

export const ofType = (rows: readonly ContractRow[], wanted: number) => rows.filter(({ type }) => wanted === ALL_TYPES || type === wanted)

export const coinsOf = (rows: readonly ContractRow[]): CoinChoice[] =>
  [ALL_COINS, ...uniqBy(rows, row => row.symbol).map(({ symbol, code }) => ({ symbol, code }))]

/** The text counts as typed, so that it can span the fields: "btc usdt". */
export const matching = (rows: readonly ContractRow[], coin: CoinChoice, text: string) => rows.filter(({ symbol, market, title, code }) =>
  [symbol, market, title].join(' ').toLowerCase().includes(text.toLowerCase()) && (!coin.code || code.toLowerCase() === coin.code.toLowerCase()))
