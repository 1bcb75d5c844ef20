/*
 * Ranks coins by the number of exchanges that list them, counted among all, the first 10 or the
 * first 30. The three counts stay in view on each tab; the tab changes only the order asked for.
 */
import { coinsOf } from '@/components/rankings/coins'
import { boardPage } from './frame/board'

export default boardPage({
  title: '币种上所榜',
  tabs: [{ value: 0, text: '所有' }, { value: 1, text: '前10平台' }, { value: 2, text: '前30平台' }],
  menus: ['basis', 'unit'],
  endpoint: 'rankingCoinonexchange',
  // The hub's box asks the same endpoint with `islist` 1.
  params: type => ({ islist: 0, per_page: 30, page: 1, type }),
  read: ({ list }) => coinsOf(list),
  columns: c => [
    c.place, c.name, c.price, c.change,
    { title: '上架平台(家)', width: 143, align: 'right', kind: 'text', value: coin => coin.platformcount },
    { title: '平台前10名', width: 140, align: 'right', kind: 'text', value: coin => coin.platformcount_top10 },
    { title: '平台前30名', width: 140, align: 'right', kind: 'text', value: coin => coin.platformcount_top30 },
  ],
})
