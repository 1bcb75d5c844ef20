/*
 * Feeds hand-made lines to the whole-market charts and coin rows to the tiles, then compares the
 * results with fixed figures. Two helpers build the input and the expected times, so a case needs
 * only symbols and numbers. Nothing is requested or rendered.
 */
import { expect, test } from 'vitest'
import { marketCharts } from './market-lines'
import { topTiles } from './market-parts'

const day = (date: number) => new Date(2021, 10, date).getTime()
/**
 * The first value falls on 20211101, the second on 20211102. The fixed zero before the day leaves
 * room for nine values at most.
 */
const line = (symbol: string, ...values: (number | string)[]) => ({ symbol, line_data: values.map((value, at) => `2021110${at + 1}#${value}`).join() })

test('all coins together come first, each line keeps the colour of its place, and only the values drop the index', () => {
  const lines = [line('btc全球指数', 9), line('BTC', 1), line('ETH', 2), line('ALL', 3)]
  const { rows, look } = marketCharts.values.draw(lines)
  expect(look.series.map(({ name, colour }) => [name, colour])).toEqual([['全部', '#23D1DD'], ['BTC', '#84A6CE'], ['ETH', '#5399EB']])
  expect(rows).toEqual([[day(1), 3, 1, 2]])
  expect(marketCharts.volumes.draw(lines).rows).toEqual([[day(1), 3, 9, 1, 2]])
})

// With 300 of 200, BTC comes to 150 and is cut to 99, but the rest is reckoned from the uncut 150
// and 20: it is -70 and becomes null.
test.each([
  ['a usual day', 200, 100, 40, [50, 20, 30]],
  ['a coin without a value takes nothing from the rest', 200, 100, 0, [50, null, 50]],
  ['no total', '', 100, 40, [null, null, null]],
  ['more than the whole', 200, 300, 40, [99, 20, null]],
  ['next to nothing', 200, 2, 2, [1, 1, null]],
])('shares: %s', (_, total, btc, eth, shares) => {
  const { rows } = marketCharts.shares.draw([line('BTC', btc), line('ALL', total), line('btc全球指数', 7), line('ETH', eth)])
  expect(rows).toEqual([[day(1), 7, ...shares]])
})

test('an index in milliseconds meets the days of the coins; without an index there are no shares', () => {
  const lines = [line('ALL', 4), line('BTC', 1)]
  const index = { symbol: 'btc全球指数', line_data: `${day(1) + 8 * 3_600_000}#7,#8,` }
  expect(marketCharts.shares.draw([index, ...lines]).rows).toEqual([[day(1), 7, 25, 75]])
  expect(marketCharts.shares.draw(lines).rows).toEqual([])
})

// Odd places have type 2, which makes 22 of the 44 rows, so the cut at twenty takes effect.
test('the first twenty rows of a type become tiles', () => {
  const rows = Array.from({ length: 44 }, (_, at) => ({ type: at % 2 + 1, symbol: `C${at}`, totalvlue: 2.5e8, percentage: at === 1 ? 12.5 : 1.236 }))
  const tiles = topTiles(rows, 2)
  expect(tiles).toHaveLength(20)
  expect(tiles.slice(0, 2).map(({ tip }) => tip)).toEqual(['C1:$2.50亿(12.50%)', 'C3:$2.50亿(1.24%)'])
})
