/*
 * Reads the lending platforms from the service's list and lays out their table. Rows pass through
 * `readLenders` first, which drops one platform by its code, and the columns then draw what is
 * left.
 */
import { inUnit } from '@/components/coins/columns'
import { exchangePath } from '@/components/exchanges/exchange'
import { shownPlace, type Column } from '@/components/table/column'
import type { LendingPlatformRow } from '@/core/api/defi-lists'
import { rowsOf, type List } from '@/core/api/envelope'
import { sortedFigure } from '../columns'

/** The service counts this exchange among the lenders. */
export const readLenders = (list: List<LendingPlatformRow>) => rowsOf(list).filter(({ platform }) => platform !== 'uniswap')

/**
 * Goes by the platform's code, not by the name that is shown.
 */
export const lenderPath = ({ platform }: LendingPlatformRow) => exchangePath(platform)

/**
 * Loans and deposits carry no sort key here, while the three changes get theirs from
 * `sortedFigure`. The category is the same text in each row.
 */
export const lenderColumns: Column<LendingPlatformRow>[] = [
  shownPlace(),
  { title: '名称', width: 220, kind: 'name', value: row => ({ to: lenderPath(row), logo: row.logo, name: row.platform_name }) },
  { title: '分类', width: 100, kind: 'text', value: () => '借贷' },
  { title: inUnit('借贷价值'), width: 160, align: 'right', kind: 'amount', value: row => row.loan },
  { title: inUnit('存储价值'), width: 160, align: 'right', kind: 'amount', value: row => row.volume },
  sortedFigure('今日涨幅', 'change', row => row.changerate, '今日涨幅、3D涨幅、7D涨幅都为存储价值的涨幅'),
  sortedFigure('3D涨幅', 'change', row => row.changerate3day),
  sortedFigure('7D涨幅', 'change', row => row.changerate7day),
]
