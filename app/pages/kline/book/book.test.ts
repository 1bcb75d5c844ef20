/*
 * Checks how raw rows become books and trades, and what is then worked out from them: totals,
 * header, duplicates and filters. Several tests share one loaded list of trades, so a changed row
 * shifts their expected results too.
 */
import { expect, test } from 'vitest'
import { afterTrade, columnWriter, isLoaded, readBook, readTrades, withTotals } from './orders'
import { isReadable, noFilter, passes, type Filter } from './trade-filter'

/**
 * A row holds time, price, side (0 is a buy), and two quantities, newest first. The row without a
 * price and the one that is no array are dropped, which leaves three trades.
 */
const rows = [[9000, '30', 0, 1, 100], [8000, 20, 1, 2, 200], [7000, 10, 2, 3, 300], [6000, null, 0, 4, 400], 'rubbish']
const trades = readTrades(rows, false)

test('a book keeps its fractions, and its totals are cut, not rounded', () => {
  // 0.7 + 0.1 falls just short of 0.8 in binary, so a plain cut would give 0.7999. The last level
  // brings the sum to 0.80009, which is cut to 0.8.
  const { buys, sells } = readBook({ buys: [['3', '0.7'], [2, 0.1], [null, 5], [1, 0.00009]], sells: null })
  expect([withTotals(buys).map(level => level.total), sells]).toEqual([[0.7, 0.8, 0.8], []])
  const quantities = [12, 1e-7, 0, NaN]
  expect(quantities.map(columnWriter(quantities))).toEqual(['12.0000000', '0.0000001', '0.0000000', '--'])
})

test('the header follows the trades', () => {
  // The worths 30, 40 and 30 add 100 to the volume; the second quantities add 600 to the amount.
  expect(trades.reduce(afterTrade, { low: 15, high: 25, volume: 1000, amount: 1 })).toEqual({ price: 10, low: 15, high: 25, volume: 1100, amount: 601 })
  expect(trades.reduce(afterTrade, { low: 0 })).toEqual({ price: 10, low: 0 })
})

test('a pushed trade that the load has brought is not shown twice', () => {
  // Times are in seconds here. The first is older than the newest loaded trade, the second matches
  // one, the third differs in worth (150, not 30), and the fourth is a second later.
  const pushed = readTrades([[8, 20, 1, 2], [9, 30, 0, 1], [9, 30, 0, 5], [10, 30, 0, 1]], true, 1000)
  expect(pushed.map(trade => isLoaded(trade, trades))).toEqual([true, true, false, false])
})

test.each<[Partial<Filter>, number[]]>([
  [{ direction: 'buys' }, [30]],
  [{ direction: 'sells' }, [20, 10]],
  [{ quantity: { mode: 'above', bound: '2个', low: '9' } }, [20, 10]],
  [{ quantity: { mode: 'below', bound: '0', low: '' } }, [30, 20, 10]],
  [{ price: { mode: 'below', bound: '20', low: '' } }, [20, 10]],
  [{ price: { mode: 'below', bound: '1,000', low: '' } }, [30, 20, 10]],
  [{ price: { mode: 'between', bound: '', low: '20' } }, [30, 20]],
  [{ price: { mode: 'between', bound: '25', low: '15' } }, [20]],
  [{ price: { mode: 'above', bound: 'abc', low: '' } }, []],
])('the filter %j keeps %j', (filter, prices) => {
  // Whole bounds are replaced, not merged, so each case has to give mode, bound and low together.
  expect(trades.filter(trade => passes(trade, { ...noFilter(), ...filter })).map(trade => trade.price)).toEqual(prices)
})

test.each([['', true], ['1万张', true], ['5 USDT', true], ['5k', false], ['九十', false]])('"%s" can be read as a bound: %s', (bound, can) => {
  expect(isReadable({ mode: 'above', bound, low: 'what only a range reads' })).toBe(can)
})
