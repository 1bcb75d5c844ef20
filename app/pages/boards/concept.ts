/*
 * Sets up the board that ranks concepts by their rise over a day or a week. The chosen tab goes to
 * the service as sort and comes back to the columns as period, which picks the last column's title
 * and figure.
 */
import { placeColumn } from '@/components/rankings/ranking'
import { sectorName, sectorPath, sectorsOf } from '@/components/rankings/sectors'
import { boardPage } from './frame/board'
import { countOfAll } from './texts'
import { leader } from './sector-cells'

/**
 * Its keys are the tab values, and titles needs the same ones: 'change_w' shows
 * change_week_percent under '7D涨幅'.
 */
const changes = { change: 'change_percent', change_w: 'change_week_percent' } as const
const titles = { change: '24H涨幅', change_w: '7D涨幅' }

export default boardPage({
  title: '概念涨幅排行榜',
  headCode: 'maxconcept',
  tabs: [{ value: 'change', text: '24小时' }, { value: 'change_w', text: '7天' }],
  switches: true,
  menus: [],
  pathOf: sectorPath,
  endpoint: 'rankingConcept',
  params: (sort: keyof typeof changes) => ({ page: 1, per_page: 30, sort }),
  read: ({ list }) => sectorsOf(list),
  // Only the last column depends on the period; the leaders and counts are read from the same
  // fields under both tabs.
  columns: (_, period) => [
    placeColumn,
    sectorName,
    { title: '领涨', width: 169, align: 'right', kind: 'own', value: row => leader(row.best, row.best_percent) },
    { title: '领跌', width: 169, align: 'right', kind: 'own', value: row => leader(row.worst, row.worst_percent) },
    { title: '上涨数/总数', width: 140, align: 'right', kind: 'text', value: row => countOfAll(row.rise_count, row.total_coin) },
    { title: '下跌数/总数', width: 140, align: 'right', kind: 'text', value: row => countOfAll(row.drop_count, row.total_coin) },
    { title: titles[period], width: 130, align: 'right', kind: 'change', value: row => row[changes[period]] },
  ],
})
