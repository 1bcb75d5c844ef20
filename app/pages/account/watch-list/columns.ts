/*
 * Describes the columns of the watch list as data for the shared table. The leading ones hold
 * place, name and latest price, the optional ones are picked by the user through column-choice.ts,
 * and two more hold the chart link and the remove button. The columns read rows of type Watched:
 * names and most daily figures come from the loaded entry, while prices come from the fields
 * beside it that pushes replace.
 */
import { h } from 'vue'
import { shownRange } from '@/components/candles/day-range'
import { priceFigure } from '@/components/cells/figures'
import { coinPath } from '@/components/coins/coin'
import { inUnit, priceColumns } from '@/components/coins/columns'
import RemoveButton from '@/components/controls/RemoveButton.vue'
import SvgIcon from '@/components/SvgIcon.vue'
import { shownPlace, type Column, type NameValue, type View } from '@/components/table/column'
import { amountText, indexText } from '@/core/amount'
import { shortPercentText, type Numeric } from '@/core/format'
import { $replacePairsTitle } from '@/core/pairs'
import type { Watched } from './watched'

/**
 * What is shown is also what is sorted by. A column that replaces value after spreading this, as
 * turnover_rate does with a text, still sorts by the number.
 */
const figure = (title: Column<Watched>['title'], width: number, value: (row: Watched) => Numeric) =>
  ({ title, width, align: 'right', kind: 'amount', value, sort: value }) as const

/** The columns among which the user chooses, by the service's names for them and in its usual order. */
export const optional = {
  last: { ...figure('平台价格', 96, row => row.ownPrice), unit: 'local' },
  volume: { ...figure(inUnit('24H额'), 86, row => row.entry.volume), kind: 'movingAmount' },
  amount: { ...figure('24H量', 90, row => row.entry.amount), kind: 'movingAmount', unit: 'local' },
  turnover_rate: { ...figure('24H换手', 90, row => row.entry.turnover_rate), kind: 'text', value: row => shortPercentText(row.entry.turnover_rate) },
  high: figure(inUnit('24H高'), 114, row => shownRange(row).high),
  low: figure(inUnit('24H低'), 114, row => shownRange(row).low),
  changerate: { ...priceColumns.change, width: 80 },
} satisfies Record<string, Column<Watched>>

/**
 * These names are compared with what the service returns and are sent back to it, so renaming a
 * key loses that column from saved choices.
 */
export type Field = keyof typeof optional

/**
 * With a chart and a market the name is built as a pair: ETH in BTC reads 'ETH/BTC', unless
 * $replacePairsTitle rewords the symbol. Otherwise the name worked out in watchedOf stands.
 */
function nameOf({ entry, name }: Watched): NameValue {
  const { coincode, logo, symbol, market, platform, platform_name, title, show_kline } = entry
  return {
    to: coinPath(coincode),
    logo,
    name: show_kline && market ? `${$replacePairsTitle(symbol)}/${market}` : name,
    note: platform ? [platform_name, title].filter(Boolean).join(' ') : '全球指数',
    title: show_kline && title || undefined,
  }
}

const noted = (text: string, note: string) => h('span', { class: 'still-price' }, [text, h('small', note)])

/** A quote that has stopped stays in its dollars, and says so: today's rate would make a price that it never had. */
function latestPrice({ entry, price, move }: Watched, { unit, units }: View) {
  // watchedOf turns a missing price into 0, so this has to come before the price is formatted. A
  // pair isn't stopped here even at 0.
  if (!entry.platform && !price) return noted('--', '暂无数据')
  // Only an explicit false counts as stopped; an entry without the mark is shown as live.
  if (entry.is_refresh === false) return noted(amountText({ num: price, unit: 'usd', type: 3 }, units), '行情不更新')
  return priceFigure(indexText({ num: price, unit }, units), price, move)
}

/**
 * A price of 0 stands for none, so it goes to the sort as null and not as a number.
 */
export const leading: Column<Watched>[] = [
  { ...shownPlace(), sort: row => row.place },
  { title: '币种', width: 140, kind: 'name', value: nameOf },
  { title: inUnit('最新价'), width: 124, align: 'right', kind: 'own', value: latestPrice, sort: row => row.price || null },
]

/** Its title opens the editor of the columns, its cells remove their entries. */
export const editColumn = (edit: () => void, remove: (row: Watched) => void): Column<Watched> => ({
  // A function, so that a new button node is made each time it is called; a Vue node shouldn't be
  // mounted in two places.
  title: () => h('button', { class: 'edit-columns', onClick: edit }, [h(SvgIcon, { iconClass: 'ic_edit_columns' }), '编辑']),
  width: 62, align: 'center', kind: 'own',
  value: row => h(RemoveButton, { class: 'table-icon remove-entry', onRemove: () => remove(row) }),
})

export const klineColumn: Column<Watched> = {
  title: 'K线', width: 45, align: 'center', kind: 'icon',
  // The code is encoded because it becomes one part of a path, where a slash would split it.
  value: ({ entry }) => ({ to: entry.show_kline ? `/kline/${encodeURIComponent(entry.code)}` : undefined, icon: 'candle-stick-solid', label: 'K线' }),
}
