/*
 * Checks the figures and tooltip texts of the stable coin charts without drawing them. Small
 * made-up replies go through the plot functions, and the results are compared with rows, axis ends
 * and lines of text. A helper calls a plot's own tooltip function for its first row, which shows
 * whether the places written into the rows agree with those read back.
 */
import { expect, test, vi } from 'vitest'
import { percentText } from '@/core/format'
import { formatDates } from '@/core/time'
import { plotPrices, plotSupplies } from './overview/trends'
import { sharesOf } from './shares'
import type { Plotted } from './trend'
import { plotFlows } from './usdt/exchanges'
import { plotAddBurn, plotIndices } from './usdt/trends'

/** The tooltip's lines for the first row, given those of the series that are switched on. */
const tipOf = ({ look, rows: [row] }: Plotted, shown: Record<string, string>) =>
  row && look.tip?.(Object.entries(shown).map(([name, value]) => ({ name, value })), row).map(({ name, value }) => `${name} ${value}`)

test('eight coins are stacked, each told with its own market value', () => {
  const figures = [1, 2, 3, 4, 5, 6, 7, 8, 9]
  // Market values are the supplies times 1e8, so a coin matched with another's value would show at
  // once: B must tell 2 and H 8.
  const plotted = plotSupplies({ pairs: [...'ABCDEFGHI'], csupply: [[60, ...figures]], marketcap: [[60, ...figures.map(one => one * 1e8)]] }, '30day')
  expect(plotted.look.series).toHaveLength(8)
  expect(tipOf(plotted, { B: '2', H: '8' })).toEqual(['B 2 ($2亿)', 'H 8 ($8亿)'])
})

test('a coin without a name keeps its column, and an unknown value has no dollar sign', () => {
  const plotted = plotSupplies({ pairs: ['', 'B'], csupply: [[60, 1, 2]], marketcap: [[60, 1e8, NaN]] }, '30day')
  expect(plotted.look.series.map(({ name }) => name)).toEqual(['--', 'B'])
  expect(tipOf(plotted, { '--': '1', 'B': '2' })).toEqual(['-- 1 ($1亿)', 'B 2 (--)'])
})

test('a coin without a price has a gap and no premium, while a premium of 0 is told', () => {
  // The first figure of each price row is the dollar's rate, 7.2, and the first premium is skipped
  // in the same way. So B has the price 0 and the premium -100.
  const plotted = plotPrices({ pairs: ['A', 'B', 'C'], prices: [[60, 7.2, 7.3, 0, 7.2]], preminums: [[60, 0, 1.39, -100, 0]] }, '24h')
  expect(plotted.rows[0]?.slice(0, 4)).toEqual([60_000, 7.3, null, 7.2])
  expect(tipOf(plotted, { A: '7.3', B: '--', C: '7.2' })).toEqual(['USD汇率 ¥7.2', 'A ¥7.3 溢价率:1.39%', 'B -- 溢价率:--', 'C ¥7.2 溢价率:0%'])
})

test('the indices drop repeated rows, and their axes span what is known', () => {
  const row = [60, 7.3, 7.1, 2.8, 100, 60_000] as const
  const { rows, look } = plotIndices({ kline: [row, row, [120, 7.5, 0, 0, 100, 0]], data: null }, '24h')
  expect(rows).toEqual([[60_000, 7.3, 7.1, 100], [120_000, 7.5, null, 100]])
  // On the left 7.1 to 7.5 is 40 hundredths, four steps of 10. On the right both values are 100,
  // so the smallest step of 0.01 gives 100.04.
  expect([look.axes?.left?.ends, look.axes?.right?.ends]).toEqual([[7.1, 7.5], [100, 100.04]])
  expect(look.series[0]?.write?.(7.237200000723719)).toBe('7.2372')
})

// 1709568000 is midnight of March 5 in Shanghai but still March 4 in New York; both readers must
// see March 5.
test.each(['Asia/Shanghai', 'America/New_York'])('a day of issues is drawn by its total and told by chain in %s', (zone) => {
  vi.stubEnv('TZ', zone)
  const day = (time: number, total: [number, number]) => ({ time, list: [{ name: 'all', data: total }, { name: 'Omni', data: [0, 2000] as const }] })
  const plotted = plotAddBurn([day(1_709_568_000, [1000, 5000]), day(1_709_654_400, [1, 2])])
  expect(plotted.rows.map(([time, ...values]) => [formatDates(time), ...values.slice(0, 2)])).toEqual([['2024-03-05', 1000, 5000], ['2024-03-06', 1, 2]])
  expect(tipOf(plotted, {})).toEqual(['总计 增发：5,000 销毁：1,000', 'Omni 增发：2,000 销毁：0'])
  vi.unstubAllEnvs()
})

test.each([
  ['net', [[1, null, -5], [2, 0, null]], [-10, 10]],
  ['both', [[1, 2, -7], [2, 3, -3]], [-14, 14]],
] as const)('the %s flows stand around the zero line', (view, rows, ends) => {
  // In the first row the net is -5, the inflow 2 and the outflow 7. The largest bar is therefore 5
  // or 7, and the axis reaches twice as far both ways.
  const plotted = plotFlows([[1, -5, 2, 7], [2, 0, 3, 3]], view, '24h', String)
  expect([plotted.rows, plotted.look.axes?.left?.ends]).toEqual([rows, ends])
})

test.each([
  [[99_989, 7, 4], ['99.99%', '0.01%', '<0.01%']],
  [[5, undefined], ['100.00%', '--']],
  [[0, 0], []],
])('shares of %j', (sizes, texts) => {
  // An unknown size adds nothing to the sum but stays unknown itself, so 5 gets the whole. Sizes
  // that are all 0 give an empty list, not a division by zero.
  expect(sharesOf(sizes.map(size => ({ name: '', size }))).map(({ value }) => percentText(value))).toEqual(texts)
})
