import { labelAmong } from '@/components/coins/label'
import { $logoUrl } from '@/core/images'

/** What the comparison knows of a coin. Found coins have no full name, hot ones no symbol. */
export interface ChosenCoin {
  code: string
  symbol?: string
  name?: string
  fullname?: string
  logo?: string
}

export const BITCOIN: ChosenCoin = { code: 'bitcoin', symbol: 'BTC', logo: `${$logoUrl}logo/1/bitcoin.png` }

const named = ({ code, symbol, name, fullname }: ChosenCoin) => ({ code, symbol: symbol || name || fullname || '' })

export const labelOf = (coin: ChosenCoin, shown: readonly ChosenCoin[] = []) => labelAmong(shown.map(named), named(coin))

/** For what comes out of the storage. */
export const isCoin = (value: unknown): value is ChosenCoin =>
  typeof value === 'object' && value !== null && 'code' in value && typeof value.code === 'string'
