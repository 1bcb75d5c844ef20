// What the company tells of itself, and the outside sites that it recommends.
import type { List } from './envelope'

/** Each is markup. */
export type CompanyTexts = Partial<Record<'aboutus' | 'contact' | 'faq' | 'declare', string>>

/** One event of the roadshow. */
interface SpeechCity {
  /** Its label in the series. */
  numname: string
  city: string
  address: string
  /** Local date and time, with a "T" between them. */
  showtime?: string
  reviewurl?: string
  /** 1 open for sign-up, 2 full, 3 ended. */
  activestate: number
  signurl: string
}

export interface OutsideSite {
  linkname: string
  linkurl: string
  linklogo?: string
  linkdesc: string
}

interface SiteGroup {
  groupid: number
  groupname: string
  links: List<OutsideSite>
}

export interface Company {
  footer: { data: CompanyTexts }
  /** The latest event comes first. */
  speechInfo: { data: List<SpeechCity> }
  daohang: { data: List<SiteGroup> }
}
