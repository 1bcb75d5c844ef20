// The wiki: terms, their categories, and the articles of a category.
import type { List } from './envelope'
import type { Counted, FoundTerm } from './search'

export interface WikiTag { tagId: number, tagname: string }

export interface HotTerm { unonid: number | string, unonname: string }

export interface WikiTerm {
  unonname: string
  /** Markup. */
  content: string
  /** What the term concerns; each is one text with "," between its names, and often behind the last. */
  coincode?: string
  exchangecode?: string
  walletname?: string
  tagitemmodel: List<WikiTag>
}

interface OneTerm { unonid: number, uid: 1 }
interface FromStart { pageSize: number, page: 1 }

export interface Wiki {
  encyclopediaList: { sends: FromStart, data: Counted<FoundTerm> }
  /** The terms (`type` 0) or the articles (1) of a category. An article has the fields of a term. */
  encyclopediaTagList: { sends: FromStart & { tagId: number, type: 0 | 1 }, data: Counted<FoundTerm> }
  /** The most searched terms, and `tapnumber` categories. */
  encyHotWordsList: { sends: { tapnumber: number }, data: { unon: List<HotTerm>, tags: List<WikiTag> } }
  encyDetail: { sends: OneTerm, data: WikiTerm }
  /** Counts a reader of a term. */
  encyclpediaTap: { sends: OneTerm, data: null }
}
