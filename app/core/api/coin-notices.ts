// What the service's editors want known of a coin, an exchange or a wallet.
import type { List } from './envelope'

export interface KeyNews {
  content: string
  link?: string
}

/** Explains a coin's special state. Most coins have none: `explain` is then empty. */
interface CoinExplanation {
  /** The state in a word or two. */
  identy?: string
  explain?: string
  /** `skipurl` is a coin's code where `skiptype` is 0, else a whole address. */
  detail?: List<{ skiptype: number, skipurl: string, skipwriting: string }>
}

export interface CoinNotices {
  coinExplain: { sends: { coincode: string }, data: CoinExplanation }
  /** The tail names the subject: "coin", "exchange" or "wallet", and its code. */
  coinAnnounce: { data: List<KeyNews> }
}
