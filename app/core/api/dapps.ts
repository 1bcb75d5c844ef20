// The DApp directory, a service of its own. Its amounts are in the coin of a DApp's platform, its changes in per cent.
import type { List } from './envelope'

export interface DappFigures {
  Balance?: number
  ActiveUsers24h?: number
  Volume24h?: number
  Volume7d?: number
  Tx24h?: number
  Tx7d?: number
}

interface DappNames {
  DappCode: string
  DappName?: string
  CategoryName?: string
  /** In capitals. */
  PlatformSymbol?: string
}

export interface DappRow extends DappNames, DappFigures {
  DappLogo?: string
  ActiveUsersChange24h?: number
  VolumeChange24h?: number
  VolumeChange7d?: number
  /** Numbers, separated by ",". */
  ActiveUsersSpark?: string
}

export interface DappBaseInfo extends DappNames {
  DappBigLogo?: string
  /** 0 on the main network, 1 on a test network, 2 in development. */
  DappStatus?: number
  PlatformName?: string
  /** The code of the platform's coin. */
  PlatformCode?: string
  CategoryCode?: string
  WebsiteUrl?: string
  Socials?: List<{ Name: string, Value?: string }>
  Screenshots?: List<string>
  Content?: string
  DappContracts?: List<string>
}

export interface DappRecord {
  BaseInfo: DappBaseInfo
  Ticker?: DappFigures | null
  /** A row a day, oldest first. */
  Charts?: List<readonly [users: number, volume: number, seconds: number]>
}

export type DappOrder = 'active-users24h' | 'new'

/** `ErrorCode` 0 is success. */
interface Enveloped<Data> { data: Data, body: { ErrorCode: number, Data: Data | null } }

export interface Dapps {
  /** An empty `category` or `platform` asks for all. */
  dappList: Enveloped<{ DappList: { TotalCount?: number, List: List<DappRow> } }> & {
    sends: { category: string, sortmethod: DappOrder, sorttype: 'desc', offset: number, size: number, lang: 'zh-cn', platform: string }
  }
  dappInfo: Enveloped<DappRecord> & { sends: { code: string, lang: 'zh-cn' } }
}
