/*
 * Describes the tables of the search results as data: columns for coins and for exchanges, each
 * with a title, a width, a kind and a function that reads the cell's value from a row. Wallets get
 * no columns here; their rows are reshaped into the common wallet row instead. Cells of the kind
 * `own` are given ready-made content rather than a plain value.
 */
import { h } from 'vue'
import { logo } from '@/components/cells/logo'
import { coinPath } from '@/components/coins/coin'
import { inUnit } from '@/components/coins/columns'
import { CLOSED, markedName, tradeTypeIcons } from '@/components/exchanges/marks'
import { shownPlace, type Column } from '@/components/table/column'
import type { FoundCoin, FoundExchange, FoundWallet } from '@/core/api/search'
import type { WalletRow } from '@/core/api/wallets'
import { format } from '@/core/format'

export const coinColumns: readonly Column<FoundCoin>[] = [
  shownPlace(),
  {
    title: '币种', width: 150, kind: 'name',
    // The native name goes before the general one as the note; an empty one falls through to
    // `coinname`.
    value: coin => ({ to: coinPath(coin.coincode), logo: coin.coinlogo, name: coin.symbol, note: coin.native_name || coin.coinname }),
  },
  { title: inUnit('流通市值'), width: 100, align: 'right', kind: 'amount', value: coin => coin.market_value },
  {
    title: '流通数量', width: 165, align: 'right', kind: 'text',
    // A supply of 0 or a missing one leaves the cell empty instead of showing a zero.
    value: ({ circulatingsupply: supply }) => supply ? format(supply, false, true) : '',
  },
  { title: '流通率', width: 85, align: 'right', kind: 'rate', value: coin => coin.circulationrate },
  { title: inUnit('全球指数'), width: 120, align: 'right', kind: 'amount', value: coin => coin.price },
  { title: inUnit('24H额'), width: 100, align: 'right', kind: 'amount', value: coin => coin.volume },
  { title: '24H涨幅', width: 95, align: 'right', kind: 'change', value: coin => coin.change_percent },
]

/** The last figures of an exchange that has closed are none any more. */
const whileOpen = (field: 'assets' | 'pairs') => (exchange: FoundExchange) => exchange.risk_level === CLOSED ? undefined : exchange[field]

/**
 * Assets and pairs use `whileOpen` for sorting as well as for showing, so a closed exchange isn't
 * ranked by figures that its cells hide. Columns without `sort` name no value to sort by.
 */
export const exchangeColumns: readonly Column<FoundExchange>[] = [
  shownPlace(),
  {
    title: '交易所', width: 160, kind: 'own',
    // The Chinese name is preferred, the general one stands in when it is empty.
    value: row => markedName({ code: row.platform, name: row.platform_name_zh || row.platform_name, logo: row.platform_logo, risk: row.risk_level }),
  },
  { title: 'Tarvolin', width: 93, align: 'right', kind: 'grade', value: row => row.tarvolin },
  { title: inUnit('资产'), width: 110, align: 'right', kind: 'amount', value: whileOpen('assets'), sort: whileOpen('assets') },
  { title: '交易对(个)', width: 105, align: 'center', kind: 'text', value: whileOpen('pairs'), sort: whileOpen('pairs') },
  { title: '交易类型', width: 110, align: 'right', kind: 'own', value: row => tradeTypeIcons(row.labels_id) },
  { title: '人气指数', width: 120, align: 'right', kind: 'popularity', value: row => row.hotindex, sort: row => row.hotindex },
  {
    title: '所属国家', width: 117, align: 'right', kind: 'own',
    // Without an area the text is 未知, "unknown"; the flag is added only if the row has a picture
    // for it.
    value: ({ area, arealogo }) => h('span', { class: 'country' }, [area || '未知', arealogo && logo(arealogo)]),
  },
]

/**
 * Keeps all fields of the found wallet and adds those that WalletRow names differently. The spread
 * comes first, so the added ones win if a name occurs twice.
 */
export const walletOf = (row: FoundWallet): WalletRow =>
  ({ ...row, id: row.wallet_id, name: row.wallet_name, logo: row.wallet_logo, defi: row.is_decentration })
