/*
 * Checks the pure functions behind the Ethereum page: reading the reply, clearing times, tooltip
 * rows and the yield curve. Nothing is mounted or fetched; replies are made by spreading a few
 * figures over `nothing`.
 */
import { range } from 'es-toolkit'
import { expect, test } from 'vitest'
import type { ChartTheme } from '@/components/charts/theme'
import type { EtherFigures } from '@/core/api/ether'
import { inflationLook, lockLook } from './charts'
import { clearingTime, readEther } from './figures'
import { ratesUpTo, yieldCurve } from './yield-curve'

const theme: ChartTheme =
  { text: '#111', muted: '#888', line: '#ccc', ground: '#fff', tip: '#fff', rise: '#0a0', fall: '#a00', accent: '#00a', font: 'Arial' }
const nothing: EtherFigures = { kline: null, kline_gas: null, kline_miner: null, kline_bale: null, kline_destroy: null, kline_day_destroy: null }

// At 30 transactions a second, 1800 take 60 seconds, which doesn't exceed a minute and so gives no
// text; 1801 round up to 61 seconds.
test.each([[1800, ''], [1801, '1分'], [108_000, '60分'], [109_800, '1小时1分'], [2_592_000, '24小时'], [2_700_000, '1天1小时']])(
  '%i pending transactions take "%s"', (pending, text) => { expect(clearingTime(pending)).toBe(text) },
)

// 3,500,000 / 32 is exactly 109,375, so a single coin more needs another node.
test.each([[3_500_000, 109_375], [3_500_001, 109_376], [undefined, undefined]])('a stake of %s makes %s nodes', (staked, nodes) => {
  expect(readEther({ ...nothing, data: [0, 560, staked] }).yields).toMatchObject({ stakingRate: 5.6, nodes })
})

test('the small charts get the newest thirty rows, and the fee is that of the last', () => {
  // Of days 1 to 40 the last thirty begin at day 11, whose seconds become 11,000 ms.
  const { gas, transferFee } = readEther({ ...nothing, kline_gas: range(1, 41).map(day => [day, 10, day / 100]) })
  expect([gas.length, gas[0]?.[0], transferFee]).toEqual([30, 11_000, 0.4])
  // A null list leaves the fee unknown, whereas an empty one would make it 0.
  expect(readEther(nothing)).toMatchObject({ transferFee: null, minerFees: null, pending: null })
})

test('tooltips end with the total and the net issuance', () => {
  expect(lockLook.tip?.([], [0, 1, 9_000_000])).toEqual([{ name: 'ETH总锁定量', value: '9,000,000' }])
  expect(inflationLook.tip?.([], [0, 1, 1200, 1500])[0]?.value).toBe('-300')
  expect(inflationLook.tip?.([], [0, 1, 1200, null])[0]?.value).toBe('--')
})

test('the rate falls with the root of the stake', () => {
  const rates = new Map(ratesUpTo(1e7))
  // The least stake, plus 190 steps from 550,000 to 10,000,000 with both ends counted.
  expect(rates.size).toBe(191)
  expect([524_288, 550_000, 1e6, 2e6, 3e6, 5e6, 1e7].map(staked => rates.get(staked))).toEqual([21.6, 21.1, 15.7, 11.1, 9, 7, 4.9])
})

test.each([[undefined, 1e7, []], [3_500_000, 1e7, [[3_500_000, 5.6]]], [34e6, 4e7, [[34e6, 5.6]]]])('with a stake of %s the curve ends at %i', (staked, end, mark) => {
  const { xAxis, series } = yieldCurve({ staked, stakingRate: 5.6 }, theme)
  expect(xAxis).toMatchObject({ max: end })
  expect(series.map(({ data }) => data)).toEqual([ratesUpTo(end), mark])
})
