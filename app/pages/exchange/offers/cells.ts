import { h, type VNodeChild } from 'vue'
import { logo as logoOf } from '@/components/cells/logo'
import { coinPath } from '@/components/coins/coin'
import HoverTip from '@/components/HoverTip.vue'
import { tradeMark } from '@/components/pairs/marks'
import SvgIcon from '@/components/SvgIcon.vue'
import { rowLink } from '@/components/table/cells'
import { asSent, type Numeric } from '@/core/format'
import './cells.css'

/** A price without units; 0 is none. */
export const priceText = (price: Numeric) => Number(price) ? asSent(price) : '--'

interface Named { code: string, logo: string, symbol?: string, fullname?: string | null, link?: string | null }

/** A coin in two lines. Behind its symbol stands the way to its offer, or the mark of a futures pair. */
export function coinCell({ code, logo, symbol, fullname, link }: Named, isFutures = false) {
  const to = coinPath(code)
  return h('div', { class: 'offered-coin' }, [
    rowLink(to, { 'tabindex': -1, 'aria-hidden': true }, [logoOf(logo)]),
    h('div', [
      rowLink(to, { class: 'dot', title: symbol }, [symbol || '--']),
      isFutures && rowLink(to, { tabindex: -1 }, [h(SvgIcon, { iconClass: 'ic_pair_futures', title: '期货交易对' })]),
      link && rowLink(link, { 'aria-label': '查看详情' }, [h(SvgIcon, { iconClass: 'ic_share' })]),
    ]),
    rowLink(to, { class: 'dot note', title: fullname, tabindex: -1 }, [fullname]),
  ])
}

/** The coins to pledge. More than `most` may not fit, and are told whole under the pointer. */
export function pledgeCell(pledges: readonly string[], most: number) {
  const many = pledges.length > most
  // an unseen blank behind each comma: a line of the tip ends there, and not within a symbol
  return h(HoverTip, { class: ['pledges dot', { many }], text: many ? pledges.join(',\u200B') : '' }, () => pledges.join() || '--')
}

export const twoLines = (first: VNodeChild, second: VNodeChild) => [first, h('small', { class: 'second-line' }, [second])]

export const minedMark = (text: string, type?: number) => [text, type === 1 && tradeMark('mining')]
