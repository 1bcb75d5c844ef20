/*
 * Turns the halving reply into the figures of the next halving and the rows of a chart, and
 * describes that chart. The marks of past halvings go through the Beijing clock, as the chart
 * reads in UTC+8.
 */
import { dollars } from '@/components/charts/axes'
import type { TimeLook } from '@/components/charts/time-chart'
import { fromSeconds, type TimeRow } from '@/components/charts/time-rows'
import type { DataOf } from '@/core/api'
import { onBeijingClock } from '@/core/time'

export function readCycle({ data, kline }: DataOf<'btcjbData'>) {
  // 0 stands for a figure that isn't known
  const [time, , blocksLeft, total, mined, reward, nextReward] = (data ?? []).map(figure => figure || undefined)
  return {
    next: { time: time && time * 1000, blocksLeft, total, mined, reward, nextReward },
    rows: fromSeconds(kline).map(([time, , index]): TimeRow => [time, index]),
  }
}

/**
 * Partial, so that an empty object can stand in until a reply has been read.
 */
export type NextHalving = Partial<ReturnType<typeof readCycle>['next']>

/**
 * The one series takes the second cell of the rows from `readCycle`, after the time.
 */
export const cycleLook: TimeLook = {
  series: [{ name: 'BTC全球指数', colour: '#0B69EF', kind: 'area', axis: 'right' }],
  axes: { right: { write: dollars, steps: 3 } },
  marks: [
    { time: onBeijingClock(1_468_080_000_000), label: '第二次减半\n2016年7月10日' },
    { time: onBeijingClock(1_589_212_800_000), label: '第三次减半\n2020年05月12日' },
    { time: onBeijingClock(1_713_571_200_000), label: '第四次减半\n2024年04月20日' },
  ],
}
