/*
 * Builds the columns of a table of wealth products for one coin, whose symbol the caller passes
 * in. The wording of rates, limits, kinds and days comes from the helpers in texts.ts, so these
 * cells hold no rules of their own. Only `week` draws: it reduces the kline of a product to its
 * rates and shows them as a small line, with the highest and lowest in a tip unless the rate is
 * fixed.
 */
import { h } from 'vue'
import Sparkline from '@/components/cells/Sparkline.vue'
import HoverTip from '@/components/HoverTip.vue'
import type { Column } from '@/components/table/column'
import { rowsOf } from '@/core/api/envelope'
import type { WealthProduct } from '@/core/api/wealth'
import { stampText } from '@/core/time'
import DirectLink from './DirectLink.vue'
import { daysText, isCurrent, kindText, limitText, oneRate, rateText } from './texts'

const SIZE = [68, 16] as const
const FIXED = 3

/** A fixed rate has no trend to tell. */
function week({ kline, type }: WealthProduct) {
  // The second entry of a kline row is the rate. A null or undefined one is dropped by the
  // flatMap, while a rate of 0 stays in the line. The check for an empty list has to come before
  // the tip, as Math.max of nothing is -Infinity.
  const data = rowsOf(kline).flatMap(([, rate]) => rate ?? [])
  if (!data.length) return '--'
  if (type === FIXED) return h(Sparkline, { data, size: SIZE, color: 'var(--gray)' })
  return h(HoverTip, null, {
    default: () => h(Sparkline, { data, size: SIZE }),
    tip: () => [`最高:${oneRate(Math.max(...data))}`, h('br'), `最低:${oneRate(Math.min(...data))}`],
  })
}

export const productColumns = (symbol: string): Column<WealthProduct>[] => [
  { title: '产品名称', width: 170, kind: 'own', value: ({ name }) => h(HoverTip, { text: name, width: 210 }, () => name || '--') },
  { title: '平台', width: 120, kind: 'text', value: product => product.platform_name },
  { title: '上架时间', width: 110, kind: 'text', value: ({ addedtime }) => addedtime ? stampText(addedtime) : '' },
  { title: '类型', width: 70, kind: 'text', value: kindText },
  { title: '期限(天)', width: 110, kind: 'text', value: product => isCurrent(product) ? '' : daysText(product) },
  { title: '申购限制', width: 230, align: 'right', kind: 'own', value: product => limitText(product, symbol) },
  { title: '参考年化收益率', width: 160, align: 'right', kind: 'own', value: product => h('span', { class: 'rate' }, rateText(product.return_rate)) },
  { title: '近7日收益率', width: 140, align: 'right', kind: 'own', value: week },
  { title: '', width: 90, align: 'right', kind: 'own', value: ({ url }) => h(DirectLink, { to: url }) },
]
