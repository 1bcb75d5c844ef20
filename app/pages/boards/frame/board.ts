import { defineComponent, h, type Component } from 'vue'
import type { Ranked } from '@/components/rankings/ranking'
import type { ApiKey } from '@/core/api'
import type { Ranking } from './ranking'
import RankingPage from './RankingPage.vue'

/** A ranking with a page of its own. */
export interface Board<Tab extends string | number, Source extends ApiKey, Row extends Ranked> extends Ranking<Tab, Source, Row> {
  /** The tabs stand as a small switch at the right, and the title in their place. */
  switches?: boolean
  /** What can be chosen besides: the basis of the changes, the currency. The currency alone unless told. */
  menus?: readonly ('basis' | 'unit')[]
  /** Where a row leads; to the page of its coin unless told. */
  pathOf?: (code: string) => string
  /** Boxes of the side column, where they aren't the usual ones. */
  boxes?: readonly Component[]
  /** What the service calls the page. */
  headCode?: string
}

/** Makes a page out of its definition. */
export const boardPage = <Tab extends string | number, Source extends ApiKey, Row extends Ranked>(board: Board<Tab, Source, Row>) =>
  defineComponent(() => () => h(RankingPage<Tab, Source, Row>, { board }))
