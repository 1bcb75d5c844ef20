/*
 * Pins down how the wiki splits comma-joined names, finds a category's name among entries, and
 * shapes a term for its page.
 */
import { expect, test } from 'vitest'
import { categoryNameIn, namesIn } from './entries'
import { termOf } from './term'

test.each([
  [undefined, []],
  ['', []],
  ['bitcoin', ['bitcoin']],
  ['bitcoin,ethereum,', ['bitcoin', 'ethereum']],
  ['bitcoin,ethereum', ['bitcoin', 'ethereum']],
  ['Atlas Wallet, Nova Key ,, ', ['Atlas Wallet', 'Nova Key']],
])('the names in %j', (text, names) => expect(namesIn(text)).toEqual(names))

test('a category is named by the last term that has no other', () => {
  const entries = (...lists: string[][]) => lists.map((tags, id) => ({ id, name: '', summary: '', tags }))
  // The search runs from the end: `[]` and the pair don't have exactly one tag, so the second
  // entry decides, ahead of '挖矿'.
  expect(categoryNameIn(entries(['挖矿'], ['钱包'], ['钱包', '安全'], []))).toBe('钱包')
  expect(categoryNameIn(entries(['钱包', '安全']))).toBe('')
})

test('a term leads to its coins and exchanges, and only names its wallets', () => {
  const term = termOf({ unonname: '私钥', content: '<p>一</p><p>二</p>', coincode: 'bitcoin,', exchangecode: 'a/b', walletname: 'Nova Key,', tagitemmodel: null })
  expect(term.explanation).toBe('一<p>二</p>')
  // `toEqual` passes over undefined properties, so the wallet's `to: undefined` matches an object
  // without `to`.
  expect(term.subjects).toEqual([{ text: 'bitcoin', to: '/currencies/bitcoin/' }, { text: 'a/b', to: '/exchange/a%2Fb/' }, { text: 'Nova Key' }])
})
