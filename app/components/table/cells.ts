import { defineComponent, h, withDirectives, withMemo, type VNode, type VNodeChild } from 'vue'
import { TRADE_AD } from '@/components/ads/report-click'
import { changeFigure, directionColour, priceFigure } from '@/components/cells/figures'
import { vMove } from '@/components/cells/flash'
import GradeBar from '@/components/cells/GradeBar.vue'
import { logo as logoOf } from '@/components/cells/logo'
import People from '@/components/cells/People.vue'
import Sparkline from '@/components/cells/Sparkline.vue'
import Stars from '@/components/cells/Stars.vue'
import TradeLink from '@/components/cells/TradeLink.vue'
import { vWritten } from '@/components/cells/written'
import { pressWithin } from '@/components/controls/press'
import HoverTip from '@/components/HoverTip.vue'
import SvgIcon from '@/components/SvgIcon.vue'
import { $dealAlink, hrefOf } from '@/core/address'
import { amountText, indexText } from '@/core/amount'
import { changeText } from '@/core/change'
import { format, formatPercent, percentText, type Numeric } from '@/core/format'
import { isCurrency, unitsFor, type UnitCode } from '@/core/units'
import type { CellKind, CellValues, Column, ColumnOf, NameValue, StarValue, Tag, View } from './column'

// A table has a thousand cells and is drawn again with every price that moves. So a cell is a function that
// gives its bare elements; components are only the kinds that remember something or that a new price mostly leaves as they are.

type Cell<Kind extends CellKind> = (value: CellValues[Kind], view: View) => VNodeChild

const UNRANKED = 999999
const SPARKLINE = [50, 16] as const

const amount = (num: Numeric, view: View) =>
  withDirectives(h('span', { class: 'convert' }), [[vWritten, () => amountText({ num, unit: view.unit }, view.units)]])

export const placeCell = (place: number) => h('span', { class: 'tableNum' }, place && place < UNRANKED ? place : '--')

/** A link in a row that leads somewhere else: its click isn't the row's. */
export function rowLink(to: string, props: object, content: VNodeChild[]) {
  const href = hrefOf(to)
  if (!href) return h('span', props, content)
  const open = (event: MouseEvent) => {
    event.stopPropagation()
    $dealAlink(event, href)
  }
  return h('a', { ...props, href, onClick: open }, content)
}

/** The empty title keeps that of the link away from the tip. */
const tag = ({ text, tip, hasMore }: Tag) => h(HoverTip, { class: 'tag', title: '', width: hasMore ? 252 : undefined }, {
  default: () => text,
  tip: () => hasMore ? [tip, h('span', { class: 'tip-more' }, '查看更多')] : tip,
})

const name = ({ to, name, note, title = name, tags = [], noteTag, onOpen, ...picture }: NameValue) => rowLink(to, { class: 'table-name', title, onClickCapture: onOpen }, [
  'logo' in picture && logoOf(picture.logo),
  h('span', [h('span', { class: 'tagged' }, [h('b', name || '--'), tags.map(tag)]), h('small', [note, noteTag && tag(noteTag)])]),
])

export const changeCell = (change: Numeric) => change == null ? '--' : changeFigure(changeText(change))

const colourOf = (change?: number) => change === undefined ? undefined : `var(--${change < 0 ? 'red' : 'green'})`

/** A busy star isn't `disabled`: it would lose the keyboard's focus. */
const star = ({ isOn, isBusy, title, press }: StarValue) => h('button', {
  'class': 'table-star', 'aria-label': '关注', 'aria-pressed': isOn, 'aria-disabled': isBusy, title,
  'onClick': (click: MouseEvent) => pressWithin(click, () => isBusy || press()),
}, h(SvgIcon, { iconClass: 'ic_star' }))

const stages = ['未开始', '进行中', '已结束']

