/*
 * Defines the columns of two holder tables. Both share the cell functions above them and the share
 * and quantity columns, which the first table spreads into copies so that its own alignment
 * doesn't reach the second. Cells of kind "text" give strings, while those of kind "own" may give
 * vnodes.
 */
import { h } from 'vue'
import { directionColour } from '@/components/cells/figures'
import HoverTip from '@/components/HoverTip.vue'
import { rowLink } from '@/components/table/cells'
import { shownPlace, type Column } from '@/components/table/column'
import type { Holder } from '@/core/api/holders'
import { $formatPrice, percentText } from '@/core/format'

function owner({ platform, platform_name, addressflag }: Holder) {
  // Without a platform name the address flag stands in; a missing flag is returned as it is, and
  // marks drops it.
  if (!platform_name) return addressflag && h('span', { class: 'mark' }, addressflag)
  return rowLink(platform ? `/exchange/${encodeURIComponent(platform)}/` : '', { class: 'mark' }, [platform_name])
}

/**
 * An absent mark comes out falsy and is filtered here, so both address cells can spread the result
 * as it is.
 */
const marks = (holder: Holder) => [
  owner(holder),
  Boolean(holder.destroy) && h('span', { class: 'mark textRed' }, '销毁地址'),
  Boolean(holder.iscontract) && h(HoverTip, { class: 'mark', text: 'SC标记是指该地址为智能合约地址' }, () => 'SC'),
].filter(Boolean)

const address = ({ address }: Holder) => h('span', { class: 'dot', title: address }, address || '--')

function weekChange({ change }: Holder) {
  // The loose comparison catches null and undefined but lets 0 through, which then reads "不变".
  if (change == null) return '--'
  return change ? h('span', { class: directionColour(change) }, (change > 0 ? '+' : '') + $formatPrice(change)) : '不变'
}

const share: Column<Holder> = { title: '持仓占比', width: 90, kind: 'text', value: ({ percentage }) => percentage == null ? '' : percentText(percentage) }
const quantity: Column<Holder> = { title: '持仓数量', width: 170, kind: 'text', value: ({ quantity }) => $formatPrice(quantity) }

export const tenColumns: Column<Holder>[] = [
  shownPlace(),
  { title: '钱包地址', width: 480, kind: 'own', value: holder => h('div', { class: 'holder-address' }, [address(holder), ...marks(holder)]) },
  { ...quantity, align: 'right' },
  { ...share, align: 'center' },
  { title: '7D变化', width: 150, align: 'right', kind: 'own', value: weekChange },
]

/**
 * The address closes the row here, so its marks come before it, the other way round from
 * tenColumns.
 */
export const hundredColumns: Column<Holder>[] = [
  shownPlace(),
  share,
  quantity,
  { title: '钱包地址', width: 560, align: 'right', kind: 'own', value: holder => h('div', { class: 'holder-address' }, [...marks(holder), address(holder)]) },
]
