/*
 * Checks what the storage module keeps, hides and forgets, on fake storages that start empty and a
 * faked clock that lifetimes run out by. closeWindow swaps the session storage for an empty one,
 * so that in these tests only what was set with a lifetime is left after it.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { cookieStore, readJson, stored, writeJson } from './storage'
import { closeWindow, emptyStorage } from './storage.fake'

beforeEach(() => {
  vi.useFakeTimers({ now: 1_700_000_000_000 })
  emptyStorage()
})
afterEach(() => vi.useRealTimers())

test('a value keeps its type until its lifetime is over', () => {
  cookieStore.set('count', 5, { expires: 1 })
  cookieStore.set('flag', true, { expiresMinutes: 2 })
  closeWindow()
  expect([cookieStore.get('count'), cookieStore.get('flag')]).toEqual([5, true])
  vi.advanceTimersByTime(120_001)
  expect([cookieStore.get('count'), cookieStore.get('flag')]).toEqual([5, ''])
  vi.advanceTimersByTime(86_400_000)
  expect(cookieStore.get('count')).toBe('')
  // Values that are over must be gone from the storage too, not just read as empty.
  expect(localStorage.length).toBe(0)
})

test('a value of this window hides the lasting one until the window closes', () => {
  cookieStore.set('unit', 'old', { expires: 30 })
  cookieStore.set('unit', 'new')
  // This goes to the lasting storage alone, and shows once the window's own value is gone.
  cookieStore.set('unit', 'later', { expires: 30 })
  expect(cookieStore.get('unit')).toBe('new')
  closeWindow()
  expect(cookieStore.get('unit')).toBe('later')
})

test('an empty value removes its name; an empty token the whole login', () => {
  for (const name of ['sh', 'user_token', 'user_name', 'head_image', 'user_id']) cookieStore.set(name, name, { expires: 7 })
  cookieStore.set('sh', '')
  cookieStore.set('user_token', '')
  closeWindow()
  expect(['sh', 'user_token', 'user_name', 'head_image', 'user_id'].map(cookieStore.get)).toEqual(['', '', '', '', 'user_id'])
})

test('a window that was opened earlier adds to what a later one has stored', () => {
  const openWindow = () => stored<string[]>(() => readJson('coins', Array.isArray) ?? [], coins => writeJson('coins', coins))
  const [shown, changeEarlier] = openWindow()
  const [, changeLater] = openWindow()
  changeLater(coins => [...coins, 'btc'])
  // This window read an empty list when it opened; a change made from that would lose btc, so it
  // must start from what is stored now.
  changeEarlier(coins => [...coins, 'eth'])
  expect(shown.value).toEqual(['btc', 'eth'])
  expect(readJson('coins', Array.isArray)).toEqual(['btc', 'eth'])
})

// The first isn't JSON, 7 and null are no records, and the last ends at something that is no time;
// as rows, none is an array.
test.each(['{', '7', 'null', '{"data":1,"expiration_date":"soon"}'])('a broken record %s reads as nothing', (text) => {
  localStorage.setItem('cookie:sh', text)
  localStorage.setItem('rows', text)
  expect(cookieStore.get('sh')).toBe('')
  expect(readJson('rows', Array.isArray)).toBeUndefined()
})

test('what a full storage refuses lasts as long as the page, and hides what lies there', () => {
  cookieStore.set('unit', 'usd', { expires: 1 })
  const { setItem } = localStorage
  localStorage.setItem = () => { throw new DOMException('full', 'QuotaExceededError') }
  cookieStore.set('unit', 'btc', { expires: 1 })
  expect(cookieStore.get('unit')).toBe('btc')
  // With room again, the next value must reach the storage, and the btc that the page held must no
  // longer hide it.
  localStorage.setItem = setItem
  cookieStore.set('unit', 'eth', { expires: 1 })
  expect(JSON.parse(localStorage.getItem('cookie:unit') ?? '')).toMatchObject({ data: 'eth' })
  cookieStore.set('unit', '')
  expect(cookieStore.get('unit')).toBe('')
})
