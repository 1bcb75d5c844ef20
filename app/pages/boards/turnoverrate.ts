/*
 * Sets up the board of coins by 24-hour turnover rate. It asks for 30 rows without a page number,
 * reads them as coins, and ends its columns with the rate, for which the shared turnover column
 * gets a value of its own.
 */
import { coinsOf, dayColumns as day } from '@/components/rankings/coins'
import { shortPercentText } from '@/core/format'
import { turnoverColumn } from './columns'
import { boardPage } from './frame/board'
import { single } from './frame/ranking'

export default boardPage({
  title: '24H换手率排行榜',
  headCode: 'hot_turnover',
  tabs: single('24H换手率排行榜'),
  menus: ['basis', 'unit'],
  endpoint: 'sideChangeHandList',
  params: () => ({ pagesize: 30 }),
  read: rows => coinsOf(rows),
  columns: c => [
    c.place, c.name, c.price, c.change, day.volume, day.high, day.low,
    { ...turnoverColumn, value: coin => shortPercentText(coin.turnover_percent) },
  ],
})
