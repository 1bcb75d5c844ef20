// What a coin's record tells of the project behind it.

export interface CoinProfile {
  /** The description, as markup. */
  coindesc?: string | null
}
