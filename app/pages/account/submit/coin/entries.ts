import type { SubmittedCoin } from '@/core/api/coin-submission'
import { ExactNumber } from '@/core/exact-json'

/** The texts of an untouched form. */
const blank = {
  officialpost: '', symbol: '', name: '', name_cn: '', totalsupply: '', circulatingsupply: '', sitelink: '', whitepaperlink: '', description: '',
  codeurl: '', twitterurl: '', telegramurl: '', redditurl: '', discordurl: '', mediumurl: '', submitteremail: '', submittertelegram: '',
}

export type TextKey = keyof typeof blank | 'blockchainurl'

/** What the user has entered. */
export type Entries = typeof blank & {
  /** Missing until its field is first edited. */
  blockchainurl?: string
  onlinetime: Date
  isinfinitysupply: boolean
  /** Holds something once a logo was chosen, also one that then proved too large. */
  fileBase: string
  /** The accepted logo as a data address. */
  icon: string
}

export const blankEntries = (): Entries => ({ ...blank, onlinetime: new Date(), isinfinitysupply: false, fileBase: '', icon: '' })

export function submissionOf(entries: Entries, hcaptcha_token: string): SubmittedCoin {
  const { codeurl, blockchainurl, discordurl, mediumurl, submitteremail, officialpost, icon, symbol, name, name_cn, onlinetime } = entries
  const { whitepaperlink, description, sitelink, twitterurl, redditurl, telegramurl, submittertelegram } = entries
  return {
    codeurl, blockchainurl, discordurl, mediumurl, submitteremail, officialpost,
    isinfinitysupply: entries.isinfinitysupply ? 1 : 0,
    icon, symbol, name, name_cn, onlinetime,
    totalsupply: new ExactNumber(entries.totalsupply || '0'),
    circulatingsupply: new ExactNumber(entries.circulatingsupply || '0'),
    whitepaperlink, contractaddress: '',
    description, description_en: '', description_kr: '', description_jp: '',
    sitelink, twitterurl, redditurl, telegramurl, weibourl: '', submittertelegram,
    appid: 1, hcaptcha_token,
  }
}