const cells: { [Kind in CellKind]: Cell<Kind> } = {
  place: placeCell,
  name,
  amount,
  movingAmount: (num, view) => withDirectives(amount(num, view), [[vMove, Number(num)]]),
  price: ({ price, move }, view) =>
    withDirectives(priceFigure(undefined, price, move), [[vWritten, () => indexText({ num: price, unit: view.unit }, view.units)]]),
  count: value => format(value),
  supply: ({ supply, mineable, forked }) => [
    format(supply),
    Number(supply) > 0 && !mineable && '*',
    forked && h('i', { class: 'icon-ifo', title: 'IFO' }, 'IFO'),
  ],
  change: changeCell,
  rate: rate => Number(rate) ? percentText(rate) : '--',
  sparkline: ({ prices, change }) => h(Sparkline, { data: prices, size: SPARKLINE, color: colourOf(change) }),
  stars: num => num === undefined ? '--' : h(Stars, { num }),
  icon: ({ to, icon, label }) => to && rowLink(to, { 'class': 'table-icon', 'aria-label': label }, [h(SvgIcon, { iconClass: icon })]),
  // no gain is one too: +0.0%
  gain: gain => gain == null ? '--' : h('span', { class: directionColour(Number(gain) || 0) }, Number(gain) ? formatPercent(gain) : '+0.0%'),
  grade: num => num === undefined || num === null ? '--' : h(GradeBar, { num }),
  popularity: num => num === undefined || num === null ? '--' : h(People, { num }),
  platform: ({ name, isFirst }) => h('span', { class: ['platform', isFirst && 'IEOfirst2'] }, [h('span', { class: 'dot', title: name }, name || '--')]),
  progress: stage => stage === undefined ? '--' : h('span', { class: `stage stage${stage}` }, stages[stage]),
  trade: address => h(TradeLink, { to: address, adId: TRADE_AD }),
  star,
  text: text => text || text === 0 ? text : '--',
  own: content => content,
}

/** Whether a cell holds a figure, which is never cut; words may end in an ellipsis. */
function isFigure({ kind, align }: { kind: CellKind, align?: string }, content: VNodeChild) {
  if (kind === 'text') return /^[-+$¥<]?\d[\d\s.,:/%万亿-]*.?$/.test(String(content))
  return kind === 'own' ? align === 'right' : kind !== 'name'
}

/** The view of a column that has a currency of its own. */
const viewIn = (unit: UnitCode, view: View): View => ({ unit, get units() { return view.units }, get basis() { return view.basis } })

/** The view of a row: a coin that is a currency has rates of its own. */
const viewFor = (row: object, view: View): View =>
  isCurrency(row) ? { get unit() { return view.unit }, get units() { return unitsFor(row, view.units) }, get basis() { return view.basis } } : view

/** What a column shows of a row. While its value stays, so does the cell in `drawn`, which Vue then passes over. */
function cellOf<Row, Kind extends CellKind>(column: ColumnOf<Row, Kind>, { row, view, at }: Placed<Row>, drawn: VNode[], place: number) {
  const value = column.value(row, view, at)
  function draw() {
    const cell: Cell<Kind> = cells[column.kind]
    const content = cell(value, column.unit ? viewIn(column.unit, view) : view)
    // what writes an amount can't take over an element of another kind, as when the reader changes the columns
    return h('td', { key: `${place} ${column.kind}`, class: isFigure(column, content) ? `figure ${column.align ?? ''}` : column.align }, [content])
  }
  if (column.kind === 'own') return draw()
  const parts: unknown[] = value && typeof value === 'object' ? Object.values(value) : [value]
  parts.push(column)
  return withMemo(parts, draw, drawn, place)
}

interface Placed<Row> {
  row: Row
  view: View
  at: number
}

/** The cells of a row. */
export const RowCells = defineComponent(<Row extends object>(props: Placed<Row> & { columns: readonly Column<Row>[] }) => {
  const drawn: VNode[] = []
  return () => {
    const placed = { row: props.row, view: viewFor(props.row, props.view), at: props.at }
    return props.columns.map((column, place) => cellOf(column, placed, drawn, place))
  }
}, { props: ['columns', 'row', 'view', 'at'] })
