// The two tables of liquidations: by coin and by exchange.
import { sumBy, uniq } from 'es-toolkit'
import { h } from 'vue'
import { exchangePath } from '@/components/exchanges/exchange'
import type { Column, View } from '@/components/table/column'
import { amountText } from '@/core/amount'
import type { DataOf } from '@/core/api'
import { rowsOf } from '@/core/api/envelope'
import type { CoinLiquidationRow, ExchangeLiquidationRow } from '@/core/api/futures-data'
import { percentText } from '@/core/format'
import { sumOf } from './figures'

export interface Liquidated { amount?: number, orders?: number, long?: number, short?: number }

/**
 * The places are those of the coin rows; the rows by exchange have another order, as
 * `exchangeColumns` shows.
 */
const figuresOf = ({ data }: CoinLiquidationRow): Liquidated => ({ amount: data?.[0], orders: data?.[1], long: data?.[2], short: data?.[3] })

function totalOf(coins: Liquidated[]): Liquidated {
  /** Each coin weighs as much as its amount; one whose share isn't known has no say. */
  const share = (side: 'long' | 'short') => {
    // A missing share is left out of the weight too. Counted as 0 it would pull the average down.
    const known = coins.flatMap(({ amount = 0, [side]: share }) => share === undefined ? [] : { amount, share })
    const weight = sumBy(known, ({ amount }) => amount)
    // Without any weight the share is unknown, where a division would give NaN.
    return weight ? sumBy(known, ({ amount, share }) => amount * share) / weight : undefined
  }
  return { amount: sumOf(coins.map(({ amount }) => amount)), orders: sumOf(coins.map(({ orders }) => orders)), long: share('long'), short: share('short') }
}

/** The coins as columns behind their total, and for each period a cell in every column. */
export function coinSummary({ h1, h4, h24 }: DataOf<'liquidationByCoin'>) {
  // The order of these keys is the order of the periods, and it also decides which coins come
  // first among the heads.
  const lists = Object.entries({ '1H': rowsOf(h1), '4H': rowsOf(h4), '24H': rowsOf(h24) })
  // A coin joins where it is first met: A and "_" in 1H, then B in 4H, give the columns A, "_", B.
  const symbols = uniq(lists.flatMap(([, rows]) => rows.map(({ symbol }) => symbol)))
  if (!symbols.length) return undefined
  return {
    heads: ['全网统计', ...symbols.map(symbol => symbol === '_' ? '其他' : symbol)],
    periods: lists.map(([name, rows]) => {
      // If a symbol comes twice in one period, its last row stands, and the total counts it once.
      const coins = new Map(rows.map(row => [row.symbol, figuresOf(row)]))
      // The total and then one cell for each symbol, in the order of `heads`. A coin without a row
      // in this period leaves undefined in its place, so the cells after it don't shift.
      return { name, cells: [rows.length ? totalOf([...coins.values()]) : undefined, ...symbols.map(symbol => coins.get(symbol))] }
    }),
  }
}

const figure = { width: 100, align: 'right' } as const

const side = (colour: string, num: number | undefined, share: number | undefined, { unit, units }: View) =>
  h('span', { class: colour }, `${amountText({ num, unit }, units)}(${percentText(share)})`)

/**
 * Places in `data`: 0 is the whole amount, 1 and 2 the long and short shares, 3 the exchange's
 * share, 4 and 5 the long and short amounts, 6 the count.
 */
export const exchangeColumns: Column<ExchangeLiquidationRow>[] = [
  {
    title: '交易平台', width: 120, kind: 'name',
    value: ({ platform, platform_name, logo }) => ({ to: exchangePath(platform), name: platform_name, logo }),
  },
  { ...figure, title: '爆仓额($)', kind: 'amount', value: ({ data }) => data?.[0] },
  { ...figure, title: '爆仓人数', kind: 'text', value: ({ data }) => data?.[6] },
  { ...figure, title: '多单爆仓($)', width: 140, kind: 'own', value: ({ data }, view) => side('textGreen', data?.[4], data?.[1], view) },
  { ...figure, title: '空单爆仓($)', width: 140, kind: 'own', value: ({ data }, view) => side('textRed', data?.[5], data?.[2], view) },
  { ...figure, title: '爆仓额占比', kind: 'text', value: ({ data }) => percentText(data?.[3]) },
]
