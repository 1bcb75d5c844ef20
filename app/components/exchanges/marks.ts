import { h } from 'vue'
import { logo } from '@/components/cells/logo'
import HoverTip from '@/components/HoverTip.vue'
import SvgIcon from '@/components/SvgIcon.vue'
import { rowLink } from '@/components/table/cells'
import type { List } from '@/core/api/envelope'
import { exchangePath } from './exchange'

/** The risk levels of an exchange of which many users complain, and of one that has closed. */
export const COMPLAINED_OF = 4
export const CLOSED = 16

/** From this rank on an exchange has none. */
export const UNRANKED = 999999

const risks: Partial<Record<number, { iconClass: string, text: string }>> = {
  [COMPLAINED_OF]: { iconClass: 'ic_tips_yellow', text: '交易所有较多用户投诉，存在一定风险！' },
  [CLOSED]: { iconClass: 'footer_tips', text: '交易所停止运营，已下架交易所交易对！' },
}

/** The empty title keeps that of a link around it away from the tip. */
export function riskMark(level = 0) {
  const risk = risks[level]
  return risk && h(HoverTip, { text: risk.text, width: 180, title: '', style: 'flex: none' },
    () => h(SvgIcon, { 'iconClass': risk.iconClass, 'role': 'img', 'aria-label': risk.text }))
}

/** The name of an exchange in a table, with the warning that it has earned. */
export const markedName = (exchange: { code: string, name: string, logo?: string, risk?: number }) =>
  rowLink(exchangePath(exchange.code), { class: 'table-name', title: exchange.name }, [
    logo(exchange.logo), h('span', h('b', exchange.name || '--')), riskMark(exchange.risk),
  ])

const tradeTypes = [
  { word: 'spot', iconClass: 'ic_platform_exchange', title: '支持现货交易' },
  { word: 'futures', iconClass: 'ic_platform_futures', title: '支持期货交易' },
  { word: 'otc', iconClass: 'ic_platform_otc', title: '支持场外交易' },
  { word: 'mining', iconClass: 'ic_platform_mining', title: '交易挖矿' },
]

/** An icon for each kind of trading that the labels name. */
export const tradeTypeIcons = (labels?: string | List<string>) => tradeTypes.filter(({ word }) => String(labels).includes(word))
  .map(({ iconClass, title }) => h(SvgIcon, { iconClass, title, 'style': 'margin-left: 3px; font-size: 20px; vertical-align: middle', 'role': 'img', 'aria-label': title }))
