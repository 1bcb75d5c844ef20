/*
 * Checks the text, pair name and logo address helpers by fixed examples, each an input with the
 * exact text expected. Nothing is shared between the cases.
 */
import { expect, test } from 'vitest'
import { $transCommonImg, $transImg } from './images'
import { $getPairsType, $removeRate, $replacePairsTitle } from './pairs'
import { $escape, $escape_native, $formatAddress, $replaceHTML, $strInsert, $unescape, $unescape_native, joinedLines } from './text'

// The calls run while the table is built, so a row compares two finished texts. `&amp;lt;` must
// become `&lt;` and not `<`: entities are replaced in one pass, and the result isn't read again.
test.each<[text: string, shown: string]>([
  [$formatAddress('0x00000000000000abcd'), '0x00000000000000abcd'],
  [$formatAddress('0x00000000000000000000000000000000000000ab'), '0x00000000...00000000ab'],
  [$formatAddress(''), '--'],
  [$strInsert('比特币今日大涨\n\nok', 3), '比特币\n今日大\n涨\nok'],
  [$replaceHTML('<p class="a">1 <b>BTC</b></p>'), '1 BTC'],
  [$escape('<a title="x">\'&'), '&lt;a title=&quot;x&quot;&gt;&#39;&amp;'],
  [$unescape('&amp;lt;&#39;'), '&lt;\''],
  [$escape_native('\''), '&apos;'],
  [$unescape_native('&ldquo;A&nbsp;B&rdquo;&apos;'), '“AB”\''],
  [$unescape(5), ''],
  [$replacePairsTitle('btc.3x_usdt_swap'), 'BTC_USDT'],
  [$removeRate('btc.3X/usdt'), 'btc/usdt'],
  [$getPairsType('btc_usdt_CW'), '当周'],
  [$getPairsType('btc_usdt'), '现货'],
  [$getPairsType(''), ''],
])('%s', (text, shown) => {
  expect(text).toBe(shown)
})

// A blank goes when either neighbour is neither visible ASCII nor Latin, so `Proof of Work` keeps
// its own but loses those beside Chinese.
test.each([
  ['比特币 是\t一种\n 货币', '比特币是一种货币'],
  ['A  peer, a coin.\nCafé au lait', 'A peer, a coin. Café au lait'],
  ['基于 Proof of Work 的 R&D', '基于Proof of Work的R&D'],
])('%j in one line', (text, line) => expect(joinedLines(text)).toBe(line))

// An address that is already small stays as it is; one of another host only loses its query.
test('a logo is asked for in its small copy', () => {
  const small = 'http://localhost:4100/cdn-cgi/image/width=80,quality=75/static/logo/1/btc.png'
  expect($transImg('http://localhost:4100/static/logo/1/btc.png?x=1')).toBe(small)
  expect($transImg(small)).toBe(small)
  expect($transImg('https://other.example/a.png?b')).toBe('https://other.example/a.png')
  expect($transCommonImg(null)).toBe('')
})
