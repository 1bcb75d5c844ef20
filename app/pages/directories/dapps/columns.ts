/*
 * Defines the columns of the table of DApps. The columns of figures come from one builder, which
 * sets the 24h change, where a column has one, before the figure in the same cell. Sorting goes by
 * the raw figure and not by its text, so 12万 and 9000 compare as numbers.
 */
import { h } from 'vue'
import { directionColour } from '@/components/cells/figures'
import Sparkline from '@/components/cells/Sparkline.vue'
import type { Column } from '@/components/table/column'
import type { DappFigures, DappRow } from '@/core/api/dapps'
import { changeText } from '@/core/change'
import { dappPath, inCoin } from './dapp'

interface RankedDapp extends DappRow {
  /** Over all pages. */
  rank: number
}

/** What stands before a figure. Where there is neither a figure nor a change, one "--" is enough. */
export function changeBefore(figure: number | undefined, change: number | undefined): string {
  // A change of 0 is handled like a missing one. A figure of 10 then gets "-- " before it, while a
  // figure of 0 gets nothing, because the writer already turns that figure into "--".
  if (!change) return figure ? '-- ' : ''
  return `(${changeText(change)})`
}

type Write = (figure: number | undefined, dapp: DappRow) => string
/**
 * The || makes a count of 0 read "--", the same as a missing count.
 */
const plain: Write = count => String(count || '--')

function figure(title: string, width: number, field: keyof DappFigures, write: Write, changeField?: 'ActiveUsersChange24h' | 'VolumeChange24h'): Column<RankedDapp> {
  // Without a changeField this gives undefined and the cell holds the figure alone. The loose !=
  // null leaves the colour class off for both null and undefined, and Vue ignores the false that
  // then stands in the class list.
  const change = (dapp: DappRow) => changeField
    && h('span', { class: ['dapp-change', dapp[changeField] != null && directionColour(dapp[changeField])] }, changeBefore(dapp[field], dapp[changeField]))
  return { title, width, align: 'right', kind: 'own', value: dapp => [change(dapp), write(dapp[field], dapp)], sort: dapp => dapp[field] }
}

const trendColour = (change?: number) => `var(--${change === undefined ? 'gray545' : change > 0 ? 'green' : 'red'})`

/** The line is that of the users, its colour that of the week's volume. */
const trend = ({ ActiveUsersSpark, VolumeChange7d }: DappRow) => ActiveUsersSpark
  ? h(Sparkline, { data: ActiveUsersSpark.split(','), size: [80, 16], color: trendColour(VolumeChange7d) })
  : '--'

export const columns: Column<RankedDapp>[] = [
  { title: '#', width: 50, align: 'center', kind: 'place', value: ({ rank }) => rank, sort: ({ rank }) => rank },
  { title: '名称', width: 180, kind: 'name', value: dapp => ({ to: dappPath(dapp), logo: dapp.DappLogo, name: dapp.DappName ?? '' }) },
  { title: '类别', width: 60, kind: 'text', value: ({ CategoryName }) => CategoryName },
  figure('余额', 130, 'Balance', inCoin),
  figure('24H用户数', 150, 'ActiveUsers24h', plain, 'ActiveUsersChange24h'),
  figure('24H成交量', 190, 'Volume24h', inCoin, 'VolumeChange24h'),
  figure('7天成交量', 135, 'Volume7d', inCoin),
  figure('24H交易笔数', 115, 'Tx24h', plain),
  figure('7天交易笔数', 115, 'Tx7d', plain),
  { title: '7天指数趋势', width: 115, align: 'right', kind: 'own', value: trend },
]
