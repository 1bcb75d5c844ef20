/*
 * Derives a page's navigator from the coin's record and its project. Each section is paired with
 * the content that justifies it, and those with falsy content fall away.
 */
import type { Choice } from '@/components/controls/choice'
import type { CoinRecord } from '../record'
import { miningFacts } from './mining'
import type { Project } from './project'

/** The entries of the navigator: the sections that have something to tell, in their order. */
export function sectionsOf(coin: CoinRecord, { corePoints, milestones, investors }: Project): Choice[] {
  // The first entry is always kept, so the navigator is never empty. A missing list and an empty
  // one both drop their section.
  const sections: [content: unknown, id: string, title?: string][] = [
    [true, '币种简介'],
    [coin.siteurl, '相关链接'],
    [coin.crowdfunding?.length, '众筹信息'],
    [coin.coinallot?.length, '代币分配'],
    [coin.lockandlift?.length, '锁仓解禁'],
    [coin.disposal?.length, '销毁记录'],
    [miningFacts(coin).length, '挖矿信息'],
    [corePoints.length, '核心要点'],
    [coin.forking?.length, '分叉历史'],
    [milestones.length, '发展历程和路线'],
    [coin.coinfounderqa?.length, '创始人QA', '创始人/项目Q&A'],
    [coin.founders?.length || coin.members?.length, '团队信息'],
    [investors.length, '投资机构'],
  ]
  // The title defaults to the id; only the founders' questions read differently from their value.
  return sections.filter(([content]) => content).map(([, value, text = value]) => ({ value, text }))
}
