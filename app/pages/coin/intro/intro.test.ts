import { expect, test } from 'vitest'
import { addressesIn } from '@/core/text'
import { circulation, inOneLine } from './texts'

test.each([
  ['<p>比特币 是\t一种</p>\r\n<p>&nbsp;货币</p>', '比特币是一种货币'],
  ['<p>A  peer,&nbsp;a <b>c</b>oin.</p><p>Café au lait</p>', 'A peer, a coin. Café au lait'],
  ['基于 Proof of Work 的 R&amp;D', '基于Proof of Work的R&D'],
  ['<p> </p>', ''],
  [null, ''],
])('%j in one line', (markup, line) => expect(inOneLine(markup)).toBe(line))

test.each([
  [{ supply: 1, maxsupply: 3 }, '33.33%'],
  [{ supply: 1, maxsupply: -1 }, '100.00%'],
  [{ supply: 1, maxsupply: 0 }, ''],
  [{ supply: 0, maxsupply: 3 }, ''],
])('circulation of %j', (coin, text) => expect(circulation(coin)).toBe(text))

test('blank lines are no addresses', () => expect(addressesIn('https://a.example\r\n\nhttps://b.example\n')).toEqual(['https://a.example', 'https://b.example']))
