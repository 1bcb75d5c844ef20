/*
 * Checks the numerals of the halvings, the bars of the years and the texts of the histories'
 * tooltips, all without asking the service.
 */
import { expect, test } from 'vitest'
import { ordinalAt, readYears } from './halving'
import { powerLook, priceLook, shareLook } from './histories'

test.each([[630_000, '三'], [1_050_000, '五'], [2_100_000, '十'], [2_310_000, '十一'], [4_410_000, '二十一'], [0, '--']])(
  'the halving at block %s is number %s', (height, text) => { expect(ordinalAt(height)).toBe(text) },
)

test('years stand newest first, their bars measured by the largest difference', () => {
  const bars = (...differences: number[]) => readYears(differences.map((one, at) => [`${2020 + at}`, 9, 1, 1, 1, one])).map(({ year, width }) => `${year} ${width}`)
  // 460 * 100 / 200 + 30 = 260. A difference of 0 keeps the 30 px that every bar has.
  expect(bars(0, 200, 100)).toEqual(['2022 260', '2021 490', '2020 30'])
  expect(bars(0)).toEqual(['2020 30'])
})

test('tooltips tell per cent, exahashes and yuan', () => {
  expect(shareLook.series[0]?.write?.(0.6512)).toBe('65.12%')
  expect(powerLook.series[0]?.write?.(1.5e20)).toBe('150.00EH/S')
  expect([7, 0].map(rate => priceLook(dollars => dollars * rate).tip?.([], [0, 100])[0]?.value)).toEqual(['¥700.00', '--'])
})
