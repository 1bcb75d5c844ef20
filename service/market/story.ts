import type { Coin } from './coins'

/** Which coins a story can be told of without making a reader laugh. */
const subjects = {
  /** They have a network of their own. */
  chain: coin => !coin.isToken,
  /** Somebody issues them, and has a team, a treasury and plans. */
  project: coin => !coin.isMineable && coin.code !== 'ethereum' && coin.swing === 1 && !coin.standsFor,
  /** Not every exchange and wallet has them yet. */
  small: coin => coin.swing === 1 && coin.basePrice * coin.supply < 1e10,
  /** They hold the price of something else, or have one of their own. */
  pegged: coin => coin.swing < 1 || Boolean(coin.standsFor),
  moving: coin => coin.swing === 1 && !coin.standsFor,
} satisfies Record<string, (coin: Coin) => boolean>

export type Subject = keyof typeof subjects

/** A story without a subject suits every coin. */
export const suits = (coin: Coin, subject?: Subject) => !subject || subjects[subject](coin)
