import { computed, shallowRef, type Ref } from 'vue'
import type { Choice } from '@/components/controls/choice'
import { boardColumns } from '@/components/rankings/coins'
import type { Ranked } from '@/components/rankings/ranking'
import type { Column } from '@/components/table/column'
import type { ApiKey, DataOf, SendsOf } from '@/core/api'
import { useReply } from '@/core/use-reply'

/** A ranking of the service: what is asked for, and what is shown of the answer. Pages and boxes are made of it. */
export interface Ranking<Tab extends string | number, Source extends ApiKey, Row extends Ranked> {
  title: string
  /** What it can be ranked by, each with the value that is sent; the first one is chosen at the start. */
  tabs: readonly [Choice<Tab>, ...Choice<Tab>[]]
  endpoint: Source
  params: (tab: Tab) => SendsOf<Source>
  read: (data: DataOf<Source>) => readonly Row[]
  /** What is shown until the first answer, from an earlier visit. */
  remembered?: () => readonly Row[]
  /** In the order of the page, made of `coins`, the ready-made ones, and of its own; the rows stand in the service's order. */
  columns: (coins: typeof boardColumns, tab: Tab) => readonly Column<Row>[]
}

/** A ranking that can't be chosen: its title, or another heading, in place of the tabs. */
export const single = (text: string) => [{ value: 0, text }] as const

/** A ranking as it stands for the chosen tab, the first one at the start. */
export function useRanking<Tab extends string | number, Source extends ApiKey, Row extends Ranked>(
  { tabs, endpoint, params, read, columns, remembered }: Ranking<Tab, Source, Row>, tab: Ref<Tab> = shallowRef(tabs[0].value),
) {
  const { data, load, reload } = useReply(call => call(endpoint, params(tab.value)), { read })
  return { tab, rows: computed(() => data.value ?? remembered?.() ?? []), columns: computed(() => columns(boardColumns, tab.value)), load, reload }
}
