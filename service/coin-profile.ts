import type { CoinProfile } from '../app/core/api/coin-profile'
import type { Quote } from './market/coin-quotes'

export const profileOf = (quote: Quote): CoinProfile => ({ coindesc: quote.name })
