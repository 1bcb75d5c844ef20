import { h, type VNodeChild } from 'vue'
import { followLink } from '@/core/address'
import { amountText, indexText } from '@/core/amount'
import { changeText } from '@/core/change'
import { format, type Numeric } from '@/core/format'
import { $transImg } from '@/core/images'
import { SPARKLINE_GRAIN, sparklinePath } from '@/core/sparkline'
import type { CellKind, CellValues, ColumnOf, NameValue, View } from './column'
import MovingAmount from './MovingAmount.vue'

// A table has a thousand cells and is drawn again with every price that moves. So a cell is a function that
// gives its bare elements; only the kinds that remember something are components.

type Cell<Kind extends CellKind> = (value: CellValues[Kind], view: View) => VNodeChild

const UNRANKED = 999999
const sparklineBox = `0 0 ${50 * SPARKLINE_GRAIN} ${16 * SPARKLINE_GRAIN}`

const amount = (num: Numeric, { unit, units }: View) => {
  const text = amountText({ num, unit }, units)
  return h('span', { class: ['convert', text === '--' && 'zero'] }, text)
}

const changeColour = (change: Numeric) => Number(change) > 0 ? 'textGreen' : Number(change) < 0 ? 'textRed' : 'percent0'

const moves: Readonly<Record<string, string>> = { '1': 'text_tick_greenMov arrow_green', '-1': 'text_tick_redMov arrow_red' }

function name({ to, logo, name, note, title, tags = [] }: NameValue) {
  const href = `#${to}`
  const open = (event: MouseEvent) => {
    event.stopPropagation()
    followLink(event, href)
  }
  return h('a', { class: 'table-name', href, title: title ?? name, onClick: open }, [
    h('img', { class: 'coinLogo', src: $transImg(logo), alt: '', loading: 'lazy' }),
    h('span', [
      h('b', name),
      tags.map(({ text, tip }) => h('i', { class: 'tag', title: tip }, text)),
      h('small', note),
    ]),
  ])
}

const cells: { [Kind in CellKind]: Cell<Kind> } = {
  place: place => h('span', { class: 'tableNum' }, place < UNRANKED ? place : '--'),
  name,
  amount,
  movingAmount: (num, view) => h(MovingAmount, { num, view }),
  // each move gets an element of its own, on which the flash plays from its start
  price: ({ price, move }, { unit, units }) =>
    h('span', { key: `${price}${move}`, class: ['text_tick', moves[move]] }, indexText({ num: price, unit }, units)),
  count: value => format(value),
  supply: ({ supply, mineable, forked }) => [format(supply), mineable ? '' : '*', forked && h('i', { class: 'icon-ifo', title: 'IFO' }, 'IFO')],
  change: change => h('span', { class: changeColour(change) }, changeText(change ?? '')),
  exactChange: change => h('span', { class: changeColour(change) }, changeText(change ?? '', '24H', Number(change))),
  rate: rate => Number(rate) ? `${Number(Number(rate).toFixed(4))}%` : '--',
  sparkline: ({ prices, change }) => prices.length > 0 && h('svg', { width: 50, height: 16, viewBox: sparklineBox }, [
    h('path', {
      'd': sparklinePath(prices, 50, 16), 'fill': 'none', 'stroke': Number(change) < 0 ? 'var(--red)' : 'var(--green)',
      'vector-effect': 'non-scaling-stroke',
    }),
  ]),
  text: text => text || '--',
}

/** What a column shows of a row. */
export function TableCell<Row, Kind extends CellKind>(
  { column, row, view }: { column: ColumnOf<Row, Kind>, row: Row, view: View },
): VNodeChild {
  const cell: Cell<Kind> = cells[column.kind]
  return cell(column.value(row, view), view)
}
