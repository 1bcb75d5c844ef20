// What is said of a coin: the users' votes and opinions, and the intelligence that the service gathers.
import type { List, Paged, PerPage } from './envelope'

interface CommentItem {
  head_image: string
  nickname: string
  /** Seconds. */
  issuetime: number
  /** Plain text, with line breaks. */
  content: string
}

export interface IntelligenceItem {
  id: number
  /** Seconds. */
  createtime: number
  /** Not 0 for a major item. */
  degree: number
  title: string
  tag: List<string>
  content: string
  /** Who has told it, and the address of the full text; either may be empty. */
  source: string
  link: string
}

export interface CoinVoices {
  /** The day's votes in per cent. Posted with a `type` it takes a vote: 1 long, 0 short. */
  coinLongShort: { sends: { code: string, type?: 0 | 1 }, data: { long_percent?: number, short_percent?: number } }
  /** `ischoice` is -1 for all opinions, 1 for the featured ones. */
  coinComment: { sends: PerPage & { code: string, ischoice: -1 | 1 }, data: Paged<CommentItem> }
  /** An opinion is listed only after its review. */
  coinAddComment: { sends: { code: string, content: string }, data: null }
  coinIntelligence: { sends: PerPage & { code: string }, data: Paged<IntelligenceItem> & { symbol: string } }
  /** How many items are newer than a time. */
  coinIntelligenceCount: { sends: { code: string, timestamp: number }, data: { count: number } }
}
