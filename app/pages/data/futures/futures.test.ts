/*
 * Checks the sums, shares and colours of the futures page. The liquidation summary is tested for
 * its weighted shares and for cells that line up under the heads. Holdings and deals are read from
 * short lists whose lines are then compared as text. The chart tests look only at the options that
 * are built; nothing is drawn.
 */
import { expect, test } from 'vitest'
import type { ChartTheme } from '@/components/charts/theme'
import { percentText } from '@/core/format'
import { sizeChart, trendLook } from './charts'
import { coinSummary } from './liquidations'
import { readDeals, readHoldings, type Shares } from './shares'

const theme: ChartTheme =
  { text: '#111', muted: '#888', line: '#ccc', ground: '#fff', tip: '#fff', rise: '#0a0', fall: '#a00', accent: '#00a', font: 'Arial' }

test('the summary weighs its total by amount, and matches the periods by symbol', () => {
  const [a, other] = [{ symbol: 'A', data: [300, 3, 60, 40] }, { symbol: '_', data: [100, 2, 20, 80] }] as const
  const summary = coinSummary({ h1: [a, other], h4: [other, { symbol: 'B', data: [900, 1] }], h24: [{ symbol: 'A', data: [0, 0, 0, 0] }] })
  const [h1, h4, h24] = summary?.periods.map(({ cells }) => cells) ?? []
  expect(summary?.heads).toEqual(['全网统计', 'A', '其他', 'B'])
  // Long is (300 * 60 + 100 * 20) / 400 = 50, and short is (300 * 40 + 100 * 80) / 400 = 50.
  expect(h1?.[0]).toEqual({ amount: 400, orders: 5, long: 50, short: 50 })
  expect(h4?.map(cell => cell?.amount)).toEqual([1000, undefined, 100, 900])
  // B counts in the amount of 1000 but has no shares, so the total takes those of the other row
  // alone.
  expect(h4?.[0]).toMatchObject({ long: 20, short: 80 })
  // With an amount of 0 there is no weight and the total has no share, though A's own 0 is still
  // told.
  expect(h24?.map(cell => percentText(cell?.long))).toEqual(['--', '0%', '--', '--'])
  expect(coinSummary({ h1: null, h4: [], h24: null })).toBeUndefined()
})

const holdings = (...amounts: (number | undefined)[]) => readHoldings({ list: amounts.map((vol, at) => ({ platform_name: at ? '' : 'A', vol })) })
/**
 * Here the nameless row comes first and is the market itself; in `holdings` the first row is an
 * exchange.
 */
const deals = (...amounts: number[]) => readDeals({ list: amounts.map((amount, at) => ({ platform_name: at ? 'A' : '', data: [0, amount, 1] })) })

test.each<[Shares, string[]]>([
  [holdings(300, 100), ['全网总计 400 100%', 'A 300 75.00%', '全部 100 25.00%']],
  [holdings(300, undefined), ['全网总计 300 100%', 'A 300 100.00%', '全部 undefined --']],
  [holdings(0), ['全网总计 0 --', 'A 0 --']],
  [holdings(), []],
  [deals(500, 300, 200), ['全网总计 500 100.00%', 'A 300 60.00%', 'A 200 40.00%']],
  [deals(500), ['全网总计 500 --']],
])('shares of the market, case %#', ({ lines }, told) => {
  expect(lines.map(({ name, amount, share }) => `${name} ${amount} ${share}`)).toEqual(told)
})

test('the sixth exchange has the first colour again', () => {
  expect(trendLook([...'abcdef']).series.map(({ colour }) => colour).slice(4)).toEqual(['#214F94', '#4A90E2'])
})

test('a bubble is green only above half, and as large in area as its amount', () => {
  // The size `s` is missing on this day, so its bubble must shrink to nothing.
  const { series } = sizeChart([{ time: 1, price: 9, b: [1e8, 50.01, 49.99], m: [25e6, 50, 50] }], theme, 'BTC', String)
  expect(series.slice(1).map(({ data }) => data)).toMatchObject([
    [{ symbolSize: 20, itemStyle: { color: '#7DC855' } }], [{ symbolSize: 10, itemStyle: { color: '#E56651' } }], [{ symbolSize: 0 }],
  ])
})
