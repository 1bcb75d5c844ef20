/*
 * Checks the texts of the gas cards, the match of a chart's marker with its event, and the clock
 * of the update time.
 */
import { expect, test } from 'vitest'
import { beijingTime } from '@/core/time'
import { feeText, priceText } from './head/gas'
import { isSameEvent } from './zones/lock-chart'

// The decimals follow the dollars: $0.05 gets six, $2.50 four, and both $150 and $0.00005 eight.
test.each([
  [0.001, 50, '0.00100000 ETH($0.050000)'], [0.001, 2500, '0.00100000 ETH($2.5000)'], [0.05, 3000, '0.05000000 ETH($150.00000000)'],
  [0.00001, 5, '0.00001000 ETH($0.00005000)'], [0.001, undefined, '0.00100000 ETH(--)'], [undefined, 5, '--'],
])('a fee of %s at a price of %s is %s', (gasprice, lastusdt, text) => {
  expect(feeText({ coin: 'ETH' }, { defitype: 0, gasprice, lastusdt })).toBe(text)
})

test.each([[5, '5 gwei'], [0, '未有数据'], [undefined, '--']])('a gas price of %s is %s', (gas, text) => {
  expect(priceText({ unknown: '未有数据' }, { defitype: 2, gas })).toBe(text)
})

// The hour doesn't matter, but the month, the year and the title do.
test.each([
  [new Date(2020, 5, 15, 23), 'A', true], [new Date(2020, 6, 15), 'A', false], [new Date(2021, 5, 15), 'A', false], [new Date(2020, 5, 15), 'B', false],
])('a marker of %s named %s meets its event: %s', (date, title, meets) => {
  expect(isSameEvent({ time: date.getTime(), title }, { time: new Date(2020, 5, 15).getTime(), title: 'A' })).toBe(meets)
})

// Eight hours on from 16:05 UTC, the day and the year have both turned.
test('the update time is that of UTC+8', () => {
  expect(beijingTime(Date.UTC(2021, 11, 31, 16, 5, 9))).toBe('2022-01-01 00:05:09')
})
