import { h } from 'vue'
import { changeCell } from '@/components/table/cells'
import type { Numeric } from '@/core/format'
import './sector-cells.css'

/** Which coin of a sector leads or trails, and its change in per cent. */
export const leader = (name: string, change: Numeric) =>
  h('span', { class: 'leader' }, [h('span', { class: 'dot', title: name }, name), changeCell(change)])

/** Width of a count's part of the bar; the smallest still has room for the count. */
const partOf = (count: number, all: number) => `width: ${100 * Math.max(count / all, 0.15)}%`

/** How many coins of a sector rose and how many fell. Without both there are no parts to draw. */
export const riseFall = (risen?: number, fallen?: number) => risen === undefined || fallen === undefined ? `${risen ?? '--'}/${fallen ?? '--'}` : h('span', { class: 'barChart' }, [
  risen > 0 && h('i', { class: 'risen', style: partOf(risen, risen + fallen) }, risen),
  fallen > 0 && h('i', { class: 'fallen', style: partOf(fallen, risen + fallen) }, fallen),
])
