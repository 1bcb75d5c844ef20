/*
 * Opens exchanges in a given order and compares the stored history, newest first.
 */
import { expect, test } from 'vitest'
import { emptyStorage } from '@/core/storage.fake'
import { rememberExchange, viewedExchanges } from './viewed'

test.each([
  ['a known code keeps its place', 'a b a', 'b#a'],
  ['a part of another code is a code of its own', 'gateio gate', 'gate#gateio'],
  ['the oldest of five makes room', 'a b c d e f', 'f#e#d#c#b'],
])('%s', (_, opened, kept) => {
  // The cases share one storage key, so each must start from nothing.
  emptyStorage()
  opened.split(' ').forEach(rememberExchange)
  expect(viewedExchanges()).toBe(kept)
})
