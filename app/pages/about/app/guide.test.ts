/*
 * Checks when `accountLines` tells a password just once: two or more accounts must share it, while
 * a lone account keeps a password line of its own.
 */
import { expect, test } from 'vitest'
import { accountLines } from './guide'

test.each([
  [['one', 'one'], ['0@example.com', '1@example.com', '密码均为：one']],
  [['one', 'two'], ['0@example.com', '密码：one', '1@example.com', '密码：two']],
  [['one'], ['0@example.com', '密码：one']],
])('store accounts with the passwords %j', (passwords, lines) => {
  const accounts = passwords.map((password, place) => ({ address: `${place}@example.com`, password }))
  expect(accountLines({ heading: '香港账号：', accounts })).toEqual(['香港账号：', ...lines])
})
