/*
 * Lists the coins that can be chosen for futures, as buttons, and builds their logo addresses from
 * `coinCodes`. A new coin needs an entry there and in `allCoins`.
 */
import type { Choice } from '@/components/controls/choice'
import { $logoUrl } from '@/core/images'

export const coinCodes = { BTC: 'bitcoin', ETH: 'ethereum', BCH: 'bitcoin-cash', LTC: 'litecoin', EOS: 'eos' } as const
export type CoinSymbol = keyof typeof coinCodes

export const coinLogo = (symbol: CoinSymbol) => `${$logoUrl}logo/1/${coinCodes[symbol]}.png?x-oss-process=style/coin_36_webp`

/** Buttons that show their values. */
export const plainChoices = <const T extends string>(values: readonly T[]): Choice<T>[] => values.map(value => ({ value, text: value }))

export const allCoins = plainChoices<CoinSymbol>(['BTC', 'ETH', 'BCH', 'LTC', 'EOS'])
/**
 * Relies on BTC and ETH standing first.
 */
export const mainCoins = allCoins.slice(0, 2)
