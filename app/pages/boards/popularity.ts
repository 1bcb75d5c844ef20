/*
 * Makes the follower board of one social network, beside the menu of all boards. The network's
 * name serves as title, as heading and, in lower case, as head code.
 */
import { coinsOf } from '@/components/rankings/coins'
import { labelColumn } from './columns'
import { menuBoardPage } from './frame/menu-board'
import { single } from './frame/ranking'

/** 2021-3-04 09:05 */
const countedAt = (time?: string) => time?.slice(0, 16).replace(/-0?/, '-')

/** Coins by their followers in a social network, which the service knows by a number. */
export const popularity = (network: string, type: number) => menuBoardPage({
  title: network,
  headCode: network.toLowerCase(),
  tabs: single(network),
  endpoint: 'popularity',
  // The network is fixed for each page, so `type` comes from the caller and not from the tab.
  params: () => ({ type }),
  read: rows => coinsOf(rows),
  columns: c => [
    c.place, labelColumn, c.price, c.change,
    { title: '订阅数', width: 124, align: 'right', kind: 'text', value: coin => coin.subscription_num },
    { title: '最后更新时间', width: 200, align: 'right', kind: 'text', value: coin => countedAt(coin.update_time) },
  ],
})
