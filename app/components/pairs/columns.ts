/*
 * Describes as data how spot, futures, option and fund pairs are shown in tables. One set of
 * columns reads the common Pair shape, and each table picks from it in its own order, spreading a
 * column to change its title, width or value. A column either names a kind and hands over a value
 * for it, or builds its own nodes. Where a column can be sorted, it goes by a plain number of the
 * pair, not by the text of the cell.
 */
import { h } from 'vue'
import { reportClick } from '@/components/ads/report-click'
import { amountFigure } from '@/components/cells/figures'
import { logo } from '@/components/cells/logo'
import { inUnit } from '@/components/coins/columns'
import SvgIcon from '@/components/SvgIcon.vue'
import { placeCell } from '@/components/table/cells'
import type { Column, View } from '@/components/table/column'
import { asSent, format, percentText } from '@/core/format'
import { tradeMark } from './marks'
import { klinePath, type Pair } from './pair'
import { priceText } from './price'

/** "star" stands for the column in which a pair is followed: the table makes it. */
type PairColumn = Column<Pair> | 'star'

/**
 * Does nothing for a pair without a promotion or without its url, so the label column can call it
 * for whatever pair is opened.
 */
export function reportPromotion({ promotion }: Pair) {
  if (promotion?.url) reportClick(promotion.url, promotion.adId)
}

/**
 * The promotion is tested first because a promoted pair has no number: it would otherwise come out
 * as 0. The three pairs that lead below it get their number in a style of their own.
 */
function place({ promotion, leads, place = 0 }: Pair) {
  if (promotion) return h(SvgIcon, { class: 'tableNum1111', iconClass: 'ic_promoted' })
  return leads ? h('span', { class: 'tableNum2222' }, place) : placeCell(place)
}

/**
 * A function, since the heading changes with the chosen unit. In "local" each price stands in its
 * own quote currency, so no single unit could be named.
 */
export const priceTitle = (view: View) => view.unit === 'local' ? '平台价格' : inUnit('最新价')(view)

const amount = (title: string, value: (pair: Pair) => number | undefined) =>
  ({ title: inUnit(title), width: 115, align: 'right', kind: 'amount', value, sort: value }) satisfies Column<Pair>

/** What a list can say of a pair. A table takes the columns that it shows, in its order. */
export const pairColumns = {
  place: { title: '#', width: 55, kind: 'own', value: place },
  logo: { title: '#', width: 40, kind: 'own', value: ({ label }) => logo(label.logo) },
  label: { title: '交易平台', width: 150, kind: 'name', value: pair => ({ ...pair.label, onOpen: () => reportPromotion(pair) }) },
  /** Beside a column of logos. */
  bareLabel: { title: '交易平台', width: 180, kind: 'name', value: ({ label: { to, name, note } }) => ({ to, name, note }) },
  grade: { title: 'Tarvolin', width: 95, kind: 'grade', value: pair => pair.grade },
  spotPrice: {
    title: priceTitle, width: 115, align: 'right', kind: 'own', value: (pair, view) => amountFigure(priceText(pair, view)), sort: pair => pair.price,
  },
  price: amount('最新价', pair => pair.price),
  change: { title: '24H涨幅', width: 115, align: 'right', kind: 'change', value: pair => pair.change, sort: pair => pair.change },
  quantity: {
    title: '24H成交量', width: 120, align: 'right', kind: 'own', sort: pair => pair.quantity,
    // Vue draws nothing for undefined or false, so a pair with neither mark nor exclusion shows
    // its quantity alone. The star tells that its turnover is missing from the totals.
    value: ({ quantity, mark, isExcluded }) => [format(quantity), mark && tradeMark(mark), isExcluded && '*'],
  },
  turnover: amount('24H额', pair => pair.turnover),
  openInterest: amount('持仓额', pair => pair.openInterest),
  share: { title: '占比', width: 80, align: 'right', kind: 'text', value: pair => percentText(pair.share), sort: pair => pair.share },
  updated: { title: '更新时间', width: 90, align: 'right', kind: 'text', value: pair => pair.updated?.() },
  kline: { title: '', width: 40, kind: 'icon', value: pair => ({ to: klinePath(pair), icon: 'candle-stick-solid', label: 'K线' }) },
} satisfies Record<string, Column<Pair>>

/**
 * The columns are checked with satisfies and not annotated, so each keeps its own type and key.
 * That lets the options table call the value of bareLabel with a pair alone.
 */
const c = pairColumns

/** The columns of options that follow their name. */
export const optionFigures: PairColumn[] = [
  amount('成交额', pair => pair.turnover),
  { title: '成交量', width: 100, align: 'right', kind: 'text', value: pair => asSent(pair.quantity), sort: pair => pair.quantity },
  c.openInterest,
  { title: '距离行权还剩', width: 120, align: 'right', kind: 'text', value: pair => pair.exercised?.() },
  { ...c.share, width: 110, kind: 'rate', value: pair => pair.share, tip: '交易对持仓额占期货总持仓额的比例', sort: pair => pair.openInterest },
  c.updated,
]

/** A table of pairs: its columns, and where a click on a row leads. */
export interface PairTableKind {
  columns: readonly PairColumn[]
  /**
   * May be left out, as for options, and may give undefined for a single pair, as for a promoted
   * one with a url: such a row leads nowhere.
   */
  rowTo?: (pair: Pair) => string | undefined
}

/** The tables of a coin's markets. */
export const coinTables = {
  spot: {
    columns: [c.place, c.label, c.grade, c.spotPrice, c.quantity, c.turnover, c.share, c.updated, 'star', c.kline],
    // only its link leads to an advertiser
    rowTo: pair => pair.promotion?.url ? undefined : pair.label.to,
  },
  futures: {
    columns: [c.logo, c.bareLabel, { ...c.price, title: priceTitle }, c.change, c.turnover, c.openInterest, c.updated, c.kline],
    // klinePath gives undefined for a pair without a chart, and the row then leads to the
    // exchange.
    rowTo: pair => klinePath(pair) ?? pair.label.to,
  },
  options: {
    columns: [c.logo, { ...c.bareLabel, value: pair => ({ ...c.bareLabel.value(pair), title: pair.label.note }) }, ...optionFigures],
  },
  funds: {
    columns: [c.place, c.label, c.grade, c.price, { ...c.quantity, title: '24H交易量' }, c.turnover, c.updated, 'star'],
    // coinFundPair never sets hasKline, so there is no chart to prefer here.
    rowTo: pair => pair.label.to,
  },
} satisfies Record<string, PairTableKind>
