/*
 * Declares, for the four kinds of market table, which columns stand in which order and where a
 * click on a row leads. The columns are copies of the shared pair columns, in which the keys after
 * the spread replace title, width or unit, so the shared ones stay as they are for other tables.
 * The options table has no rowTo, and the futures table leads to the K-line instead of the coin.
 */
import { h } from 'vue'
import { inUnit } from '@/components/coins/columns'
import { optionFigures, pairColumns as c, priceTitle, type PairTableKind } from '@/components/pairs/columns'
import { klinePath, type Pair } from '@/components/pairs/pair'
import SvgIcon from '@/components/SvgIcon.vue'
import type { Column } from '@/components/table/column'

/**
 * The parameter hides the outer name: inside, label is that of the pair. Its note is handed on as
 * the title too.
 */
const label = { ...c.label, title: '交易对', value: ({ label }) => ({ ...label, title: label.note }) } satisfies Column<Pair>
const bareLabel = { ...c.bareLabel, title: '交易对' }
const turnover = { ...c.turnover, title: inUnit('24H成交额'), width: 130 }
/**
 * Checking with satisfies gives pair its type, yet keeps the exact keys for the spreads below.
 */
const ownPrice = {
  title: '平台价', width: 110, align: 'right', kind: 'amount', value: pair => pair.ownPrice, sort: pair => pair.ownPrice,
} satisfies Column<Pair>

/** The tables of an exchange's markets. */
export const tables = {
  spot: {
    columns: [c.place, label, c.spotPrice, { ...ownPrice, unit: 'local' }, c.quantity, turnover, c.share, c.updated, 'star'],
    rowTo: pair => pair.label.to,
  },
  futures: {
    columns: [c.logo, bareLabel, { ...c.price, title: priceTitle }, c.change, c.turnover, c.openInterest, c.updated, c.kline],
    rowTo: klinePath,
  },
  options: {
    columns: [{ ...c.logo, title: () => h(SvgIcon, { iconClass: 'ic_currency_coin' }) }, { ...bareLabel, title: '名称', width: 200 }, ...optionFigures],
  },
  funds: {
    columns: [c.place, label, c.price, { ...ownPrice, title: inUnit('平台价') }, { ...c.quantity, title: '24H交易量' }, turnover, c.updated, 'star'],
    rowTo: pair => pair.label.to,
  },
} satisfies Record<string, PairTableKind>
