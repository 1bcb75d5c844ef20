/*
 * Checks how `useReply` and `useGrowingList` follow choices, failures, refreshes and a hidden
 * window. `request` puts each question into `asked` and leaves it open until the test calls its
 * `answer`, so late, failed and malformed answers come in a chosen order. A fake clock moves the
 * timers, and an effect scope stands for the component. The indexes into `asked` follow the order
 * of asking, so one request more or less shifts those after it.
 */
import { effectScope, nextTick, ref, type EffectScope } from 'vue'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { ApiReply } from './api/envelope'
import { useGrowingList, useReply } from './use-reply'

/** Requests under way; a test answers them in the order it likes. */
let asked: { what: unknown, answer: (data?: unknown) => Promise<void> }[]
let scope: EffectScope
const page = Object.assign(new EventTarget(), { hidden: false })

function request<T>(what: unknown): Promise<ApiReply<T> | undefined> {
  return new Promise((resolve) => {
    asked.push({
      what,
      async answer(data) {
        // No argument stands for a request that failed, `null` for a success without data.
        resolve(data === undefined ? undefined : { code: 200, data: data as T })
        // Lets the pending promise steps run, so that the outcome is in place once `answer` has
        // been awaited.
        await vi.advanceTimersByTimeAsync(0)
      },
    })
  })
}

beforeEach(() => {
  vi.useFakeTimers()
  // what has failed is asked for again after just fifteen seconds
  vi.spyOn(Math, 'random').mockReturnValue(0.5)
  vi.stubGlobal('document', page)
  asked = []
  scope = effectScope()
})
afterEach(() => {
  scope.stop()
  vi.useRealTimers()
})

test('the newest choice wins, and a late answer is dropped', async () => {
  const tab = ref('a')
  const signals: AbortSignal[] = []
  const load = scope.run(() => useReply((_, signal) => {
    signals.push(signal)
    return request<string>(tab.value)
  }, { read: text => text.toUpperCase() }))!
  expect(load.load.loading).toBe(true)
  tab.value = 'b'
  await nextTick()
  expect(asked.map(({ what }) => what)).toEqual(['a', 'b'])
  expect(signals.map(signal => signal.aborted)).toEqual([true, false])
  await asked[1]?.answer('of b')
  // The load of `a` is no longer the running one, so its outcome is ignored, though this request
  // itself never heeds the signal.
  await asked[0]?.answer('of a')
  expect([load.data.value, load.load.loading, load.load.failed]).toEqual(['OF B', false, false])
})

test('a failed refresh keeps what is shown, a failed choice empties it', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const tab = ref('a')
  const load = scope.run(() => useReply(() => request<string>(tab.value), { read: text => text.trim() }))!
  await asked[0]?.answer('first')
  void load.reload()
  await asked[1]?.answer()
  expect([load.data.value, load.load.loading, load.load.failed]).toEqual(['first', false, true])
  void load.reload()
  // A number has no `trim`, so `read` throws, which counts as a failure just as no answer does.
  await asked[2]?.answer(7)
  expect([load.data.value, load.load.failed, load.load.outdated]).toEqual(['first', true, false])
  tab.value = 'b'
  await nextTick()
  expect([load.data.value, load.load.outdated]).toEqual(['first', true])
  // This breaks off `asked[3]`, the first request for `b`. `outdated` stays true meanwhile, so the
  // failure of `asked[4]` empties the data.
  void load.reload()
  await asked[4]?.answer(7)
  expect([load.data.value, load.load.loading, load.load.failed]).toEqual([undefined, false, true])
})

test('a success without data has nothing to show, and is no failure', async () => {
  const load = scope.run(() => useReply(() => request<string>('notice'), { read: text => text.trim() }))!
  await asked[0]?.answer('first')
  void load.reload()
  await asked[1]?.answer(null)
  await vi.advanceTimersByTimeAsync(60_000)
  expect([load.data.value, load.load.failed, asked.length]).toEqual([undefined, false, 2])
})

test('that there is no such thing is an answer: it keeps what is shown, and isn’t asked for again', async () => {
  const wallet = ref('a')
  const sent: string[] = []
  // `push` returns the new length, so the first call alone succeeds.
  const load = scope.run(() => useReply(async (): Promise<ApiReply<string | null>> =>
    sent.push(wallet.value) === 1 ? { code: 200, data: 'first' } : { code: '404', data: null }, { read: text => text }))!
  await vi.advanceTimersByTimeAsync(0)
  await load.reload()
  expect([load.data.value, load.load.failed]).toEqual(['first', false])
  // The reply is the same as before, but what is shown now belongs to another wallet, so it is
  // cleared.
  wallet.value = 'b'
  await vi.advanceTimersByTimeAsync(60_000)
  expect([load.data.value, load.load.failed, sent]).toEqual([undefined, false, ['a', 'a', 'b']])
})

