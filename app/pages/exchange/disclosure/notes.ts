// Where the disclosed figures come from.
import { h } from 'vue'
import AppLink from '@/components/AppLink.vue'
import type { Fact } from '@/components/facts/fact'
import type { Summary } from './disclosure'

/**
 * The text goes in as a function because AppLink is a component, and Vue expects its slots as
 * functions.
 */
const link = (text: string, to: string) => h(AppLink, { to }, () => text)
/**
 * A list left out counts as empty, and an empty one gives an empty text. Each address is both the
 * target and the text of its link.
 */
const addresses = (list: string[] = []) => list.length ? list.map(address => h('p', link(address, address))) : ''

export const notes: Fact<Partial<Summary>>[] = [
  { title: '依据来源', value: ({ sources }) => addresses(sources) },
  { title: '审计公司', when: ({ auditors }) => auditors?.length, value: ({ auditors }) => auditors?.map(([name, report]) => h('p', link(name, report))) },
  { title: '资产披露报告', when: ({ reports }) => reports?.length, value: ({ reports }) => addresses(reports) },
  {
    title: '补充说明',
    // An array, so that the link can stand in the middle of the sentence.
    value: () => [
      '统计展示了交易所披露的链上钱包地址资产，所有与第三方钱包地址持仓相关的信息和数据均基于公开的第三方信息。Marlitovex不作任何类型的保证，网站所有区块链相关数据与资料仅供用户学习及研究之用。信息如有缺失或错误，欢迎',
      link('联系我们', '/contact'),
      '修正',
    ],
  },
]
