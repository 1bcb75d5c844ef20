/*
 * Checks how a reply's code, data and message together decide its verdict.
 */
import { expect, test } from 'vitest'
import { isAnswer, isLoginExpired } from './envelope'

// Code 1 with data would pass, but its message tells of an expired login.
test.each([
  [{ code: 200 }, true],
  [{ code: '200', data: null }, true],
  [{ code: 0, data: [1] }, true],
  [{ data: [1] }, true],
  [{ code: 0, data: null }, false],
  [{ code: 500, data: [1] }, false],
  [{ code: 13, data: [1] }, false],
  [{ code: 1, msg: '您未登录', data: [1] }, false],
  [undefined, false],
])('%j is an answer: %s', (reply, verdict) => {
  expect(isAnswer(reply)).toBe(verdict)
})

test('a good answer ends no login, whatever it says of logins', () => {
  // The message contains 未登录, yet code 200 outweighs it.
  expect(isLoginExpired({ code: 200, msg: '未登录用户可见' })).toBe(false)
})
