import { boardColumns as c, coinsOf, dayColumns as day, labelColumn } from '@/components/boards/coins'
import { menuBoardPage } from '@/components/boards/menu-board'
import { single } from '@/components/boards/ranking'
import { inUnit } from '@/components/coins/columns'
import { isSuccess } from '@/core/request'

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
