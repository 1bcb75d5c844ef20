// What stands beside a coin. Amounts are in US dollars, changes in per cent, times in seconds.
import type { List } from './envelope'

export interface RelatedCoin {
  code: string
  symbol: string
  name: string
  native_name?: string
  logo: string
  price?: number
  changerate?: number
  description?: string
}

interface CoinQuestion {
  title: string
  content: string
  link?: string
}

/** A post of a project, in English. */
export interface Tweet {
  articleid: string
  authoravatar: string
  authorname: string
  publishtime: number
  content: string
  /** Addresses of pictures, joined by ",". */
  imagearray?: string
}

/** The next halving of bitcoin's block reward. */
interface NextHalving {
  /** Its block, the present one, and when it is expected. */
  reducehalf_block_count: number
  blocks_count: number
  time: number
  price: number
  max_supply: number
  circulating_supply: number
}

/** The halving, and what the service may tell of the network besides. */
export interface NetworkInfo extends NextHalving {
  /** Hashes a second, and the BTC that 1 TH/s earns in a day. */
  computing_power?: number
  computing_power_income?: number
  difficulty?: number
  nextdifficultyestimated?: number
  nextdifficultydate?: number
  genesisblocktime?: number
  current_block_reward_count?: number
  unconfirmed_txns24hcount?: number
  txnscount?: number
  txrate24h?: number
  /** Bytes: the median block of two weeks. */
  volume_median?: number
  /** BTC for 1 kvB. */
  besttransactionfees?: number

  // the latest block
  block_size?: number
  new_confirmed_txns24hcount?: number
  new_txns24hcount?: number
  new_announcer?: string
  new_broadcast_time?: number
  new_broadcast_hashaddr?: string
}

/** What a fund holds of a coin; `delta_7d` counts coins. */
interface FundHolding {
  hasdata: boolean
  volume?: number
  delta_7d?: number
}

export interface CoinSide {
  /** `isrtificial`: somebody chose the coins by hand, and may have said why. */
  coinRelated: { sends: { coincode: string, per_page: number }, data: { list: List<RelatedCoin>, isrtificial?: boolean } }
  coinIssue: { sends: { code: string }, data: { list: List<CoinQuestion> } }
  coin_extradata: { sends: { code: string }, data: { hold_grayscale?: FundHolding | null } }
  reducehalfinfo: { sends: { coincode: 'bitcoin' }, data: NetworkInfo }
  coinTwitter: { sends: { code: string, page: number, per_Page: number }, data: { list: List<Tweet>, total_pages: number } }
  tweetTranslation: { sends: { articleid: Tweet['articleid'] }, data: string }
  /** Terms of the wiki: `type` 0 the most searched, any other those that belong to the name. */
  encyCoinContact: { sends: { searchname: string, type: number }, data: { unon: List<{ unonid: string, unonname: string }> } }
}
