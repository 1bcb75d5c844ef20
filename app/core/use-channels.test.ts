/*
 * Drives `useChannels` with a fake clock and a stubbed document, which its timer reads and listens
 * to. `show` starts it in an effect scope and catches the receiver that `hold` is given, so that a
 * test can push messages by hand. What is handed over gathers in `shown`.
 */
import { effectScope, nextTick, ref } from 'vue'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { WsClient } from './stream'
import { channelOf, useChannels, type ChannelOptions } from './use-channels'

const client = new WsClient()
const hold = vi.spyOn(client, 'hold')
const release = vi.spyOn(client, 'release')
let scope = effectScope()

beforeEach(() => {
  vi.useFakeTimers()
  scope = effectScope()
  vi.stubGlobal('document', Object.assign(new EventTarget(), { hidden: false }))
})
afterEach(() => vi.useRealTimers())

function show(codes: () => string[], options: ChannelOptions = {}) {
  const shown: unknown[] = []
  scope.run(() => useChannels(
    () => codes().map(code => channelOf('ticker', code, 'UTC8')),
    changes => shown.push(Object.fromEntries([...changes].map(([name, [, price]]) => [name, price]))),
    { client, ...options },
  ))
  // The channels are watched immediately, so `hold` has been given the receiver by now; later
  // holds pass the same function.
  const receive = hold.mock.lastCall![1]
  return { shown, push: (ch: string, price: number) => receive({ ch, data: [0, price, 0, 0] }) }
}

test('the latest push of each held channel is handed over at the interval, once, and never while paused', async () => {
  const codes = ref(['a', 'b'])
  const paused = ref(false)
  const { shown, push } = show(() => codes.value, { paused })
  push('ticker:a:utc8', 1)
  push('ticker:a:utc8', 2)
  // No channel of this name is held, so the 3 is dropped.
  push('ticker:a', 3)
  vi.advanceTimersByTime(299)
  expect(shown).toEqual([])
  await vi.advanceTimersByTimeAsync(1000)
  expect(shown).toEqual([{ 'ticker:a:utc8': 2 }])

  paused.value = true
  push('ticker:a:utc8', 4)
  push('ticker:b:utc8', 5)
  await vi.advanceTimersByTimeAsync(1000)
  // Letting go of `a` drops its waiting 4, while the 5 of `b` outlasts the pause.
  codes.value = ['b', 'c']
  await nextTick()
  paused.value = false
  await vi.advanceTimersByTimeAsync(300)
  expect(shown.slice(1)).toEqual([{ 'ticker:b:utc8': 5 }])

  scope.stop()
  // Both methods are called at each change, even with an empty list, which is left out here.
  const names = (calls: Parameters<WsClient['hold']>[]) => calls.map(([channels]) => [...channels]).filter(list => list.length)
  expect(names(hold.mock.calls)).toEqual([['ticker:a:utc8', 'ticker:b:utc8'], ['ticker:c:utc8']])
  expect(names(release.mock.calls)).toEqual([['ticker:a:utc8'], ['ticker:b:utc8', 'ticker:c:utc8']])
})

test('without an interval every push is handed over by itself', () => {
  const { shown, push } = show(() => ['a'], { interval: 0 })
  push('ticker:a:utc8', 1)
  push('ticker:a:utc8', 2)
  expect(shown).toEqual([{ 'ticker:a:utc8': 1 }, { 'ticker:a:utc8': 2 }])
})
