/*
 * Checks the kept history through its cookie: order, separators inside words, limits in number and
 * time, and encoded words. Each test starts with emptied storage and fake timers.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { cookieStore } from '@/core/storage'
import { closeWindow, emptyStorage } from '@/core/storage.fake'
import { forgetAllWords, forgetWord, rememberWord, searchedWords } from './history'

beforeEach(() => {
  vi.useFakeTimers()
  emptyStorage()
})
afterEach(() => vi.useRealTimers())

test('words come back as they were typed, the last one first', () => {
  const words = ['a/b#1', 'R&D 100%', ' 比特币 ', '']
  words.forEach(rememberWord)
  // Remembered again, the word moves to the top instead of standing twice; the empty one was never
  // written.
  rememberWord('a/b#1')
  // The fake clock stands still, so all three entries carry this time.
  const now = Date.now()
  expect(cookieStore.get('sh')).toBe(`a/b#1#${now}/ 比特币 #${now}/R&D 100%#${now}`)
  closeWindow()
  expect(searchedWords()).toEqual(['a/b#1', ' 比特币 ', 'R&D 100%'])
  forgetWord('a/b#1')
  expect(searchedWords()).toEqual([' 比特币 ', 'R&D 100%'])
  forgetAllWords()
  expect(searchedWords()).toEqual([])
})

test('ten words stay, for thirty days', () => {
  for (let number = 1; number <= 11; number++) rememberWord(`word ${number}`)
  expect(searchedWords()).toHaveLength(10)
  expect(searchedWords().at(-1)).toBe('word 2')
  vi.advanceTimersByTime(30 * 86_400_000 + 1)
  expect(searchedWords()).toEqual([])
})

test('a history whose words were kept encoded can still be read', () => {
  // "100%25" decodes to "100%" and encodes back to itself, so it counts as encoded; "broken" has
  // no time and drops out.
  cookieStore.set('sh', '100%25#1700000000001/%E6%AF%94%E7%89%B9%E5%B8%81#1700000000000/broken', { expires: 1 })
  expect(searchedWords()).toEqual(['100%', '比特币'])
})
