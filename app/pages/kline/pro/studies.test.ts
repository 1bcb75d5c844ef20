/*
 * Passes saved strings to `savedStudies` with one study at a time, to see which studies the start
 * of a saved name still finds.
 */
import { expect, test } from 'vitest'
import { priceStudies, savedStudies, subStudies } from './studies'

test('studies that an older version saved are still known', () => {
  const known = (saved: string) => [...priceStudies, ...subStudies].filter(study => savedStudies(saved, [study]).length).map(({ text }) => text)
  expect(known('Moving Average10@set-12,Moving Average120@set-12,Parabolic SAR@set-12,Gone@set-12')).toEqual(['MA10', 'MA120', 'SAR'])
  expect(known('Moving Average Convergence/Divergence@set-12')).toEqual(['MACD'])
  // Splitting an empty text leaves one empty name, which begins with no id.
  expect(known('')).toEqual([])
})
