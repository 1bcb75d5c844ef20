// Platforms and projects as rows of one table.
import { h, type VNodeChild } from 'vue'
import Convert from '@/components/cells/Convert.vue'
import HoverTip from '@/components/HoverTip.vue'
import SvgIcon from '@/components/SvgIcon.vue'
import { changeCell } from '@/components/table/cells'
import type { Column } from '@/components/table/column'
import type { NftFigures, NftPlatform, NftProject, NftType } from '@/core/api/nft'
import { percentText, type Numeric } from '@/core/format'

/**
 * Rows on one page. pagesOf rounds up by it, so 21 rows fill 3 pages and 0 rows fill none.
 */
export const PAGE_SIZE = 10

/** How many pages so many rows fill; unknown stays unknown. */
export const pagesOf = (count?: number) => count === undefined ? undefined : Math.ceil(count / PAGE_SIZE)

export interface NftRow extends NftFigures, Pick<NftPlatform, 'asset' | 'asset_percent'>, Pick<NftProject, 'nftcount'> {
  /**
   * 0 for a platform and 1 for a project, as nftRowOf sets it. nftColumns relies on 0 being falsy
   * when it picks headings and columns.
   */
  type: NftType
  /** By which its history is asked for. */
  key: string
  name: string
  logo: string
  chain?: string
  users?: number
}

/**
 * Only a platform's record has the key "platform", and that decides the branch. The spread comes
 * first, so the fields named after it win: a platform keeps the logo it came with, a project shows
 * its icon instead. With ||, a user count of 0 gives way to usercount just as a missing one does.
 */
export const nftRowOf = (row: NftPlatform | NftProject): NftRow => 'platform' in row
  ? { ...row, type: 0, key: row.platform, name: row.platform_name, chain: row.publicchain, users: row.user || row.usercount }
  : { ...row, type: 1, key: row.id, logo: row.icon, chain: row.coin?.name, users: row.user || row.usercount }

/**
 * Two lines in one cell: the figure above goes through Convert, the smaller one beneath is shown
 * as it is given.
 */
const stacked = (num: Numeric, beneath: VNodeChild, prefix?: string) =>
  h('span', { class: 'stacked' }, [h(Convert, { num, unit: 'usd', prefix }), h('small', [beneath])])

type Figure = 'users' | 'amount' | 'traner' | 'volume'

/**
 * The type admits every key that ends in _change_percent, so it is up to the caller to name the
 * change that belongs to the figure. Sorting goes by the bare figure, as the cell itself is a
 * node.
 */
const withChange = (title: string, width: number, figure: Figure, change: Extract<keyof NftFigures, `${string}_change_percent`>): Column<NftRow> =>
  ({ title: `${title}/24H涨幅`, width, align: 'right', kind: 'own', value: row => stacked(row[figure], changeCell(row[change])), sort: row => row[figure] })

const assets: Column<NftRow> = {
  title: '资产总值/占比', width: 120, align: 'right', kind: 'own', value: row => stacked(row.asset, percentText(row.asset_percent), '$'), sort: row => row.asset,
}
const pieces: Column<NftRow> = {
  title: 'NFT个数', width: 120, align: 'right', kind: 'amount', unit: 'usd', value: row => row.nftcount, sort: row => row.nftcount,
}

function historyButton(open: () => void) {
  const onClick = (event: MouseEvent) => {
    // Keeps the click from also reaching a handler on the row around the button.
    event.stopPropagation()
    open()
  }
  return h('button', { 'class': 'table-icon', 'aria-label': '历史数据', onClick }, h(SvgIcon, { iconClass: 'ic_nft_data' }))
}

/** All columns but the place. */
export const nftColumns = (type: NftType, openHistory: (row: NftRow) => void): Column<NftRow>[] => [
  { title: type ? '项目' : '平台', width: 140, kind: 'name', value: ({ link = '', name, logo }) => ({ to: link, name, logo }) },
  { title: '公链', width: 120, kind: 'own', value: row => h('span', { class: 'chain' }, row.chain || '--') },
  { title: '分类', width: 80, kind: 'own', value: ({ category_name: text }) => text ? h(HoverTip, { text }, () => text) : '--' },
  type ? pieces : assets,
  withChange('用户数', 130, 'users', 'user_change_percent'),
  withChange('24H销量', 140, 'amount', 'amount_change_percent'),
  withChange('24H交易者数量', 175, 'traner', 'traner_change_percent'),
  withChange('24H成交额($)', 165, 'volume', 'volume_change_percent'),
  { title: '成交额占比', width: 100, align: 'right', kind: 'text', value: row => percentText(row.volume_percent), sort: row => row.volume_percent },
  { title: '历史数据', width: 75, align: 'right', kind: 'own', value: row => historyButton(() => openHistory(row)) },
]
