/*
 * Builds the column list for the table of projects in one zone. The place, name, category and
 * locked amount come first for every chain, then the columns that `chain.columns` names, in its
 * order. Most figures pass through `figure`, which ties a title to one field of the row and lets
 * the table sort by it.
 */
import { h } from 'vue'
import { inUnit } from '@/components/coins/columns'
import { shownPlace, type Column } from '@/components/table/column'
import type { DefiLockupRow } from '@/core/api/defi'
import { projectPath, type Chain } from '../chains'
import { sortedFigure } from '../columns'
import ShareBar from './ShareBar.vue'

type LockColumn = Column<DefiLockupRow>

/**
 * The width follows the spread, so 200 replaces one that `sortedFigure` may set.
 */
const figure = (title: LockColumn['title'], kind: 'amount' | 'change' | 'text', field: 'volume' | 'changerate' | 'dealvolume' | 'address'): LockColumn =>
  ({ ...sortedFigure<DefiLockupRow>(title, kind, row => row[field]), width: 200 })

/** The columns of a zone's table. `highestShare` is read as the cells are drawn, so that the reader's order outlasts a refresh. */
export function lockColumns(chain: Chain, highestShare: () => number): LockColumn[] {
  const own: Record<Chain['columns'][number], LockColumn> = {
    today: figure('今日涨幅', 'change', 'changerate'),
    change: figure('24H锁仓涨幅', 'change', 'changerate'),
    trades: figure(inUnit('24H交易额'), 'amount', 'dealvolume'),
    addresses: figure('24H地址数', 'text', 'address'),
    share: {
      title: '占比', width: 280, align: 'right', kind: 'own',
      // Only a missing share is written as "--"; a share of 0 still gets its bar.
      value: ({ percentage }) => percentage === undefined ? '--' : h(ShareBar, { num: percentage, highestVal: highestShare() }),
    },
  }
  return [
    shownPlace(),
    { title: '名称', width: 260, kind: 'name', value: ({ code, name, logo }) => ({ to: projectPath(chain, code), name, logo }) },
    { title: '分类', width: 140, kind: 'own', value: ({ typename }) => typename || chain.noCategory },
    figure(inUnit('锁仓'), 'amount', 'volume'),
    ...chain.columns.map(name => own[name]),
  ]
}
