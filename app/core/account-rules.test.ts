import { expect, test } from 'vitest'
import { isMailAddress, isPhoneNumber } from './account-rules'

test.each([
  ['trader@qq.com', true],
  ['a.b-c_d@mail.example.co', true],
  ['trader@localhost', false],
  ['trader@qq.', false],
  ['trader+news@qq.com', true],
  ['two words@qq.com', false],
])('a code can be mailed to %s: %s', (address, can) => {
  expect(isMailAddress(address)).toBe(can)
})

test.each([
  [86, '13800138000', true],
  ['86', '12345678901', false],
  ['1', '2025550123', true],
  // the calling code of a territory holds the area code as well
  ['1876', '5551234', true],
  ['86', '1', false],
  ['327', 'abc', false],
])('+%s %s is a phone number: %s', (areaCode, phone, is) => {
  expect(isPhoneNumber(areaCode, phone)).toBe(is)
})
