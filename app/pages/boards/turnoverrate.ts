import { boardPage } from '@/components/boards/board'
import { boardColumns as c, coinsOf, dayColumns as day } from '@/components/boards/coins'
import { single } from '@/components/boards/ranking'
import { turnoverText } from '@/components/boards/texts'

export default boardPage({
  title: '24H换手率排行榜',
  headCode: 'hot_turnover',
  tabs: single('24H换手率排行榜'),
  menus: ['basis', 'unit'],
  endpoint: 'sideChangeHandList',
  params: () => ({ pagesize: 30 }),
  read: rows => coinsOf(rows),
  columns: () => [
    c.place, c.name, c.price, c.change, day.volume, day.high, day.low,
    { ...c.turnover, value: coin => turnoverText(coin.turnover_percent) },
  ],
})
