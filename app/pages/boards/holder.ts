/*
 * Ranks coins by the change in the number of addresses that hold them, growth first and decline on
 * the second tab. The changes over a day, a week and a month stand beside the present count.
 */
import { coinsOf } from '@/components/rankings/coins'
import { boardPage } from './frame/board'

export default boardPage({
  title: '持币地址变化排行榜',
  tabs: [{ value: 1, text: '地址增加榜' }, { value: 0, text: '地址减少榜' }],
  endpoint: 'addressRank',
  // 1 asks for growing coins, 0 for shrinking ones.
  params: type => ({ per_page: 30, type }),
  read: rows => coinsOf(rows),
  columns: c => [
    c.place, c.name, c.price, c.change,
    { title: '24H变化', width: 124, align: 'right', kind: 'change', value: coin => coin.address },
    { title: '周变化', width: 125, align: 'right', kind: 'change', value: coin => coin.address_week },
    { title: '月变化', width: 125, align: 'right', kind: 'change', value: coin => coin.address_month },
    { title: '持币地址数', width: 125, align: 'right', kind: 'count', value: coin => coin.address_count },
  ],
})
