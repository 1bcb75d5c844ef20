/*
 * Lists the coins newly on the market, up to 100 in one page without further tabs.
 */
import { coinsOf, dayColumns as day } from '@/components/rankings/coins'
import { rowsOf } from '@/core/api/envelope'
import type { FreshCoin } from '@/core/api/listings'
import { boardPage } from './frame/board'
import { single } from './frame/ranking'

/**
 * Gives a row the field names that coins have elsewhere. The service puts the symbol in `name`, so
 * the new names must come after the spread to replace the old ones.
 */
const coinRow = (row: FreshCoin) => ({
  ...row, symbol: row.name, name: row.full_name, native_name: row.full_name_zh, volume: row.vol_usd, supply: row.circualing,
})

export default boardPage({
  title: '新币上市',
  headCode: 'newcoin',
  tabs: single('最近30天上市新币'),
  menus: ['basis', 'unit'],
  endpoint: 'sideNewCoin',
  params: () => ({ page: 1, pagesize: 100 }),
  // Renaming has to come before `coinsOf`, which is handed coins under their usual names.
  read: rows => coinsOf(rowsOf(rows).map(coinRow)),
  columns: c => [
    c.place, c.name, c.price, day.volume, c.change,
    { title: '流通数量', width: 124, align: 'right', kind: 'count', value: coin => coin.supply },
    { title: '上市时间', width: 124, align: 'right', kind: 'text', value: coin => coin.time },
  ],
})
