/*
 * Shows the coins beside the menu of all boards by how many exchanges list them, in the order the
 * service sends. The shared daily volume column gets a heading of its own that names the unit.
 */
import { inUnit } from '@/components/coins/columns'
import { coinsOf, dayColumns as day } from '@/components/rankings/coins'
import { labelColumn } from './columns'
import { menuBoardPage } from './frame/menu-board'
import { single } from './frame/ranking'

export default menuBoardPage({
  title: '上架交易所',
  headCode: 'maxexchange',
  tabs: single('上架交易所'),
  endpoint: 'onShellList',
  // The only tab is a heading, so its value isn't sent.
  params: () => ({}),
  read: rows => coinsOf(rows),
  columns: c => [
    c.place, labelColumn, c.price, { ...day.volume, title: inUnit('24H成交额') },
    { title: '上架交易所数量', width: 124, align: 'right', kind: 'text', value: coin => coin.plat_num },
    c.change,
  ],
})
