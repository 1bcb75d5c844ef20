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

export const labelOf = ({ symbol, name, fullname }: ChosenCoin) => symbol || name || fullname || ''

/** For what comes out of the storage. */
export const isCoin = (value: unknown): value is ChosenCoin =>
  typeof value === 'object' && value !== null && 'code' in value && typeof value.code === 'string'
