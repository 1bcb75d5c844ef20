import { h, type VNode } from 'vue'
import './marks.css'

/** Most marks in a row, whatever the service sends. */
const MOST = 10

const icons = {
  star: ['icon-star-full', 'icon-star-half', 'icon-star-empty'],
  people: ['icon-people-full', 'icon-people-half', 'icon-people-empty'],
  hot: ['icon-hot-full', '', 'icon-hot-disable'],
} as const

/** A rating's marks in a row: the full ones, maybe a half one, and empty ones up to `total`. One that nobody knows, NaN, has none. */
export function marks(kind: keyof typeof icons, full: number, hasHalf = false, total = 5): VNode {
  if (Number.isNaN(full)) return h('span', ['--'])
  const [fullIcon, halfIcon, emptyIcon] = icons[kind]
  const length = Math.min(Math.max(total, full), MOST)
  return h('span', { class: 'marks' }, Array.from({ length }, (_, place) =>
    h('i', { class: place < full ? fullIcon : place === full && hasHalf ? halfIcon : emptyIcon })))
}
