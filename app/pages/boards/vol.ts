/*
 * Sets up the board of exchanges by 24-hour volume. The rows of the reply become exchanges through
 * exchangesOf, and the columns here then take their figures from those. The search boxes and the
 * path of an exchange go to the same board.
 */
import { inUnit } from '@/components/coins/columns'
import { exchangeName, exchangePath, exchangesOf } from '@/components/exchanges/exchange'
import { dayColumns as day } from '@/components/rankings/coins'
import { placeColumn } from '@/components/rankings/ranking'
import { boardPage } from './frame/board'
import { searchBoxes } from './frame/boxes'
import { single } from './frame/ranking'

export default boardPage({
  title: '交易所24H成交额排行',
  headCode: 'exchangevol',
  tabs: single('交易所24H成交额排行'),
  boxes: searchBoxes,
  pathOf: exchangePath,
  endpoint: 'exchangeVolList',
  params: () => ({ page: 1, pagesize: 30 }),
  read: exchangesOf,
  // The popularity column takes star when ratings is 0 or empty: ratings 0 and star 12 show 12.
  columns: () => [
    placeColumn,
    exchangeName,
    { title: 'Tarvolin', width: 120, kind: 'grade', value: exchange => exchange.tarvolin },
    { title: inUnit('资产'), width: 110, align: 'right', kind: 'amount', value: exchange => exchange.assets },
    { title: '交易对(个)', width: 106, align: 'right', kind: 'text', value: exchange => exchange.pair_num },
    { title: '人气值', width: 125, align: 'right', kind: 'popularity', value: exchange => exchange.ratings || exchange.star },
    { title: '24H涨跌', width: 126, align: 'right', kind: 'change', value: exchange => exchange.changerate },
    day.volume,
  ],
})
