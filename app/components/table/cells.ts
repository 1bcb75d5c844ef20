import { h, withDirectives, type VNodeChild } from 'vue'
import { amountFigure, changeFigure, directionColour, priceFigure } from '@/components/cells/figures'
import { vMove } from '@/components/cells/flash'
import GradeBar from '@/components/cells/GradeBar.vue'
import { marks } from '@/components/cells/marks'
import People from '@/components/cells/People.vue'
import Sparkline from '@/components/cells/Sparkline.vue'
import Stars from '@/components/cells/Stars.vue'
import TradeLink from '@/components/cells/TradeLink.vue'
import HoverTip from '@/components/HoverTip.vue'
import SvgIcon from '@/components/SvgIcon.vue'
import { followLink, hrefOf } from '@/core/address'
import { amountText, indexText } from '@/core/amount'
import { changeText, exactChangeText } from '@/core/change'
import { format, formatPercent, type Numeric } from '@/core/format'
import { $transImg } from '@/core/images'
import type { CellKind, CellValues, Column, ColumnOf, NameValue, Tag, View } from './column'

// A table has a thousand cells and is drawn again with every price that moves. So a cell is a function that
// gives its bare elements; components are only the kinds that remember something or that a new price mostly leaves as they are.

type Cell<Kind extends CellKind> = (value: CellValues[Kind], view: View) => VNodeChild

const UNRANKED = 999999
const SPARKLINE = [50, 16] as const

const amount = (num: Numeric, { unit, units }: View) => amountFigure(amountText({ num, unit }, units))

const place = (place: number) => h('span', { class: 'tableNum' }, place && place < UNRANKED ? place : '--')

/** A link in a row that leads somewhere else: its click isn't the row's. */
function link(to: string, props: object, content: VNodeChild[]) {
  const href = hrefOf(to)
  if (!href) return h('span', props, content)
  const open = (event: MouseEvent) => {
    event.stopPropagation()
    followLink(event, href)
  }
  return h('a', { ...props, href, onClick: open }, content)
}

/** The empty title keeps that of the link away from the tip. */
const tag = ({ text, tip, hasMore }: Tag) => h(HoverTip, { class: 'tag', title: '', width: hasMore ? 252 : undefined }, {
  default: () => text,
  tip: () => hasMore ? [tip, h('span', { class: 'tip-more' }, '查看更多')] : tip,
})

const name = ({ to, logo, name, note, title = name, tags = [], noteTag }: NameValue) => link(to, { class: 'table-name', title }, [
  logo && h('img', { class: 'coinLogo', loading: 'lazy', src: $transImg(logo), alt: '' }),
  h('span', [h('b', name || '--'), tags.map(tag), h('small', [note, noteTag && tag(noteTag)])]),
])

const change = (change: Numeric) => change == null ? '--' : changeFigure(changeText(change))

/** Width of a count's part of the bar; the smallest still has room for the count. */
const partOf = (count: number, all: number) => `width: ${100 * Math.max(count / all, 0.15)}%`

const stages = ['未开始', '进行中', '已结束']

const cells: { [Kind in CellKind]: Cell<Kind> } = {
  place,
  movedPlace: ({ place: at, climbed }) => [
    place(at),
    climbed !== 0 && h('span', { class: ['climbed', climbed > 0 ? 'up' : 'down'] }, Math.abs(climbed)),
  ],
  name,
  amount,
  movingAmount: (num, view) => withDirectives(amount(num, view), [[vMove, Number(num)]]),
  price: ({ price, move }, { unit, units }) => priceFigure(indexText({ num: price, unit }, units), price, move),
  count: value => format(value),
  supply: ({ supply, mineable, forked }) => [
    format(supply),
    Number(supply) > 0 && !mineable && '*',
    forked && h('i', { class: 'icon-ifo', title: 'IFO' }, 'IFO'),
  ],
  change,
  exactChange: change => changeFigure(exactChangeText(change)),
  rate: rate => Number(rate) ? `${Number(Number(rate).toFixed(4))}%` : '--',
  sparkline: ({ prices, change }) => h(Sparkline, { data: prices, size: SPARKLINE, color: Number(change) < 0 ? 'var(--red)' : 'var(--green)' }),
  stars: num => h(Stars, { num }),
  heat: level => marks('hot', level, false, 3),
  icon: ({ to, icon, label }) => to && link(to, { 'class': 'table-icon', 'aria-label': label }, [h(SvgIcon, { iconClass: icon })]),
  // no gain is one too: +0.0%
  gain: gain => h('span', { class: directionColour(Number(gain) || 0) }, Number(gain) ? formatPercent(gain) : '+0.0%'),
  grade: num => h(GradeBar, { num }),
  popularity: num => h(People, { num }),
  leader: ({ name, change: rate }) => h('span', { class: 'leader' }, [h('span', { class: 'dot', title: name }, name), change(rate)]),
  riseFall: ({ risen, fallen }) => h('span', { class: 'barChart' }, [
    risen > 0 && h('i', { class: 'risen', style: partOf(risen, risen + fallen) }, risen),
    fallen > 0 && h('i', { class: 'fallen', style: partOf(fallen, risen + fallen) }, fallen),
  ]),
  platform: ({ name, isFirst }) => h('span', { class: ['platform', isFirst && 'IEOfirst2'] }, [h('span', { class: 'dot', title: name }, name || '--')]),
  progress: stage => stage === undefined ? '--' : h('span', { class: `stage stage${stage}` }, stages[stage]),
  trade: address => h(TradeLink, { dataList: address, noList: true }),
  text: text => text || text === 0 ? text : '--',
  own: content => content,
}

/** What a column shows of a row. */
function contentOf<Row, Kind extends CellKind>(column: ColumnOf<Row, Kind>, row: Row, view: View): VNodeChild {
  const cell: Cell<Kind> = cells[column.kind]
  return cell(column.value(row, view), column.unit ? { ...view, unit: column.unit } : view)
}

/** The cells of a row. */
export const RowCells = <Row>({ columns, row, view }: { columns: readonly Column<Row>[], row: Row, view: View }) =>
  columns.map((column, place) => h('td', { key: place, class: column.align }, [contentOf(column, row, view)]))
