import { defineComponent, h } from 'vue'
import type { Ranked, Ranking } from '@/components/rankings/ranking'
import type { Endpoint } from '@/core/endpoints'
import MenuBoard from './MenuBoard.vue'

/** Makes a page out of a ranking that stands beside the menu of all boards. */
export const menuBoardPage = <Tab extends string | number, Source extends Endpoint, Row extends Ranked>(
  ranking: Ranking<Tab, Source, Row> & { headCode: string },
) => defineComponent(() => () => h(MenuBoard<Tab, Source, Row>, { ranking }))
