// A project asks for its coin to be listed.
import type { ExactNumber } from '../exact-json'

type Texts<Name extends string> = Record<Name, string>

export interface SubmittedCoin extends
  Texts<'symbol' | 'name' | 'name_cn' | 'contractaddress' | 'submitteremail' | 'submittertelegram' | 'hcaptcha_token'>,
  Texts<'description' | 'description_en' | 'description_kr' | 'description_jp'>,
  Texts<'officialpost' | 'sitelink' | 'whitepaperlink' | `${'code' | 'twitter' | 'telegram' | 'reddit' | 'discord' | 'medium' | 'weibo'}url`> {
  blockchainurl?: string
  /** The logo as a data address. */
  icon: string
  onlinetime: Date
  isinfinitysupply: 0 | 1
  totalsupply: ExactNumber
  circulatingsupply: ExactNumber
  appid: 1
}

export interface CoinSubmission {
  /** Succeeds when nobody has submitted either address before. */
  sumitCoinCheck: { sends: { sitelink: string, officialpost: string }, data: { success: boolean } | null }
  sumitCoinAdd: { sends: SubmittedCoin, data: { success: boolean, message?: string } | null }
}
