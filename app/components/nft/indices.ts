// The charts of the NFT market: three indices of all of it, and the history of one platform or project.
import { dollars, figure } from '@/components/charts/axes'
import type { TimeLook, TimeRow } from '@/components/charts/time-chart'
import { valueAt } from '@/components/charts/time-rows'
import type { Choice } from '@/components/controls/choice'
import type { NftPeriod } from '@/core/api/nft'
import { changeBetween } from '@/core/change'

export const periods: Choice<NftPeriod>[] = [
  { value: '30D', text: '30天' }, { value: '90D', text: '90天' }, { value: '1Y', text: '1年' }, { value: 'ALL', text: '所有' },
]

const BLUE = '#4A90E2'
const ORANGE = '#F5A622'
const GREEN = '#7DC855'

export const indices = [
  { title: '总成交额', endpoint: 'nftVolumeIndex', label: '成交额:', unit: '$' },
  { title: '总销量', endpoint: 'nftSalesIndex', label: '销量:', unit: '个' },
  { title: '总用户数', endpoint: 'nftUserIndex', label: '总用户数:', unit: '个' },
] as const

export type NftIndex = typeof indices[number]

export const indexLook = ({ title, unit }: NftIndex): TimeLook => ({
  series: [{ name: title, kind: 'area', colour: BLUE, write: unit === '$' ? dollars : figure }],
  axes: { left: { title: `单位(${unit})`, whole: true } },
})

export const historyLook: TimeLook = {
  series: [
    { name: '用户', colour: ORANGE },
    { name: '成交额', colour: BLUE, axis: 'outer', write: dollars },
    { name: '销量', colour: GREEN, axis: 'right' },
  ],
  axes: {
    left: { title: '历史活动', colour: ORANGE, fromZero: true, whole: true },
    outer: { colour: BLUE, fromZero: true, whole: true },
    right: { colour: GREEN, fromZero: true, whole: true },
  },
  legend: true,
  axisTime: 'yyyy-MM-dd',
}

/** The last point of an index, with its change in per cent where the point before allows one. */
export function latestOf(rows: readonly TimeRow[]) {
  const [before, value] = [valueAt(rows.at(-2), 0), valueAt(rows.at(-1), 0)]
  return { time: rows.at(-1)?.[0], value, change: changeBetween(before, value) }
}
