/*
 * Checks the figures, charts and trust list of the fund page against small rows made by hand. The
 * list's order and keys come first, then the texts of single figures. After that come the cases
 * where a zero would spoil a division. The last test feeds a cost row through `costRows` and
 * `costLook` together, because the tooltip relies on the place that `costRows` gives the coins
 * held.
 */
import { expect, test } from 'vitest'
import { valueAt } from '@/components/charts/time-rows'
import type { TrustPosition } from '@/core/api/fund'
import { stampText } from '@/core/time'
import { fractionText } from '@/core/format'
import { exactText, feeText, quantityText } from './figures'
import { costLook, costRows, sharePriceLook } from './history-charts'
import { monthChanges, sharesOf } from './position-charts'
import { positionsOf } from './trusts'

const trust = (coinsymbol: string, figures: Partial<TrustPosition> = {}) => ({ coinsymbol, coincode: coinsymbol, ...figures })

test('the known trusts stand in their own order, and the one that ended holds nothing', () => {
  // UNI has no icon in the list, so it drops out. The two SOL rows both stay, told apart by the
  // number in their keys.
  const positions = positionsOf([trust('SOL'), trust('UNI'), trust('XRP', { contractvalue: 9, price: 2, change_week: -5 }), trust('LPT'), trust('ZEN'), trust('SOL')])
  expect(positions.map(({ key }) => key)).toEqual(['ZEN 0', 'LPT 0', 'XRP 0', 'SOL 0', 'SOL 1'])
  expect(positions[2]).toMatchObject({ contractvalue: 0, price: 2, change_week: -5 })
})

test.each([
  [quantityText(undefined), '--'], [quantityText(0), '0'],
  [fractionText(0.2156), '21.56%'], [fractionText(0), '0%'], [fractionText(undefined), '--'],
  [feeText(0.07), '7%'], [exactText(692370100), '692,370,100'], [exactText(34567.891), '34567.89'], [stampText(0), '--'],
])('%s is %s', (text, wanted) => expect(text).toBe(wanted))

test('nothing is divided by zero', () => {
  const positions = [
    trust('BTC', { contractvalue: 90, lastvalue_30day: 80 }), trust('ETH', { contractvalue: 20, lastvalue_30day: 30 }), trust('SOL', { contractvalue: 10, lastvalue_30day: 0 }),
  ]
  // ETH goes from 30 to 20, BTC from 80 to 90. SOL started from 0 and is left out.
  expect(monthChanges(positions)).toEqual([{ name: 'ETH', change: -33.33 }, { name: 'BTC', change: 12.5 }])
  expect(sharesOf(positions, 120)[0]).toMatchObject({ value: 75, amount: '$90' })
  expect(sharesOf(positions, 0)).toEqual([])
  expect([10, 0].map(own => sharePriceLook.tip?.([], [1, 12, own])[0]?.value)).toEqual(['20.00%', '--'])
})

test('a tooltip tells the coins held behind value and cost, whichever series are switched off', () => {
  const { series, tip } = costLook('ETH')
  const lines = costRows([[1, 15, 176_300_000, 123_400_000, 2000]]).flatMap((row) => {
    const told = series.map(({ name, write }, place) => ({ name, value: write?.(valueAt(row, place) ?? NaN) ?? '' }))
    // The first series is dropped as if switched off. The coins, 15, must still reach the cost
    // line, and the average cost must stay without them.
    return tip?.(told.slice(1), row)
  })
  expect(lines.map(line => line?.value)).toEqual(['$1.23亿(15)', '$2000.0000'])
})
