// The cells and columns of the lists of what happened on the chains.
import { h } from 'vue'
import { logo } from '@/components/cells/logo'
import SvgIcon from '@/components/SvgIcon.vue'
import type { Column } from '@/components/table/column'
import { rowsOf, type List } from '@/core/api/envelope'
import type { IssueRecord, RecordTab } from '@/core/api/stable-coins'
import { $copy } from '@/core/clipboard'
import { $formatPrice, withUnit } from '@/core/format'
import { $formatAddress } from '@/core/text'
import { $isToday, formatDates } from '@/core/time'

/** Says what kind of record it is. */
interface Tag { text: string, tone: 'time_tag' | 'green_tag' | 'red_tag' | 'gray_tag' }

/** The code of a kind → its tag. */
export type Tags = Partial<Record<number, Tag>>

/**
 * Exported with the tag for burnt coins, so that callers can build their own map from codes to
 * tags.
 */
export const ISSUED: Tag = { text: '增发', tone: 'green_tag' }
export const BURNT: Tag = { text: '销毁', tone: 'gray_tag' }
const TODAY: Tag = { text: '今天', tone: 'time_tag' }

/** The code of the tab that shows all records. */
export const ALL = 'all'

export const tabChoices = (tabs: List<RecordTab>) => rowsOf(tabs).map(({ code, native_name }) => ({ value: code, text: native_name }))

/**
 * Without a tag it gives undefined, so a record whose type has no entry in the map shows its
 * amount alone.
 */
export const tagCell = (tag?: Tag) => tag && h('span', { class: ['record-tag', tag.tone] }, tag.text)

export const logoCell = (address: string, text: string) => h('span', { class: 'table-name' }, [logo(address), h('span', text || '--')])

/**
 * Records have their time in seconds, while the formatter is given milliseconds.
 */
export const recordTime = ({ time }: { time: number }) => formatDates(time * 1000, 'yyyy-MM-dd hh:mm:ss')

/**
 * The shown text goes through $formatAddress, but the title and the copy button use the hash as it
 * came. Without a hash there is no button.
 */
const hashCell = (hash?: string) => [
  h('span', { class: 'record-hash', title: hash }, $formatAddress(hash)),
  hash && h('button', { 'class': 'table-icon', 'aria-label': '复制', 'onClick': () => $copy(hash) }, h(SvgIcon, { iconClass: 'ic_copy' })),
]

/**
 * Cuts the decimals without rounding, so 12.9 is passed on as 12. A missing amount skips the cut,
 * and an empty text becomes two dashes.
 */
const wholeAmount = ({ amount }: IssueRecord) => $formatPrice(amount && Math.trunc(amount)) || '--'

/**
 * The caller gives the tags, so the same columns serve lists with different type codes. Symbol and
 * network are filtered before joining: if one is missing, no stray underscore remains.
 */
export const issueColumns = (tags: Tags): Column<IssueRecord & { symbol: string }>[] => [
  { title: '时间', width: 300, kind: 'own', value: row => [recordTime(row), $isToday(row.time * 1000) && tagCell(TODAY)] },
  { title: '币种/主网', width: 240, kind: 'text', value: ({ symbol, network }) => [symbol, network].filter(Boolean).join('_') },
  { title: '发行数量', width: 340, kind: 'own', value: row => [tagCell(tags[row.type]), withUnit(wholeAmount(row), ` ${row.symbol ?? ''}`)] },
  { title: '交易哈希', width: 280, align: 'right', kind: 'own', value: ({ hash }) => hashCell(hash) },
]
