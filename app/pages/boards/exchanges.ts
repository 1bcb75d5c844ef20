import { inUnit } from '@/components/coins/columns'
import { boardColumns as c, coinsOf, dayColumns as day, labelColumn } from '@/components/rankings/coins'
import { single } from '@/components/rankings/ranking'
import { isSuccess } from '@/core/request'
import { menuBoardPage } from './frame/menu-board'

export default menuBoardPage({
  title: '上架交易所',
  headCode: 'maxexchange',
  tabs: single('上架交易所'),
  endpoint: 'onShellList',
  params: () => ({}),
  accept: isSuccess,
  read: rows => coinsOf(rows),
  columns: () => [
    c.place, labelColumn, c.price, { ...day.volume, title: inUnit('24H成交额') },
    { title: '上架交易所数量', width: 124, align: 'right', kind: 'text', value: coin => coin.plat_num },
    c.change,
  ],
})
