/*
 * Ranks coins by their followers in the chosen network, with the total and the time it was last
 * counted. The tab's value is the service's number for the network.
 */
import { coinsOf } from '@/components/rankings/coins'
import { FACEBOOK, weekFollowers } from './followers'
import { boardPage } from './frame/board'
import { shortTime } from './texts'

export default boardPage({
  title: '社交媒体订阅排行榜',
  headCode: 'hot_social',
  tabs: [{ value: FACEBOOK, text: 'Facebook' }, { value: 2, text: 'Twitter' }, { value: 1, text: 'Reddit' }],
  menus: ['basis', 'unit'],
  endpoint: 'rankingSocial',
  params: socialtype => ({ page: 1, per_page: 30, socialtype }),
  read: ({ list }) => coinsOf(list),
  // The week's growth comes last and is left out for Facebook, whose `weekfocus` the service can't
  // fill.
  columns: (c, network) => [
    c.place, c.name, c.price, c.change,
    { title: '订阅总数', width: 154, align: 'right', kind: 'count', value: coin => coin.allfocus },
    { title: '最后更新时间', width: 164, align: 'right', kind: 'text', value: coin => shortTime(coin.updatetime) },
    ...network === FACEBOOK ? [] : [weekFollowers],
  ],
})
