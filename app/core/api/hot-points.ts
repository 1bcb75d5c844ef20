// Short news about single coins: their own announcements ("热点"), and what was found out about them ("情报").
import type { Paged, PerPage } from './envelope'

export interface CoinNote {
  code: string
  logo: string
  symbol: string
  name: string
  native_name: string
  title?: string
  content: string
  /** Address of the full text; may be empty. */
  link: string
  /** Seconds: an announcement has the first, a piece of intelligence the second. */
  time?: number
  createtime?: number
  /** Texts joined by ",". */
  tag?: string
}

/** `isfocus` 1 keeps to the coins that the user follows. */
type Asked = PerPage & { isfocus?: number }

export interface HotPoints {
  announceList: { sends: Asked & { codetype: number }, data: Paged<CoinNote> }
  intelligenceList: { sends: Asked, data: Paged<CoinNote> }
}
