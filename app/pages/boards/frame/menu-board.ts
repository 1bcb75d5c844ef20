import { defineComponent, h } from 'vue'
import type { Ranked } from '@/components/rankings/ranking'
import type { ApiKey } from '@/core/api'
import MenuBoard from './MenuBoard.vue'
import type { Ranking } from './ranking'

/** Makes a page out of a ranking that stands beside the menu of all boards. */
export const menuBoardPage = <Tab extends string | number, Source extends ApiKey, Row extends Ranked>(
  ranking: Ranking<Tab, Source, Row> & { headCode: string },
) => defineComponent(() => () => h(MenuBoard<Tab, Source, Row>, { ranking }))
