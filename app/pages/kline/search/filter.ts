/*
 * Narrows a listing of contracts in memory: by kind, then by coin and typed text. The choices that
 * stand for everything, `ALL_TYPES` and `ALL_COINS`, let each row pass.
 */
import { uniqBy } from 'es-toolkit'
import { labelAmong } from '@/components/coins/label'
import type { ContractRow } from '@/core/api/kline-lists'

interface CoinChoice {
  symbol: string
  code: string
}

export const ALL_COINS: CoinChoice = { symbol: '所有币种', code: '' }
export const ALL_TYPES = 0

export const ofType = (rows: readonly ContractRow[], wanted: number) => rows.filter(({ type }) => wanted === ALL_TYPES || type === wanted)

export function coinsOf(rows: readonly ContractRow[]): CoinChoice[] {
  // Symbol and code together tell coins apart, whatever their case: two coins that share a symbol
  // but not a code both stay in the menu.
  const coins = uniqBy(rows, ({ symbol, code }) => `${symbol} ${code}`.toLowerCase())
  return [ALL_COINS, ...coins.map(coin => ({ symbol: labelAmong(coins, coin), code: coin.code }))]
}

/** People write a pair as "BTC/USDT", "btc_usdt", "btc-usdt" or "btc usdt". */
const inWords = (text: string) => text.toLowerCase().replace(/[\s/_-]+/g, ' ').trim()

/** A text may span the fields, and needs nothing between them: "btcusdt". */
function isMeant({ symbol, market, title }: ContractRow, text: string): boolean {
  // Both sides go through the same spelling, so "BTC/USDT" becomes "btc usdt" like the name. A
  // text of separators alone becomes empty and matches each row.
  const [name, typed] = [inWords(`${symbol} ${market} ${title}`), inWords(text)]
  return name.includes(typed) || name.replaceAll(' ', '').startsWith(typed)
}

export const matching = (rows: readonly ContractRow[], coin: CoinChoice, text: string) =>
  rows.filter(row => isMeant(row, text) && (!coin.code || row.code.toLowerCase() === coin.code.toLowerCase()))
