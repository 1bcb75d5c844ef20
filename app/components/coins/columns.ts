import { changeBases } from '@/core/change'
import type { Column, View } from '@/components/table/column'
import { coinPath, type Coin, type Priced } from './coin'

const LEADER = '龙头币种是指在某一时期内引领板块热度和市场关注的币种，具有影响和号召力，其涨跌通常对其他同板块币种的涨跌起引导和示范作用。'

/** A title with the sign of the currency that the amounts are in, if it has one. */
export const inUnit = (title: string) => ({ unit, units }: View) => units[unit][0] ? `${title}(${units[unit][0]})` : title

/** Most coins have none; a new empty list would have their names drawn again with every price. */
function tagsOf({ leads, tag }: Coin) {
  if (!leads && !tag) return undefined
  return [...leads ? [{ text: '龙头', tip: LEADER }] : [], ...tag ? [{ text: tag, tip: tag }] : []]
}

/** What holds for everything that has a live price. */
export const priceColumns = {
  livePrice: {
    title: inUnit('全球指数'), width: 135, align: 'right', kind: 'price', value: row => row, sort: row => row.price,
  },
  change: {
    title: ({ basis }) => changeBases[basis][2], width: 100, align: 'right', kind: 'change',
    value: (row, { basis }) => row.changes[basis], sort: (row, { basis }) => row.changes[basis],
  },
} satisfies Record<string, Column<Priced>>

/** What a list can say of a coin. A page takes the columns that it shows, in its order. */
export const coinColumns = {
  ...priceColumns,
  place: { title: '#', width: 45, kind: 'place', value: coin => coin.place, sort: coin => coin.place },
  name: {
    title: '币种', width: 112, kind: 'name',
    value: coin => ({
      to: coinPath(coin.code), logo: coin.logo, name: coin.symbol, note: coin.fullname, title: coin.fullname || coin.symbol, tags: tagsOf(coin),
    }),
  },
  marketValue: {
    title: inUnit('流通市值'), width: 100, align: 'right', kind: 'movingAmount',
    value: coin => coin.marketValue, sort: coin => coin.marketValue,
  },
  price: {
    title: inUnit('全球指数'), width: 115, align: 'right', kind: 'movingAmount',
    value: coin => coin.price, sort: coin => coin.price,
  },
  volume: {
    title: inUnit('24H额'), width: 100, align: 'right', kind: 'movingAmount',
    value: coin => coin.volume, sort: coin => coin.volume,
  },
  supply: { title: '流通数量', width: 105, align: 'right', kind: 'supply', value: coin => coin, sort: coin => coin.supply },
  turnoverRate: {
    title: '24H换手', width: 90, align: 'right', kind: 'rate', value: coin => coin.turnoverRate, sort: coin => coin.turnoverRate || null,
  },
  week: {
    title: '7天指数趋势', width: 90, align: 'right', kind: 'sparkline',
    value: (coin, { basis }) => ({ prices: coin.week ?? [], change: coin.changes[basis] }),
  },
} satisfies Record<string, Column<Coin>>

/** Explains the marks of the supply, below a list. */
export const SUPPLY_NOTE = '备注：* 不可挖矿，IFO表示该币由其它币分叉而来。'
