// The two lists of what an exchange discloses.
import { h } from 'vue'
import { directionColour } from '@/components/cells/figures'
import { coinPath } from '@/components/coins/coin'
import SvgIcon from '@/components/SvgIcon.vue'
import { shownPlace, type Column } from '@/components/table/column'
import type { ApiReply, Paged, PerPage } from '@/core/api/envelope'
import type { AssetCoinRow, AssetWalletRow } from '@/core/api/exchange-assets'
import { $copy } from '@/core/clipboard'
import { fractionText } from '@/core/format'
import type { Call } from '@/core/request'

/**
 * Describes a list for a table that knows nothing of its rows: Row ties the reply of `ask` to the
 * columns and keys, so a column written for coins cannot slip into the list of wallets.
 */
export interface AssetList<Row> {
  name: string
  /** Its own page, below that of the exchange. */
  page: string
  /**
   * The paging and the code of the exchange come from the caller, and the list adds only the
   * endpoint. The result may be undefined, so a caller has to allow for no reply.
   */
  ask: (call: Call, sends: PerPage & { exchangecode: string }) => Promise<ApiReply<Paged<Row>> | undefined>
  columns: Column<Row>[]
  rowKey: (row: Row) => string
  /**
   * Optional, since rows need not lead anywhere: coinList gives it and walletList does not.
   */
  rowTo?: (row: Row) => string
}

/**
 * Number.isFinite converts nothing, so undefined, NaN and a numeric string all fail and show as
 * '--'. A 0 passes and shows as 0.
 */
const isFigure = (value?: number): value is number => Number.isFinite(value)

/**
 * One getter serves both the cell and the sorting, so the order always follows the unformatted
 * number.
 */
const amount = <Row>(title: string, of: (row: Row) => number | undefined): Column<Row> =>
  ({ title, width: 115, align: 'right', kind: 'amount', value: of, sort: of })

/** Whole coins, with the sign and the colour of the unrounded change. */
const deltaCell = (delta?: number) => isFigure(delta)
  ? h('span', { class: directionColour(delta) }, `${delta > 0 ? '+' : ''}${delta.toFixed(0)}`)
  : '--'

/**
 * The three literal days keep the built field name within the fields of the row: delta(7) reads
 * delta_7d.
 */
const delta = (days: 1 | 7 | 30, tip?: string): Column<AssetCoinRow> => ({
  title: `${days}天持币量变化`, tip, width: 135, align: 'right', kind: 'own',
  // Sorting takes the raw number, as the cell is already rounded: 0.6 and 1.4 both show as +1, yet
  // keep their order.
  value: row => deltaCell(row[`delta_${days}d`]), sort: row => row[`delta_${days}d`],
})

export const coinList: AssetList<AssetCoinRow> = {
  name: '币种汇总',
  page: 'assets_disclosure',
  ask: (call, sends) => call('exchangeAssetCoins', sends),
  rowKey: ({ code, symbol }) => `${code} ${symbol}`,
  rowTo: row => coinPath(row.code),
  columns: [
    shownPlace(),
    { title: '币种', width: 125, kind: 'name', value: row => ({ to: coinPath(row.code), logo: row.logo, name: row.symbol }) },
    amount('持币数量', row => row.volume),
    amount('资产价值($)', row => row.amount),
    { title: '价值占比', width: 95, align: 'right', kind: 'text', value: row => fractionText(row.percent), sort: row => row.percent },
    delta(1, '当前最新持币数量对比昨天收盘持币数量的变化值'),
    delta(7),
    delta(30),
  ],
}

/**
 * The whole address stands in the title as well as in the text, and the button copies the value
 * from the row, not what is displayed. A row without an address gets neither.
 */
const addressCell = ({ walletaddr }: AssetWalletRow) => walletaddr
  ? h('span', { class: 'wallet-address' }, [
      h('span', { class: 'dot', title: walletaddr }, walletaddr),
      h('button', { 'type': 'button', 'aria-label': '复制', 'onClick': () => $copy(walletaddr) }, h(SvgIcon, { iconClass: 'ic_copy' })),
    ])
  : '--'

export const walletList: AssetList<AssetWalletRow> = {
  name: '钱包列表',
  page: 'wallet.html',
  ask: (call, sends) => call('exchangeAssetWallets', sends),
  // one address can be the exchange's on several nets
  rowKey: ({ walletaddr, mainnetname }) => `${walletaddr} ${mainnetname}`,
  columns: [
    shownPlace(),
    { title: '钱包地址', width: 500, kind: 'own', value: addressCell },
    { title: '主网', width: 130, kind: 'text', value: row => row.mainnetname },
    amount('资产价值($)', row => row.balance_usd),
    { title: '价值占比', width: 110, align: 'right', kind: 'text', value: row => fractionText(row.balance_ratio), sort: row => row.balance_ratio },
  ],
}
