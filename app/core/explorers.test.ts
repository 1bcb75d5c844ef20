import { expect, test } from 'vitest'
import { explorerLink } from './explorers'

test.each([
  ['tron', 'TR7N', /^https:.*\/#\/token20\/TR7N$/],
  ['eos', '../a?b', /\/account\/\.\.%2Fa%3Fb$/],
  ['constructor', '0x1', /^$/],
  ['ethereum', '', /^$/],
])('the link of %s and "%s"', (chain, address, link) => {
  expect(explorerLink(chain, address)).toMatch(link)
})
