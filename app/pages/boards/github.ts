/*
 * Ranks coins by the work on their GitHub code, either by commits or by contributors. The tab's
 * value goes out as `sort`, and the columns stay the same for both.
 */
import { coinsOf } from '@/components/rankings/coins'
import { boardPage } from './frame/board'
import { shortTime } from './texts'

export default boardPage({
  title: 'GitHub代码提交排行榜',
  headCode: 'github',
  tabs: [{ value: 'submit', text: '提交频率' }, { value: 'devote', text: '贡献者人数' }],
  menus: ['basis', 'unit'],
  endpoint: 'githubHot',
  // The size of a page is called `pagesize` here, not `per_page` as in most boards.
  params: sort => ({ page: 1, pagesize: 30, sort }),
  // The answer is itself the rows, with no `list` around them.
  read: rows => coinsOf(rows),
  columns: c => [
    c.place, c.name, c.price, c.change,
    { title: '贡献人数', width: 114, align: 'right', kind: 'count', value: coin => coin.people },
    { title: '总提交数', width: 120, align: 'right', kind: 'count', value: coin => coin.allsubmit },
    { title: '30日提交数', width: 120, align: 'right', kind: 'text', value: coin => coin.monthsubmit },
    { title: '最后提交时间', width: 127, align: 'right', kind: 'text', value: coin => shortTime(coin.updatetime) },
  ],
})
