import { computed, shallowRef } from 'vue'
import type { Choice } from '@/components/controls/choice'
import type { Column, ColumnOf } from '@/components/table/column'
import type { Endpoint } from '@/core/endpoints'
import type { ApiReply, ReplyOf } from '@/core/replies'
import { useReply } from '@/core/use-reply'

/** What any row of a ranking has. */
export interface Ranked {
  code: string
  /** Place in the ranking, from 1. */
  place: number
}

/** A ranking of the service: what is asked for, and what is shown of the answer. Pages and boxes are made of it. */
export interface Ranking<Tab extends string | number, Source extends Endpoint, Row extends Ranked> {
  title: string
  /** What it can be ranked by, each with the value that is sent; the first one is chosen at the start. */
  tabs: readonly [Choice<Tab>, ...Choice<Tab>[]]
  endpoint: Source
  params: (tab: Tab) => object
  read: (data: ReplyOf<Source>) => readonly Row[]
  /** What is shown until the first answer, from an earlier visit. */
  remembered?: () => readonly Row[]
  /** Which replies count; those with the number 200 as their code unless told. */
  accept?: (reply: ApiReply<unknown>) => boolean
  /** In the order of the page; the rows stand in the service's order. */
  columns: (tab: Tab) => readonly Column<Row>[]
}

/** A ranking that can't be chosen: its title, or another heading, in place of the tabs. */
export const single = (text: string) => [{ value: 0, text }] as const

/** Accepts whatever brings a list, whatever its code. */
export const bringsList = ({ data }: ApiReply<unknown>) => typeof data === 'object' && data !== null && 'list' in data

/** Accepts the number 200 alone. */
export const isFullSuccess = ({ code }: ApiReply<unknown>) => code === 200

/** A ranking as it stands for the chosen tab. */
export function useRanking<Tab extends string | number, Source extends Endpoint, Row extends Ranked>(
  { tabs, endpoint, params, read, accept = isFullSuccess, columns, remembered }: Ranking<Tab, Source, Row>,
) {
  const tab = shallowRef(tabs[0].value)
  const { data, loading, reload } = useReply(call => call(endpoint, params(tab.value)), { read, accept })
  return { tab, rows: computed(() => data.value ?? remembered?.() ?? []), columns: computed(() => columns(tab.value)), loading, reload }
}

/** Tells rows apart: a coin that came to two exchanges stands in a list twice. */
export const rankedKey = ({ code, place }: Ranked) => `${code} ${place}`

export const placeColumn: ColumnOf<Ranked, 'place'> = { title: '#', width: 45, kind: 'place', value: row => row.place }
