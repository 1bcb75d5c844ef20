/*
 * Runs the rules that a coin form field carries in allFields over sample values and compares the
 * first fault, in Chinese. The values of one row share one expected fault, and undefined means
 * that they pass.
 */
import { expect, test } from 'vitest'
import { blankEntries } from './entries'
import { allFields } from './fields'
import { firstFault } from './rules'

/**
 * A key that allFields doesn't hold gets no rules, so a misspelled one passes a row that expects
 * undefined.
 */
const faultOf = (key: string, value: string) => firstFault(allFields.find(field => field.key === key)?.rules ?? [], value, blankEntries(), 'zh')

test.each([
  ['totalsupply', ['', '0012.50', '9'.repeat(18)], undefined],
  ['totalsupply', ['1e5', '-1', '1,000', '12.', ' 1'], '只能输入数字'],
  ['totalsupply', ['9'.repeat(19), 'x'.repeat(19)], '最多为18个字'],
  ['codeurl', ['', 'see http://a.b there', 'https://a.b/c?d'], undefined],
  ['codeurl', ['http://localhost', 'ftp://a.b', 'HTTP://a.b'], '请输入正确的URL地址'],
  ['blockchainurl', ['x'.repeat(765)], undefined],
  ['blockchainurl', ['x'.repeat(766)], '最多为765个字'],
  ['submitteremail', ['a..b@mail.example.com', 'Team+coins@x.com'], undefined],
  ['submitteremail', ['a@abcd', 'a b@x.com'], '请输入正确的Email地址'],
])('%s: %j', async (key, values, fault) => {
  // The value is also the message of the assertion, so a failure tells which sample of the row
  // broke it.
  for (const value of values) expect(await faultOf(key, value), value).toBe(fault)
})
