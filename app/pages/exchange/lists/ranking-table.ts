/*
 * Gives the ranked exchanges their numbers and columns, and sets the bands that part off those in
 * trouble. The place and the bands rest on the same two fields, risk and rank, so a new mark has
 * to be considered in both.
 */
import { h } from 'vue'
import { exchangeColumns as c } from '@/components/exchanges/columns'
import { CLOSED, COMPLAINED_OF, riskMark, UNRANKED } from '@/components/exchanges/marks'
import type { Exchange } from '@/components/exchanges/row'
import { placeColumn } from '@/components/rankings/ranking'
import SvgIcon from '@/components/SvgIcon.vue'
import type { Column } from '@/components/table/column'
import type { Band } from '@/components/table/lines'

/**
 * A place of 0 stands for no number. Counting from 101 with the third exchange in trouble gives
 * 101, 102, 0, 104.
 */
export type RankedExchange = Exchange & { place: number }

/**
 * A missing rank counts as UNRANKED, and the comparison is strict, so neither gets a place.
 */
const hasPlace = ({ risk, rank = UNRANKED }: Exchange) => rank < UNRANKED && risk !== COMPLAINED_OF && risk !== CLOSED

/** Numbers the exchanges from `first` on. One in trouble is counted, but shows no number. */
export const numbered = (exchanges: readonly Exchange[], first: number): RankedExchange[] =>
  exchanges.map((exchange, at) => ({ ...exchange, place: hasPlace(exchange) ? first + at : 0 }))

export const rankingColumns: Column<RankedExchange>[] = [placeColumn, c.name, c.grade, c.volume, c.change, c.assets, c.pairs, c.popularity, c.week]

export const warningBands: Band<Exchange>[] = [
  { opens: ({ risk }) => risk === COMPLAINED_OF, content: () => h('span', { id: 'riskTip' }, ['风险提示区', riskMark(COMPLAINED_OF)]) },
  { opens: ({ risk }) => risk === CLOSED, content: () => h('span', { id: 'stopOperationTip' }, ['停止运营区', riskMark(CLOSED)]), tone: 'info' },
  {
    // The default is 0 here, unlike in hasPlace: a missing rank must not open the warning band. A
    // rank of exactly UNRANKED has no place and opens no band either.
    opens: ({ rank = 0 }) => rank > UNRANKED,
    content: () => h('span', { id: 'dangerTip' }, [
      h(SvgIcon, { iconClass: 'ic_tips_yellow' }),
      '以下平台未参与排名，可能有更大未知风险，请注意风险控制（Marlitovex收录交易平台的信息仅供学习研究，不作为投资建议）',
    ]),
  },
]
