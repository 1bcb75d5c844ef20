import { expect, test } from 'vitest'
import { isMailAddress, isPhoneNumber, phoneDigits } from './account-rules'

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
  [86, '138 0013 8000', '13800138000'],
  [86, '（+86）138-0013-8000', '13800138000'],
  ['86', '0086 13800138000', '13800138000'],
  ['1', '+1 (202) 555-0123', '2025550123'],
  // another country's number is none of the chosen one, and letters don't make one
  ['86', '+852 9123 4567', '+85291234567'],
  ['86', '138abc', '138abc'],
])('behind +%s, %s is dialled %s', (areaCode, typed, digits) => {
  expect(phoneDigits(areaCode, typed)).toBe(digits)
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
