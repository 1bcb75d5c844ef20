/*
 * Declares the narrow columns of the side boxes, for the same rows as the full tables. To save
 * width, two figures share a cell through twoLines, and prices pass through narrowPrice.
 */
import { h } from 'vue'
import { clamp } from 'es-toolkit'
import { changeCell } from '@/components/table/cells'
import type { Column } from '@/components/table/column'
import { format } from '@/core/format'
import { daysAhead, formatDates, stampText } from '@/core/time'
import { coinCell, pledgeCell, priceText, twoLines } from '../offers/cells'
import type { ListedPair, Mined, Sale } from '../offers/offers'

const coin = { title: '币种', width: 122, kind: 'own' } as const
const middle = { width: 88, align: 'right', kind: 'own' } as const
const time = { title: '开始时间', width: 78, align: 'right', kind: 'own' } as const

/**
 * Today is 0 days ahead and yesterday -1, so the negated number picks the word from the list. Any
 * other day finds nothing there and falls back to the stamp.
 */
const dayText = (seconds: number) => ['今天', '昨天'][-daysAhead(seconds * 1000)] ?? stampText(seconds)
/**
 * A time of 0 means none is known: the first line shows "--" and the second stays empty.
 */
const start = (seconds: number) => twoLines(seconds ? formatDates(seconds * 1000) : '--', seconds ? stampText(seconds, 'hh:mm') : '')

/** More than ten decimals would run into the coin's name: a tiny price is rounded, and told whole under the pointer. */
function narrowPrice(price = 0) {
  // The logarithm tells where the first digit stands. For 0.00001234 it rounds down to -5, so 6
  // digits are kept and the last one is the tenth decimal. The clamp keeps the count between 3 and
  // 8, and also catches the -Infinity of a price of 0.
  const digits = clamp(11 + Math.floor(Math.log10(Math.abs(price))), 3, 8)
  return h('span', { title: priceText(price) }, priceText(price.toPrecision(digits)))
}

export const pairColumns: readonly Column<ListedPair>[] = [
  { ...coin, value: pair => coinCell(pair, pair.tickertype === 1) },
  { ...middle, title: '最新价($)/24H涨幅', value: pair => twoLines(narrowPrice(pair.price), changeCell(pair.change_percent)) },
  { ...time, title: '上币时间', value: pair => dayText(pair.change_time) },
]

/**
 * The second line names the platform here, in place of the coin's full name.
 */
export const saleColumns: readonly Column<Sale>[] = [
  { ...coin, value: sale => coinCell({ ...sale, fullname: sale.platform_name }) },
  { ...middle, title: '发售价格($)/数量', value: sale => twoLines(narrowPrice(sale.issueprice), format(sale.totalsupply)) },
  { ...time, value: sale => start(sale.presaletime) },
]

/**
 * The box has room for fewer pledges than the full table, so the tip appears from the third one
 * on.
 */
export const miningColumns: readonly Column<Mined>[] = [
  { ...coin, title: '挖矿币种', width: 106, value: mined => coinCell(mined) },
  { ...middle, title: '质押币种', width: 104, value: mined => pledgeCell(mined.pledges, 2) },
  { ...time, value: mined => start(mined.begintime) },
]
