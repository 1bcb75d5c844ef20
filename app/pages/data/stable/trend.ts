// What a box with a chart over time is made from.
import type { Ref } from 'vue'
import type { TimeLook, TimeRow } from '@/components/charts/time-chart'
import type { Choice } from '@/components/controls/choice'
import type { StablePeriod } from '@/core/api/stable-coins'
import type { ApiReply, Call } from '@/core/request'
import { useReply } from '@/core/use-reply'

export interface Plotted {
  rows: TimeRow[]
  look: TimeLook
  /** Of the figures, in seconds. */
  time?: number
}

interface TrendHead {
  title: string
  /** The first one is chosen at the start; a single one has no button. */
  periods: readonly [Choice<StablePeriod>, ...Choice<StablePeriod>[]]
  /** Which update time it shows: when its reply came, or that of its figures. */
  dated?: 'reply' | 'figures'
  /** Of the plot, in px. */
  height?: number
}

interface Source<Data> {
  ask: (call: Call, period: StablePeriod) => Promise<ApiReply<Data> | undefined>
  plot: (data: Data, period: StablePeriod) => Plotted
}

export const defineTrend = <Data>({ ask, plot, ...head }: TrendHead & Source<Data>) => ({
  ...head,
  usePlot: (period: Ref<StablePeriod>) => useReply(call => ask(call, period.value), { read: (data: Data) => plot(data, period.value) }),
})

export type Trend = ReturnType<typeof defineTrend>

/** From a day to a month; the boxes differ in their word for a week. */
export const shortPeriods = (week: string) => [{ value: '24h', text: '24H' }, { value: '7day', text: week }, { value: '30day', text: '30天' }] as const

export const TO_THE_MINUTE = 'yyyy-MM-dd hh:mm'

/** Only the times of a single day are told by the clock. */
export const timePatterns = (period: StablePeriod) => period === '24h' ? { axisTime: 'hh:mm', tipTime: TO_THE_MINUTE } : { axisTime: 'MM-dd' }

/** A time of the service as an update time. */
export const updateTime = (seconds?: number) => seconds ? seconds * 1000 : null

/** The look of a chart that has nothing to draw. */
export const BLANK: TimeLook = { series: [] }
