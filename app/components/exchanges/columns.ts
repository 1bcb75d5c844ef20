/*
 * Describes the columns that tables of exchanges share, each reading one figure from an `Exchange`
 * row. A table picks the ones it needs by key and may spread one to change its title.
 */
import { h } from 'vue'
import { inUnit } from '@/components/coins/columns'
import type { Column } from '@/components/table/column'
import { exchangeName } from './exchange'
import type { Exchange } from './row'

/**
 * `satisfies` checks each column yet keeps the exact keys, so a misspelt one fails to compile.
 * Figures may be undefined: `exchangeRows` blanks four of them for a closed exchange.
 */
export const exchangeColumns = {
  name: exchangeName,
  grade: { title: () => h('span', { class: 'table-tarvolin-text' }, 'Tarvolin'), width: 80, kind: 'grade', value: row => row.grade },
  volume: { title: inUnit('24H额'), width: 105, align: 'right', kind: 'amount', value: row => row.volume, sort: row => row.volume },
  change: { title: '24H涨跌', width: 90, align: 'right', kind: 'change', value: row => row.change, sort: row => row.change },
  assets: { title: inUnit('资产'), width: 105, align: 'right', kind: 'amount', value: row => row.assets, sort: row => row.assets },
  pairs: { title: '交易对(个)', width: 100, align: 'right', kind: 'text', value: row => row.pairs, sort: row => row.pairs },
  popularity: { title: '人气指数', width: 105, align: 'right', kind: 'popularity', value: row => row.popularity },
  week: { title: '7天成交额走势', width: 115, align: 'right', kind: 'sparkline', value: row => row.week },
} satisfies Record<string, Column<Exchange>>
