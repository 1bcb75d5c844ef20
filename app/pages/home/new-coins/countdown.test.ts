/*
 * Checks the split into days, hours and minutes, and that nothing is left from the moment itself
 * on.
 */
import { expect, test } from 'vitest'
import { timeLeft } from './countdown'

/**
 * In seconds; timeLeft takes its second argument in milliseconds.
 */
const NOW = 1_700_000_000

test.each([
  ['a day, two hours and three minutes', 93_780, '1天2时3分'],
  ['less than a minute', 59, '0天0时0分'],
  ['this moment', 0, ''],
  ['past', -60, ''],
])('%s', (_, seconds, text) => {
  expect(timeLeft(NOW + seconds, NOW * 1000).flat().join('')).toBe(text)
})
