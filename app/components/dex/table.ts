/*
 * Turns the reply of `dexExchangeList` into rows and describes the columns that show them. The
 * rows keep the shape that `exchangeOf` gives, which is why the name, volume and change columns of
 * the ordinary exchange tables can be reused on them.
 */
import { h } from 'vue'
import { exchangeColumns as c } from '@/components/exchanges/columns'
import KindTags from '@/components/exchanges/KindTags.vue'
import { exchangeOf } from '@/components/exchanges/row'
import { shownPlace, type Column } from '@/components/table/column'
import type { DexExchangeRow } from '@/core/api/dex'
import { rowsOf, type List } from '@/core/api/envelope'
import { useReply } from '@/core/use-reply'

/**
 * Used twice: the keys decide which modes a row may show by name, and the entries, in this order,
 * become the lines of the column's tip.
 */
const modes = {
  储备池: '由一个储备管理机构提供储备金，通过智能合约来进行快速结算。',
  订单簿: '所有的买卖挂单都存储在订单簿上，根据设定的买卖盘条件进行订单撮合和交易结算，订单簿有分链上订单簿、链下订单簿。',
  多资产: '多资产交易撮合模式是将撮合扩展到多个买卖方、多个数字资产、多个交易所之间，提升了交易撮合的速度和时间。',
  P2P: '即买卖双方间点对点的进行价格协商，然后将协商一致的订单上链。',
  其他: '更多的撮合模式。',
}

/**
 * `change` must follow the spread, or the value from `exchangeOf` would win. A volume of exactly 0
 * gives a change of 0 whatever `changerate` says. A mode that isn't a key of `modes` is shown as
 * 其他.
 */
const dexRows = (rows: List<DexExchangeRow>) => rowsOf(rows).map(row => ({
  ...exchangeOf(row),
  change: row.vol === 0 ? 0 : row.changerate,
  chains: rowsOf(row.coins).join(),
  modes: rowsOf(row.settlement_modes).map(mode => ({ text: Object.hasOwn(modes, mode) ? mode : '其他', colour: '--blue' })),
  trades: row.ordercount,
  users: row.usercount,
}))

type DexRow = ReturnType<typeof dexRows>[number]

/** Asked again every `interval` ms, if one is given. */
export const useDexRows = (interval?: number) =>
  useReply(call => call('dexExchangeList', {}, { headers: { lan: 'en-US' } }), { read: dexRows, interval })

export const dexColumns: Column<DexRow>[] = [
  shownPlace(),
  c.name,
  { title: '支持主网', width: 90, align: 'right', kind: 'text', value: row => row.chains },
  {
    title: '模式', tip: Object.entries(modes).map(told => told.join('：')).join('\n'),
    width: 180, align: 'right', kind: 'own', value: row => h(KindTags, { kinds: row.modes }),
  },
  c.volume,
  { ...c.change, title: '24H涨幅' },
  { title: '24H交易笔数', width: 115, align: 'right', kind: 'text', value: row => row.trades, sort: row => row.trades },
  {
    title: '24H用户数', tip: '时间范围内，去除相同交易地址后的用户数量（1地址=1用户）',
    width: 120, align: 'right', kind: 'text', value: row => row.users, sort: row => row.users,
  },
]
