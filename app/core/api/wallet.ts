// One wallet: its record, its people, its coin, and following it.
import type { Investor, TeamMember } from './coin-project'
import type { List } from './envelope'

export type WalletNetwork = 'facebook' | 'telegram' | 'twitter' | 'reddit' | 'weibo' | 'discord'

/** In all codes -1 is unknown. */
export interface WalletSecurity {
  /** 0 lacks the feature, 1 has it. */
  msignature?: number
  offline?: number
  multi_chain?: number
  qrcode?: number
  adjustfee?: number
  tfauth?: number
  /** 0 closed, 1 partly open, 2 open. */
  osource?: number
  /** 0 with a third party, 1 with the user. */
  keystorage?: number
  audits?: List<{ org?: string }>
}

export interface WalletInfo {
  name?: string
  logo?: string
  score?: number
  focuscount?: number
  /** Whether the user whose token came along follows it. */
  isfocus?: boolean
  /** `website` is split by commas, a network's addresses by line breaks. */
  link?: Partial<Record<'website' | 'whitepaper' | 'biyong' | WalletNetwork, string>> | null
  downloadurl?: string
  /** Its platforms, in any letter case, and the names of its coins: both split by commas. */
  types?: string
  chains?: string
  banners?: List<{ imgurl: string, url?: string }>
  /** As markup. */
  intro?: string
  tags?: List<string>
  /** Seconds; 0 for none. */
  onlinetime?: number
  languages?: string
  regaddr?: string
  /** -1 unknown, 0 none, 1 DApps, 2 DApps and a browser for them, 3 the browser alone. */
  dapp?: number
  /** 0 unknown, 1 full node, 2 light, 3 centralised. */
  defitype?: number
  /** Its financial services, 1 to 6. */
  service?: List<number>
  security?: WalletSecurity | null
  contact?: List<{ contact?: string }>
  /** The coin that it has issued; empty for none. */
  coincode?: string
}

export interface IssuedCoin {
  code?: string
  name?: string
  native_name?: string
  symbol?: string
  logo?: string
  /** Price, change in percent, second of issue, first price, (unused), coins in circulation. Prices are in dollars. */
  data?: List<number | null>
}

export interface Wallet {
  /** The wallet's id follows the path. */
  newWalletDetail: { data: WalletInfo }
  /** `type` 1 follows, 2 unfollows. Needs a login. */
  newWalletFocus: { sends: { id: number | string, type: 1 | 2 }, data: null }
  /** The id follows the path too. `qt` 5 says that it is a wallet's, `tt` -1 asks for every role. */
  teamInfo: { sends: { qt: 5, id: string, tt: -1 }, data: { team?: List<TeamMember>, agency?: List<Investor> } }
  /** The coin's code follows the path. */
  mewWalletCoin: { data: IssuedCoin }
}