test('refreshes are quiet, wait for the last answer and for the window, and end with the component', async () => {
  const load = scope.run(() => useReply(() => request<number>('prices'), { interval: 1000 }))!
  await vi.advanceTimersByTimeAsync(1500)
  // The refresh due at 1000 is skipped, as the first request is still open; the next one falls at
  // 2000.
  expect(asked).toHaveLength(1)
  await asked[0]?.answer(1)
  await vi.advanceTimersByTimeAsync(1000)
  expect([asked.length, load.load.loading]).toEqual([2, false])
  await asked[1]?.answer(2)
  page.hidden = true
  await vi.advanceTimersByTimeAsync(5000)
  expect(asked).toHaveLength(2)
  page.hidden = false
  page.dispatchEvent(new Event('visibilitychange'))
  // The event starts the overdue refresh synchronously, so nothing has to be awaited first.
  expect(asked).toHaveLength(3)
  await asked[2]?.answer(3)
  scope.stop()
  await vi.advanceTimersByTimeAsync(5000)
  expect([asked.length, load.data.value]).toEqual([3, 3])
})

test('a period that changes again and again puts off nothing', async () => {
  const interval = ref(300_000)
  scope.run(() => useReply(() => request<number>('record'), { interval }))
  await asked[0]?.answer(1)
  for (let minute = 0; minute < 5; minute++) {
    await vi.advanceTimersByTimeAsync(60_000)
    // The first change, at 60 s, moves the due time from 300 s to 150 s, and the one at 120 s
    // leaves it there. If each change counted anew, nothing would be asked for within these five
    // minutes.
    interval.value = interval.value === 300_000 ? 90_000 : 300_000
    await nextTick()
  }
  expect(asked.length).toBeGreaterThan(1)
})

test('what failed is soon asked for again', async () => {
  const load = scope.run(() => useReply(() => request<number>('rates'), { interval: 300_000 }))!
  await asked[0]?.answer()
  await vi.advanceTimersByTimeAsync(15_000)
  await asked[1]?.answer(7)
  // The 300 seconds count from the last answer, so one second is still lacking.
  await vi.advanceTimersByTimeAsync(299_000)
  expect([asked.length, load.data.value]).toEqual([2, 7])
  await vi.advanceTimersByTimeAsync(1000)
  await asked[2]?.answer()
  await vi.advanceTimersByTimeAsync(15_000)
  expect([asked.length, load.data.value]).toEqual([4, 7])
})

test('what failed comes back also where nothing else refreshes it', async () => {
  const load = scope.run(() => useReply(() => request<number>('ranking')))!
  await asked[0]?.answer()
  await vi.advanceTimersByTimeAsync(15_000)
  await asked[1]?.answer(7)
  // Success ends the retries, and without an interval nothing more is asked.
  await vi.advanceTimersByTimeAsync(600_000)
  expect([asked.length, load.data.value]).toEqual([2, 7])
})

test('a list grows by a page at a press, asks a failed one again and begins anew with a choice', async () => {
  const tab = ref('a')
  const list = scope.run(() => useGrowingList(
    (_, page, last?: number) => request<{ list: number[] }>([tab.value, page, last]), { read: data => data.list, keyOf: (row: number) => row },
  ))!
  await asked[0]?.answer({ list: [1, 2] })
  void list.more()
  // Ignored, since the press before has set `loading` at once.
  void list.more()
  await asked[1]?.answer()
  expect([list.rows.value, list.load.failed, list.hasMore.value]).toEqual([[1, 2], true, true])
  // The page number moves on only when a reply is taken, so this asks for page 2 again, after row
  // 2.
  void list.more()
  await asked[2]?.answer({ list: [2, 3] })
  // The 2 that comes again has the same key and is dropped.
  expect(list.rows.value).toEqual([1, 2, 3])
  void list.more()
  tab.value = 'b'
  await nextTick()
  await asked[4]?.answer({ list: [9] })
  await asked[3]?.answer({ list: [4] })
  expect(list.rows.value).toEqual([9])
  expect(asked.map(({ what }) => what)).toEqual([['a', 1, undefined], ['a', 2, 2], ['a', 2, 2], ['a', 3, 3], ['b', 1, undefined]])
})
