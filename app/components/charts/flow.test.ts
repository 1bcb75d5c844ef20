/*
 * Checks that a flow which would close a circle comes out reversed in its place, and that
 * undrawable ones are dropped.
 */
import { expect, test } from 'vitest'
import { isDrawable, withoutCircles } from './flow'

/**
 * A lone C gets an empty target, which `isDrawable` rejects.
 */
const flowsOf = (text: string) => text.split(' ').map(([source = '', target = '']) => ({ source, target, volume: 1 }))

test.each([
  ['AB CB AC', 'AB CB AC'],
  ['AB BA', 'AB AB'],
  ['AB BC CA', 'AB BC AC'],
  ['AB CD DA BC', 'AB CD DA CB'],
  ['AA AB C', 'AB'],
])('the flows %s are laid out as %s', (given, laid) => {
  expect(withoutCircles(flowsOf(given).filter(isDrawable))).toEqual(flowsOf(laid))
})
