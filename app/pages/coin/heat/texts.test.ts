/*
 * Checks that a share is cut to two decimals, not rounded, and never reads below 0%.
 */
import { expect, test } from 'vitest'
import { shareText } from './texts'

// 0.29 is a trap for floating point: 0.29 * 100 is 28.999999999999996, and cutting that would read
// 0.28%.
test.each([
  [undefined, '--'], [-1, '0%'], [0.005, '0%'], [7, '7%'], [7.1, '7.10%'], [12.3499, '12.34%'], [0.29, '0.29%'],
])('the share %s reads %s', (share, text) => {
  expect(shareText(share)).toBe(text)
})
