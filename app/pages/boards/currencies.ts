/*
 * Sets up the board that ranks coins by traded volume over 1, 7 or 30 days, with the tab deciding
 * both the order asked for and the volume shown.
 */
import { inUnit } from '@/components/coins/columns'
import { coinsOf, dayColumns as day } from '@/components/rankings/coins'
import { turnoverColumn } from './columns'
import { boardPage } from './frame/board'

/**
 * Keyed by tab value: 'vol_w' is sent as sort and shows volume_week.
 */
const volumes = { vol: 'volume', vol_w: 'volume_week', vol_m: 'volume_month' } as const
const titles = { vol: '24H额', vol_w: '7D额', vol_m: '30D额' }

export default boardPage({
  title: '成交排行榜',
  headCode: 'vol',
  tabs: [{ value: 'vol', text: titles.vol }, { value: 'vol_w', text: titles.vol_w }, { value: 'vol_m', text: titles.vol_m }],
  menus: ['basis', 'unit'],
  endpoint: 'rankingCoinvol',
  params: (sort: keyof typeof volumes) => ({ per_page: 30, page: 1, sort }),
  read: ({ list }) => coinsOf(list),
  // The volume column keeps the daily one's layout and replaces its title and value.
  columns: (c, period) => [
    c.place, c.name, c.price, c.change, day.high, day.low, turnoverColumn,
    { ...day.volume, title: inUnit(titles[period]), value: coin => coin[volumes[period]] },
  ],
})
