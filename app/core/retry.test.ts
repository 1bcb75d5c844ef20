/*
 * Runs the waits of ./retry on a faked clock and counts requests, so that hours of a dead service
 * pass at once. The tests of a page set isDead, open the page in the effect scope, move the clock
 * and read what was noted in asked; polling and reconnecting are driven directly. Each wait varies
 * by a quarter either way, so the checks leave room for that.
 */
import { effectScope, ref, type EffectScope } from 'vue'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { reconnects, retryAnew, usePolling } from './retry'
import { useReply } from './use-reply'

const HOUR = 3_600_000

let scope: EffectScope
/** What the service fails to answer. */
let isDead: (name: string) => boolean
/** Whether such a request hangs until it is given up, or fails at once. */
let isSilent: boolean
/** Each request: when, and for what. */
let asked: { at: number, name: string }[]

beforeEach(() => {
  vi.useFakeTimers()
  // The last recovery and the hurry after it live in the module and would outlast a test.
  retryAnew()
  vi.stubGlobal('document', Object.assign(new EventTarget(), { hidden: false }))
  asked = []
  isSilent = false
  scope = effectScope()
})
afterEach(() => {
  scope.stop()
  vi.useRealTimers()
})

/** A page that shows so many things, each of its own request. */
const openPage = (size: number, interval = 0) => scope.run(() => Array.from({ length: size }, (_, place) => {
  const name = String(place)
  return useReply(async () => {
    asked.push({ at: performance.now(), name })
    // Decided as the request sets off: one that hangs still fails, though the service may be back
    // by then.
    if (!isDead(name)) return { code: 200, data: name }
    if (isSilent) await new Promise(resolve => setTimeout(resolve, 30_000))
    return undefined
  }, { interval })
}))!

test('a page asks a dead service ever less, each thing in its own time, and is whole within five seconds of the first answer', async () => {
  isDead = () => true
  const page = openPage(10, 300_000)
  await vi.advanceTimersByTimeAsync(HOUR)
  // a wait of fifteen seconds would make it 2400
  expect(asked.length).toBeGreaterThan(250)
  // Waits of 15, 30, 60 and then 120 s make about 33 requests a thing.
  expect(asked.length).toBeLessThan(400)
  expect(new Set(asked.slice(-10).map(({ at }) => Math.round(at / 100))).size).toBeGreaterThan(5)

  isDead = () => false
  const before = asked.length
  // Outlasts the longest wait of 150 s and the 5 s hurry, but not the 300 s interval: each thing
  // is asked for once.
  await vi.advanceTimersByTimeAsync(200_000)
  const [first = 0, ...others] = asked.slice(before, before + 10).map(({ at }) => at)
  expect(page.map(({ data }) => data.value)).toEqual([...'0123456789'])
  expect(Math.max(...others) - first).toBeLessThanOrEqual(5000)
  expect(Math.max(...others) - Math.min(...others)).toBeGreaterThan(500)
})

test('what still hung when the service came back is asked for as soon as it is given up', async () => {
  isSilent = true
  const page = openPage(10)
  for (const minutes of [10, 15, 20, 25, 30]) {
    isDead = () => true
    for (const { reload } of page) void reload()
    await vi.advanceTimersByTimeAsync(minutes * 60_000)
    isDead = () => false
    while (page.every(({ load }) => load.failed)) await vi.advanceTimersByTimeAsync(1000)
    // Up to 30 s until the last silent request fails, 5 s of hurry and the 1 s step above.
    await vi.advanceTimersByTimeAsync(36_000)
    expect(page.filter(({ load }) => load.failed)).toHaveLength(0)
  }
})

test.each([false, true])('what fails while the rest gets through is not asked for more often (hanging: %s)', async (hangs) => {
  isSilent = hangs
  isDead = name => name < '6'
  openPage(10, 20_000)
  await vi.advanceTimersByTimeAsync(HOUR)
  // Unhurried, each is asked for some 33 times, fewer if it hangs. The hurry within 5 s grows to
  // 10, 20 and on, and soon changes little.
  expect(asked.filter(({ name }) => isDead(name)).length).toBeLessThan(6 * 45)
})

test('another way to the service is tried soon, and begins with short waits', async () => {
  isDead = () => true
  openPage(1)
  await vi.advanceTimersByTimeAsync(HOUR)
  asked = []
  retryAnew()
  await vi.advanceTimersByTimeAsync(5000)
  expect(asked).toHaveLength(1)
  // The first try came within 5 s and the second follows 11.25 to 18.75 s later, so by 23.75 s; a
  // third takes at least 22.5 s more.
  await vi.advanceTimersByTimeAsync(19_000)
  expect(asked).toHaveLength(2)
})

test('what is asked at a period begins anew after a pause', async () => {
  const period = ref(2000)
  const ask = vi.fn(async () => false)
  scope.run(() => usePolling(ask, period, 2000))
  await vi.advanceTimersByTimeAsync(HOUR)
  period.value = 0
  await vi.advanceTimersByTimeAsync(HOUR)
  ask.mockClear()
  // The pause settled without an outcome, which dropped the grown wait of up to 150 s: the period
  // alone counts again.
  period.value = 2000
  await vi.advanceTimersByTimeAsync(2000)
  expect(ask).toHaveBeenCalledOnce()
})

test('a connection comes back after three seconds, ever later where it doesn’t hold, and after a good one as at first', async () => {
  let isUp = false
  let tries = 0
  const link: ReturnType<typeof reconnects> = reconnects(() => {
    tries++
    if (isUp) link.heard()
    else link.lost()
  })
  const triesIn = async (time: number) => {
    tries = 0
    await vi.advanceTimersByTimeAsync(time)
    return tries
  }
  link.lost()
  expect(await triesIn(3750)).toBe(1)
  const inAnHour = await triesIn(HOUR)
  // every three seconds would make it 1200
  expect(inAnHour).toBeGreaterThan(100)
  expect(inAnHour).toBeLessThan(150)

  isUp = true
  expect(await triesIn(HOUR)).toBe(1)
  // The link still stands among the waiting, but its due time has passed, so no hurry makes a live
  // connection anew.
  retryAnew()
  expect(await triesIn(HOUR)).toBe(0)
  link.lost()
  expect(await triesIn(3750)).toBe(1)
  link.lost()
  link.stop()
  expect(await triesIn(HOUR)).toBe(0)
})
