/*
 * Checks links built from the prefixes in the page settings, by pattern.
 */
import { expect, test } from 'vitest'
import { explorerLink, tokenLink } from './explorers'

// Prefixes sit in a Map, so "constructor" finds no inherited member and gives the empty text.
test.each([
  ['tron', 'TR7N', /^https:.*\/#\/token20\/TR7N$/],
  ['eos', '../a?b', /\/account\/\.\.%2Fa%3Fb$/],
  ['constructor', '0x1', /^$/],
  ['ethereum', '', /^$/],
])('the link of %s and "%s"', (chain, address, link) => {
  expect(explorerLink(chain, address)).toMatch(link)
})

test('a contract on Ethereum has a page as an address, and one as a token', () => {
  expect(explorerLink('ethereum', '0x1')).toMatch(/\/address\/0x1$/)
  expect(tokenLink('ethereum', '0x1')).toMatch(/\/token\/0x1$/)
  // Without an entry for "eos token", tokenLink falls back to the address page.
  expect(tokenLink('eos', 'a')).toBe(explorerLink('eos', 'a'))
})
