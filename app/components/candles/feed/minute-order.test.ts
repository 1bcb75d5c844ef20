/*
 * Feeds a row of pushes to a `MinuteOrder` and writes each answer as a short text: the place of
 * the push from which the volume counts, '-' for none, then a mark for a late one or a step back.
 */
import { expect, test } from 'vitest'
import { MINUTE, type Bar } from './bars'
import { MinuteOrder } from './minute-order'

/** Pushes by their minutes; the volume is the place of the push, so that each can be told from the others. */
const take = (minutes: readonly number[]) => {
  // One instance for the whole row, since each answer depends on the pushes it has taken before.
  const order = new MinuteOrder()
  const pushes = minutes.map((minute, place): Bar => ({ timestamp: minute * MINUTE, open: 1, high: 1, low: 1, close: 1, volume: place }))
  return pushes.map((push) => {
    const { before, isLate, isBack } = order.take(push)
    return `${before?.volume ?? '-'}${isLate ? ' late' : ''}${isBack ? ' back' : ''}`
  })
}

// In 1, 9, 1, 1, 2 the first return to 1 passes for a late word; the second shows that 9 was
// wrong, and counts from place 2. A late minute not heard of before counts from itself, so it adds
// no volume.
test.each<[what: string, minutes: number[], told: string[]]>([
  ['minutes in their order', [1, 1, 2, 2], ['-', '0', '1', '2']],
  ['a late word, and what follows', [1, 2, 1, 2, 3], ['-', '0', '0 late', '1', '3']],
  ['late words on a minute each', [1, 2, 1, 2, 3, 2, 3], ['-', '0', '0 late', '1', '3', '3 late', '4']],
  ['a late word on a minute that nobody heard of', [3, 1, 3], ['-', '1 late', '0']],
  ['one from the future', [1, 9, 1, 1, 2], ['-', '0', '0 late', '2 back', '3']],
  ['one from the future, and a minute that closes behind it', [1, 9, 1, 2, 2], ['-', '0', '0 late', '3 back', '3']],
])('%s: from which push each one counts', (_, minutes, told) => {
  expect(take(minutes)).toEqual(told)
})
