/*
 * Turns the rows of the OTC endpoint into exchanges with four fields of their own, and lays out
 * the table that shows them. The columns take their row type from otcExchangeOf, so a field added
 * there is at once known to them.
 */
import { h } from 'vue'
import { exchangeColumns as c } from '@/components/exchanges/columns'
import { exchangeOf } from '@/components/exchanges/row'
import { shownPlace, type Column } from '@/components/table/column'
import { rowsOf } from '@/core/api/envelope'
import type { OtcExchangeRow } from '@/core/api/otc'

/**
 * rowsOf makes a list of the payment methods, so the column can ask for its length.
 */
export const otcExchangeOf = (row: OtcExchangeRow) => ({
  ...exchangeOf(row), coins: row.otc_count, buyers: row.market_buyer_count, sellers: row.market_seller_count, payments: rowsOf(row.payment_methods),
})

const paymentIcon = (address: string) => h('img', { class: 'coinLogo', src: `${address}?v=1`, alt: '' })

export const otcColumns: Column<ReturnType<typeof otcExchangeOf>>[] = [
  shownPlace(),
  c.name,
  c.grade,
  c.assets,
  { ...c.popularity, width: 125, align: 'center' },
  { title: 'OTC币种', width: 95, align: 'center', kind: 'count', value: row => row.coins, sort: row => row.coins },
  {
    title: '商家(买/卖)', tip: '采集了BTC和USDT的做市商', width: 125, align: 'center', kind: 'text',
    // A count of 0 reads like an unknown one: 12 buyers and no sellers give 12/--. Sorting goes by
    // the buyers alone.
    value: ({ buyers, sellers }) => `${buyers || '--'}/${sellers || '--'}`, sort: row => row.buyers,
  },
  {
    title: '支付方式', width: 100, align: 'center', kind: 'own',
    value: ({ payments }) => payments.length ? h('span', { class: 'payments' }, payments.map(paymentIcon)) : '--',
  },
]
