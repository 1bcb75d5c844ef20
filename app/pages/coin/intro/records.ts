// The tables of a project's records.
import { sumBy } from 'es-toolkit'
import { h, type VNodeChild } from 'vue'
import AppLink from '@/components/AppLink.vue'
import SvgIcon from '@/components/SvgIcon.vue'
import type { Allotment, Fork, FundingStep, Interview, SupplyChange } from '@/core/api/coin-project'
import { format, percentText } from '@/core/format'
import { dayOf } from './texts'

/**
 * A column of a record table. Row may be an object or a tuple, and value picks the cell's content
 * from it.
 */
export interface RecordColumn<Row> {
  title: string
  /** In px; the column without one takes the rest. */
  width?: number
  /** Nothing reads "--". */
  value: (row: Row) => VNodeChild
}

/**
 * Shared by the time columns, so that they are equally wide in each table here.
 */
const DAY_WIDTH = 130

/**
 * A step is a tuple of time, remark and value. The table shows the value before the remark, hence
 * the skipped positions.
 */
export const fundingColumns: readonly RecordColumn<FundingStep>[] = [
  { title: '时间', width: DAY_WIDTH, value: ([time]) => time },
  { title: '价值', width: 180, value: ([, , value]) => value },
  { title: '说明', value: ([, remark]) => remark },
]

/**
 * A function, because the coin's symbol stands in a heading. A missing remark reads "未说明" only for
 * a named row with a share other than 0; otherwise the cell is left empty.
 */
export const allotmentColumns = (symbol: string): RecordColumn<Allotment>[] => [
  { title: '分配情况', width: 180, value: row => row.name },
  { title: `数量(${symbol})`, width: 160, value: row => format(row.number) },
  { title: '占比', width: 120, value: row => percentText(row.value) },
  { title: '说明', value: ({ rateRemark, name, value }) => rateRemark || (name && value ? '未说明' : '') },
]

/**
 * Sorts a copy, so the record's own list keeps its order. A missing share counts as 0: 20, none
 * and 50 come out as 50, 20 and none.
 */
export const largestFirst = (shares: readonly Allotment[]) => shares.toSorted((one, other) => (other.value ?? 0) - (one.value ?? 0))

/**
 * Serves both unlocks and burns, as their rows have the same shape; the word passed in changes
 * only the heading of the amount.
 */
export const supplyColumns = (change: '解锁' | '销毁', symbol: string): RecordColumn<SupplyChange>[] => [
  { title: '时间', width: DAY_WIDTH, value: row => dayOf(row.tickertime) },
  { title: `${change}数量(${symbol})`, width: 180, value: row => format(row.volume) },
  { title: '换算价值', width: 160, value: row => row.calcvalue },
  { title: '说明', value: row => row.remark },
]

/**
 * A change without a volume adds 0, since a single undefined would turn the whole sum into NaN.
 */
export const totalOf = (changes: readonly SupplyChange[]) => format(sumBy(changes, ({ volume }) => volume ?? 0))

export const forkColumns: readonly RecordColumn<Fork>[] = [
  { title: '时间', width: DAY_WIDTH, value: ([time]) => time },
  { title: '说明', value: ([, remark]) => remark },
]

export const interviewColumns: readonly RecordColumn<Interview>[] = [
  { title: '时间', width: DAY_WIDTH, value: row => dayOf(row.tickertime) },
  { title: '人员', width: 160, value: row => row.personnel },
  { title: '主要内容', value: row => row.content },
  { title: '链接', width: 120, value: ({ link }) => link && h(AppLink, { to: link }, () => [h(SvgIcon, { iconClass: 'ic_link' }), ' 点击链接']) },
]
