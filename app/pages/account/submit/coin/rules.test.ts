import { expect, test } from 'vitest'
import { blankEntries } from './entries'
import { allFields } from './fields'
import { firstFault, mailAddress } from './rules'

const faultOf = (key: string, value: string) => firstFault(allFields.find(field => field.key === key)?.rules ?? [], value, blankEntries(), 'zh')

test.each([
  ['totalsupply', ['', '0012.50', '9'.repeat(18)], undefined],
  ['totalsupply', ['1e5', '-1', '1,000', '12.', ' 1'], '只能输入数字'],
  ['totalsupply', ['9'.repeat(19), 'x'.repeat(19)], '最多为18个字'],
  ['codeurl', ['', 'see http://a.b there', 'https://a.b/c?d'], undefined],
  ['codeurl', ['http://localhost', 'ftp://a.b', 'HTTP://a.b'], '请输入正确的URL地址'],
  ['blockchainurl', ['x'.repeat(765)], undefined],
  ['blockchainurl', ['x'.repeat(766)], '最多为765个字'],
  ['submitteremail', ['a..b@mail.example.com', 'a@abcd'], undefined],
  ['submitteremail', ['A@example.com', 'a@x.com', 'a@abc', `${'a'.repeat(49)}!`, `a@${'a'.repeat(47)}!`], '请输入正确的Email地址'],
])('%s: %j', async (key, values, fault) => {
  for (const value of values) expect(await faultOf(key, value), value).toBe(fault)
})

test('takes the same mail addresses as the plain pattern, which is too slow for long ones', () => {
  const plain = /^[a-z0-9]+([._-]*[a-z0-9])*@([a-z0-9]+[-a-z0-9]*[a-z0-9]+.){1,63}[a-z0-9]+$/
  const words = (length: number): string[] => length ? ['', ...words(length - 1).flatMap(word => [...'a-.@'].map(sign => word + sign))] : ['']
  const entries = blankEntries()
  const addresses = [...words(8).map(domain => `a@${domain}`), ...words(5).map(box => `${box}@aa.a`)]
  expect(addresses.filter(address => plain.test(address) === Boolean(mailAddress(address, entries, 'zh')))).toEqual([])
})
